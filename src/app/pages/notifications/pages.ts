import { PageList } from '../../core/navigation/page-table';

export const NOTIFICATIONS_PAGES: PageList = {
  NotificationPage: () => import('./notification-page'),
};
