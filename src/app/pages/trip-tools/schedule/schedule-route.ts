/*
 * Asks for the programme of a trip and reduces the answer, which is a list, to its first record.
 * That record holds days, a day holds activities, and an activity may hold sub-items with the same
 * title, video and markup fields.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { listOf } from '../../../core/http/answers';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpFailure, HttpInterceptor } from '../../../core/http/http-interceptor';

export interface TripSchedule {
  /** Where the addresses of the icons begin. */
  bucket: string;
  programacao?: readonly ScheduleDay[];
}

export interface ScheduleDay {
  diaSemana?: string;
  dia: number | string;
  mes: string;
  timeline?: readonly ScheduleActivity[];
}

export interface ScheduleSubItem {
  titulo: string;
  /** The address of a video page. */
  video?: string | null;
  /** Markup. */
  descricao?: string | null;
}

export interface ScheduleActivity extends ScheduleSubItem {
  icone: string;
  horario: string;
  itens?: readonly ScheduleSubItem[] | null;
}

@Injectable({ providedIn: 'root' })
export class ScheduleRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  async getSchedule(viagemId: number): Promise<TripSchedule> {
    const options = { headers: this.headerRoute.header(), params: { viagemId } };
    const [schedule] = await listOf<TripSchedule>(
      this.http.get(`${environment.Tormi}/programacao/atividades`, options),
    );
    // An empty list leaves `schedule` undefined. Throwing turns that into a rejected promise, so
    // callers meet it as a failure although the request itself went through, and the return type
    // can promise a record.
    if (!schedule) throw new HttpFailure(200);
    return schedule;
  }
}
