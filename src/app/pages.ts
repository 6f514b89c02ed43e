import { PageList } from './core/navigation/page-table';
import { ECOMMERCE_PAGES } from './ecommerce/pages';
import { ACCESS_CODE_PAGES } from './pages/access-code/pages';
import { CHECK_LIST_PAGES } from './pages/check-list/pages';
import { COMMISSION_PAGES } from './pages/commission/pages';
import { CONTACT_CENTER_PAGES } from './pages/contact-center/pages';
import { CONTENT_PAGES } from './pages/content/pages';
import { FUNCTIONALITIES_PAGES } from './pages/functionalities/pages';
import { GIFT_PAGES } from './pages/gift/pages';
import { INIT_APP_PAGES } from './pages/init-app/pages';
import { INTRO_PAGES } from './pages/intro/pages';
import { LOGIN_PAGES } from './pages/login/pages';
import { MEDICAL_RECORD_PAGES } from './pages/medical-record/pages';
import { MEETING_PAGES } from './pages/meeting/pages';
import { MENU_PAGES } from './pages/menu/pages';
import { MY_PAX_PAGES } from './pages/my-pax/pages';
import { MY_QR_CODE_PAGES } from './pages/my-qr-code/pages';
import { NEW_MENU_PAGES } from './pages/new-menu/pages';
import { NO_PROPOSAL_PAGES } from './pages/no-proposal/pages';
import { NOTIFICATIONS_PAGES } from './pages/notifications/pages';
import { PARTY_PACK_PAGES } from './pages/party-pack/pages';
import { PASSWORD_PAGES } from './pages/password/pages';
import { PAX_REGISTRATION_PAGES } from './pages/pax-registration/pages';
import { PAYMENT_PAGES } from './pages/payment/pages';
import { PERMISSION_PAGES } from './pages/permission/pages';
import { PROPOSAL_PAGES } from './pages/proposal/pages';
import { REGISTER_PAGES } from './pages/register/pages';
import { RESPONSIBLE_PAGES } from './pages/responsible/pages';
import { ROOM_LIST_PAGES } from './pages/room-list/pages';
import { SETTINGS_PAGES } from './pages/settings/pages';
import { SURVEY_PAGES } from './pages/survey/pages';
import { TAB_MENU_PAGES } from './pages/tab-menu/pages';
import { TEACHER_PAGES } from './pages/teacher/pages';
import { TICKET_PAGES } from './pages/ticket/pages';
import { TRIP_TOOLS_PAGES } from './pages/trip-tools/pages';
import { VERIFY_USER_PAGES } from './pages/verify-user/pages';
import { WELCOME_PAGES } from './pages/welcome/pages';
import { SHARED_PAGES } from './shared/pages';

/** Every page of the app, one line for each family, sorted. A name that no family lists does not compile. */
export const PAGES: Required<PageList> = {
  ...ACCESS_CODE_PAGES,
  ...CHECK_LIST_PAGES,
  ...COMMISSION_PAGES,
  ...CONTACT_CENTER_PAGES,
  ...CONTENT_PAGES,
  ...ECOMMERCE_PAGES,
  ...FUNCTIONALITIES_PAGES,
  ...GIFT_PAGES,
  ...INIT_APP_PAGES,
  ...INTRO_PAGES,
  ...LOGIN_PAGES,
  ...MEDICAL_RECORD_PAGES,
  ...MEETING_PAGES,
  ...MENU_PAGES,
  ...MY_PAX_PAGES,
  ...MY_QR_CODE_PAGES,
  ...NEW_MENU_PAGES,
  ...NOTIFICATIONS_PAGES,
  ...NO_PROPOSAL_PAGES,
  ...PARTY_PACK_PAGES,
  ...PASSWORD_PAGES,
  ...PAX_REGISTRATION_PAGES,
  ...PAYMENT_PAGES,
  ...PERMISSION_PAGES,
  ...PROPOSAL_PAGES,
  ...REGISTER_PAGES,
  ...RESPONSIBLE_PAGES,
  ...ROOM_LIST_PAGES,
  ...SETTINGS_PAGES,
  ...SHARED_PAGES,
  ...SURVEY_PAGES,
  ...TAB_MENU_PAGES,
  ...TEACHER_PAGES,
  ...TICKET_PAGES,
  ...TRIP_TOOLS_PAGES,
  ...VERIFY_USER_PAGES,
  ...WELCOME_PAGES,
};
