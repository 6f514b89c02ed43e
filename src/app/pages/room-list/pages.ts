/*
 * Maps the room list's page names to functions that import them, so a page's code is loaded only
 * when its function is called.
 */
import { PageList, full } from '../../core/navigation/page-table';

export const ROOM_LIST_PAGES = {
  RoomListAddPassengersPage: () => import('./room-list-add-passengers-page'),
  RoomListDetailPage: () => import('./room-list-detail-page'),
  RoomListPassengersRemainingPage: () => import('./room-list-passengers-remaining-page'),
  RoomListTutorialPage: full(() => import('./room-list-tutorial-page')),
  RoomlistPage: () => import('./roomlist-page'),
} satisfies PageList;
