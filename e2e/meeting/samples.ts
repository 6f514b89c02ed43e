/*
 * Hands one shared meeting to the samples of three pages; the video page gets it one level deeper,
 * under a second params key.
 */
import { Samples } from '../sample.ts';

const meetingInfo = {
  codigoQr: 4108031,
  data: '12/03/2027 às 19h30',
  local: 'Auditório do Colégio Monte Verde, Avenida Brigadeiro Faria Lima, 1200',
  reuniaoVirtural: { it_status: '1', vc_url_digital: 'javascript:alert(1)' },
};

export const samples: Samples = {
  MeetingDataConfirmationPage: { params: { meetingInfo } },
  MeetingQrcodePage: { params: { meetingInfo } },
  MeetingVideoPage: { params: { params: meetingInfo } },
};
