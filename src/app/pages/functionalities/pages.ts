/*
 * Maps the names by which these pages are pushed to imports that run when called. A name changed
 * here must change in the calls that push it too.
 */
import { PageList } from '../../core/navigation/page-table';

export const FUNCTIONALITIES_PAGES = {
  AgencyPage: () => import('./about/agency-page'),
  ConteudoPage: () => import('./about/conteudo-page'),
  FaqContentPage: () => import('./faq/faq-content-page'),
  FaqInfoPage: () => import('./faq/faq-info-page'),
  FaqKitViagemPage: () => import('./faq/faq-kit-viagem-page'),
  FaqPage: () => import('./faq/faq-page'),
  FunctionalitiesPage: () => import('./functionalities-page'),
  TheTavrinPage: () => import('./about/the-tavrin-page'),
} satisfies PageList;
