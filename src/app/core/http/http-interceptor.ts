import { Injectable } from '@angular/core';

/** A request that got no good answer: `status` 0 when none came at all. `body` is JSON where it was JSON, else text. */
export class HttpFailure {
  constructor(
    readonly status: number,
    readonly body: unknown = null,
  ) {}
}

/** The record in a failure's body, so that callers can look for the server's fields without a fall. */
export function failureBody<T extends object>(failure: unknown): Partial<T> {
  const body = failure instanceof HttpFailure ? failure.body : null;
  return body !== null && typeof body === 'object' ? (body as Partial<T>) : {};
}

export interface RequestOptions {
  headers?: Record<string, string>;
  /** Query values; those that are null or undefined are left out. */
  params?: Record<string, QueryValue>;
  /** Milliseconds until the request is given up. */
  timeout?: number;
}

type QueryValue = string | number | boolean | null | undefined;

/**
 * Questions are not waited for without end: they can be asked again. What changes something may be carried out even so,
 * and only its caller knows whether to give it up.
 */
export const PATIENCE = 60_000;

/**
 * The one way to the operator's services. Answers are JSON; whatever else happens rejects with an `HttpFailure` and
 * nothing more, so that no browser's wording and no address can reach a screen.
 */
@Injectable({ providedIn: 'root' })
export class HttpInterceptor {
  get<T>(url: string, options?: RequestOptions): Promise<T> {
    return this.request<T>('GET', url, undefined, { timeout: PATIENCE, ...options });
  }

  post<T>(url: string, body: unknown, options?: RequestOptions): Promise<T> {
    return this.request<T>('POST', url, body, options);
  }

  put<T>(url: string, body: unknown, options?: RequestOptions): Promise<T> {
    return this.request<T>('PUT', url, body, options);
  }

  delete<T>(url: string, options?: RequestOptions): Promise<T> {
    return this.request<T>('DELETE', url, undefined, options);
  }

  /** For the calls whose answer is their status. */
  async status(method: 'POST' | 'PUT', url: string, body: unknown, options?: RequestOptions): Promise<number> {
    return (await this.send(method, url, body, options)).status;
  }

  private async request<T>(method: string, url: string, body: unknown, options?: RequestOptions): Promise<T> {
    const { status, text } = await this.send(method, url, body, options);
    try {
      return JSON.parse(text) as T;
    } catch {
      throw new HttpFailure(status, text);
    }
  }

  private async send(
    method: string,
    url: string,
    body: unknown,
    { headers, params, timeout }: RequestOptions = {},
  ): Promise<{ status: number; text: string }> {
    let response: Response;
    let text: string;
    try {
      response = await fetch(withQuery(url, params), {
        method,
        headers,
        body: body === undefined || body instanceof FormData ? body : JSON.stringify(body),
        signal: timeout ? AbortSignal.timeout(timeout) : undefined,
      });
      text = await response.text();
    } catch {
      throw new HttpFailure(0);
    }
    if (!response.ok) throw new HttpFailure(response.status, parsed(text));
    return { status: response.status, text };
  }
}

function withQuery(url: string, params: Record<string, QueryValue> = {}): string {
  const query = new URLSearchParams();
  for (const [key, value] of Object.entries(params)) if (value != null) query.append(key, String(value));
  return query.size ? `${url}?${query}` : url;
}

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
