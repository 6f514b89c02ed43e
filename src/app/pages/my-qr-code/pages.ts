/*
 * Maps the QR code page's name to a dynamic import of its module.
 */
import { PageList } from '../../core/navigation/page-table';

export const MY_QR_CODE_PAGES = {
  MyQrCodePage: () => import('./my-qr-code-page'),
} satisfies PageList;
