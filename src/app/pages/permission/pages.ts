/*
 * Names the permission page for navigation and imports its code only when the loader is called.
 */
import { PageList } from '../../core/navigation/page-table';

export const PERMISSION_PAGES = {
  PermissionPage: () => import('./permission-page'),
} satisfies PageList;
