/*
 * Ties each page name to a dynamic import, which runs only when its function is called.
 */
import { PageList } from '../../core/navigation/page-table';

export const TEACHER_PAGES = {
  SouProfessorListPage: () => import('./sou-professor-list-page'),
  SouProfessorPage: () => import('./sou-professor-page'),
  SouProfessorViewPage: () => import('./sou-professor-view-page'),
} satisfies PageList;
