/*
 * Maps three page names to dynamic imports, so a page's code loads when its entry is called.
 */
import { PageList } from '../../core/navigation/page-table';

export const MEETING_PAGES = {
  MeetingDataConfirmationPage: () => import('./meeting-data-confirmation-page'),
  MeetingQrcodePage: () => import('./meeting-qrcode-page'),
  MeetingVideoPage: () => import('./meeting-video-page'),
} satisfies PageList;
