/*
 * Makes the server calls around a meeting: who comes along, and the entry to and exit from a
 * virtual one. An entry has to come before its exit, because the record that answers the entry is
 * the body of the exit. The headers are asked for anew at each call.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { accepted, recordOf } from '../../core/http/answers';
import { HeaderRoute } from '../../core/http/header-route';
import { HttpInterceptor } from '../../core/http/http-interceptor';
import { PresenceRecord } from './meeting-presence';

/** The responsible who comes along; the phone goes with its mask. */
export interface Companion {
  nomeResponsavel: string;
  telefoneResponsavel: string;
}

export interface PresenceEntry {
  agendaId?: number;
  participanteId?: number;
  usuarioId?: number;
}

/**
 * One address serves both ends of a stay: POST for the entry, PUT for the exit.
 */
const PRESENCE = `${environment.Tormi}/usuario/presenca/virtual`;

@Injectable({ providedIn: 'root' })
export class MeetingRoutes {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  updateMeetingParticipantInformation(codigoQr: number | string, body: Companion): Promise<unknown> {
    // The code may be a string, and a slash in it would split the path: "a/b" goes as "a%2Fb".
    const url = `${environment.Quendo}/drive/comissao/participantes/${encodeURIComponent(codigoQr)}`;
    return accepted(this.http.put(url, body, { headers: this.headerRoute.header(), mayBeText: true }));
  }

  recordInputMeeting(entry: PresenceEntry): Promise<PresenceRecord> {
    // The answer may be null by its type, while the caller is promised a record; `recordOf` stands
    // between the two.
    return recordOf(this.http.post<PresenceRecord | null>(PRESENCE, entry, { headers: this.headerRoute.header() }));
  }

  recordOutputMeeting(record: PresenceRecord): Promise<unknown> {
    return this.http.put(PRESENCE, record, { headers: this.headerRoute.header() });
  }
}
