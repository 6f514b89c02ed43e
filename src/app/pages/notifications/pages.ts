/*
 * Lets the notification page's code load only when its entry is called.
 */
import { PageList } from '../../core/navigation/page-table';

export const NOTIFICATIONS_PAGES = {
  NotificationPage: () => import('./notification-page'),
} satisfies PageList;
