import { filled } from '../../../core/passenger/pax-payloads';
import { Utils } from '../../../core/text/utils';

/** The second responsible as the user service has him. Where there is none, it is absent or holds "" and 0. */
export interface SndResp {
  resp2Celular?: string | null;
  resp2GrauParentescoId?: number | null;
  resp2Nome?: string | null;
  resp2Email?: string | null;
}

/** The same person as the pages edit him: the phone with its mask. */
export interface SndRespForm {
  name?: string;
  cellphone?: string;
  email?: string;
  kinshipId?: number;
}

export function formatSndRespPayload({ cellphone, kinshipId, name, email }: SndRespForm): SndResp {
  return {
    resp2Celular: Utils.clearText(cellphone),
    resp2GrauParentescoId: kinshipId,
    resp2Nome: name,
    resp2Email: email,
  };
}

/** Where nobody is recorded, one of the four is "" or 0. What is merely missing can be filled in. */
export function formatSndRespModel(stored: SndResp | null | undefined): SndRespForm {
  const { resp2Celular, resp2GrauParentescoId: kinshipId, resp2Nome: name, resp2Email: email } = stored ?? {};
  if (resp2Celular === '' || kinshipId === 0 || name === '' || email === '') return {};
  return filled({ cellphone: Utils.formatCel(resp2Celular), kinshipId, name, email });
}
