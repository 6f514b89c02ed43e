import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { SessionStore } from '../session/session-store';

type Headers = Record<string, string>;

const JSON_CONTENT = { 'Content-Type': 'application/json' };

/** Who a request speaks for. The services tell these apart, so none can stand for another. */
@Injectable({ providedIn: 'root' })
export class HeaderRoute {
  private readonly session = inject(SessionStore);

  /** The app itself. */
  header(): Headers {
    return { ...JSON_CONTENT, Authorization: environment.Token };
  }

  /** The app itself, for the services that want the scheme named. */
  headerBearer(): Headers {
    return { ...JSON_CONTENT, Authorization: `Bearer ${environment.Token}` };
  }

  /** The signed-in person. Fails before anything is sent when there is none. */
  headerUserApp(): Headers {
    const token = this.session.getApiToken();
    if (!token) throw new Error('Nobody is signed in');
    return { ...JSON_CONTENT, Authorization: token };
  }

  /** Nobody yet: signing in, signing up, a new password. */
  headerUserNotToken(): Headers {
    return { ...JSON_CONTENT };
  }
}
