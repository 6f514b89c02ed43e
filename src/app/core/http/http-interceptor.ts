import { Injectable, inject } from '@angular/core';
import { DeviceInformation } from '../device/device-information';
import { bodyBehind } from './native-answer';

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

/** The services say no inside an answer of status 200: with `error`, some with `errors`. */
export function isRefusal(answer: unknown): boolean {
  const { error, errors } = (answer ?? {}) as { error?: unknown; errors?: unknown };
  return Boolean(error) || (Array.isArray(errors) ? errors.length > 0 : Boolean(errors));
}

export interface RequestOptions {
  headers?: Record<string, string>;
  /** Query values; those that are null or undefined are left out. */
  params?: Record<string, QueryValue>;
  /**
   * Milliseconds until the request is given up. False, without end, only for what orders, pays, refunds or uploads: it
   * may be carried out even so, and must not be sent twice.
   */
  timeout?: number | false;
  /** A success without a body is answered as `null`. Otherwise it is a failure, like all that is no JSON. */
  mayBeEmpty?: boolean;
  /** A success in plain words, or without any, is answered as that text. */
  mayBeText?: boolean;
}

/** One file for a form, with the form's other fields. */
export interface Upload {
  file: Blob;
  field?: string;
  fileName?: string;
  fields?: Record<string, string | number>;
}

type QueryValue = string | number | boolean | null | undefined;

/** No line that stalls may keep the overlay, and the back key with it. */
export const PATIENCE = 60_000;

/**
 * The one way to the operator's services. Answers are JSON; whatever else happens rejects with an `HttpFailure` and
 * nothing more, so that no browser's wording and no address can reach a screen.
 */
@Injectable({ providedIn: 'root' })
export class HttpInterceptor {
  private readonly device = inject(DeviceInformation);

  get<T>(url: string, options?: RequestOptions): Promise<T> {
    return this.request<T>('GET', url, undefined, options);
  }

  post<T>(url: string, body: unknown, options?: RequestOptions): Promise<T> {
    return this.request<T>('POST', url, body, options);
  }

  put<T>(url: string, body: unknown, options?: RequestOptions): Promise<T> {
    return this.request<T>('PUT', url, body, options);
  }

  patch<T>(url: string, body: unknown, options?: RequestOptions): Promise<T> {
    return this.request<T>('PATCH', url, body, options);
  }

  delete<T>(url: string, { body, ...options }: RequestOptions & { body?: unknown } = {}): Promise<T> {
    return this.request<T>('DELETE', url, body, options);
  }

  /** Posts a file as a form. The answer may be a record, a word or nothing. */
  async upload(url: string, upload: Upload, options: RequestOptions = {}): Promise<unknown> {
    const { file, field = 'file', fileName = 'image.jpg', fields = {} } = upload;
    const form = new FormData();
    for (const [name, value] of Object.entries(fields)) form.append(name, String(value));
    form.append(field, file, fileName);
    // The browser names the content type itself: only it knows where the parts of the form end.
    const headers = Object.entries(options.headers ?? {}).filter(([name]) => name !== 'Content-Type');
    const { text } = await this.send('POST', url, form, {
      timeout: false,
      ...options,
      headers: Object.fromEntries(headers),
    });
    return parsed(text);
  }

  /** For the calls whose answer is their status. Their callers see no body, so a refusal in it fails here. */
  async status(method: 'POST' | 'PUT', url: string, body: unknown, options?: RequestOptions): Promise<number> {
    const { status, text } = await this.send(method, url, body, options);
    const answer = parsed(text);
    if (isRefusal(answer)) throw new HttpFailure(200, answer);
    return status;
  }

  private async request<T>(method: string, url: string, body: unknown, options?: RequestOptions): Promise<T> {
    const { status, text } = await this.send(method, url, body, options);
    if (options?.mayBeEmpty && !text.trim()) return null as T;
    try {
      return JSON.parse(text) as T;
    } catch {
      if (options?.mayBeText) return text as T;
      throw new HttpFailure(status, text);
    }
  }

  private async send(
    method: string,
    url: string,
    body: unknown,
    { headers, params, timeout = PATIENCE }: RequestOptions = {},
  ): Promise<{ status: number; text: string }> {
    const signal = timeout ? AbortSignal.timeout(timeout) : undefined;
    const exchange = async (): Promise<[Response, string]> => {
      const response = await fetch(withQuery(url, params), {
        method,
        headers,
        body: body === undefined || body instanceof FormData ? body : JSON.stringify(body),
        signal,
      });
      const text = await response.text();
      return [response, this.device.isPhone && method !== 'GET' ? bodyBehind(text, response.headers) : text];
    };
    const [{ ok, status }, text] = await untilAborted(exchange(), signal).catch(() => {
      throw new HttpFailure(0);
    });
    // A page of markup comes from some network in between.
    if (!ok || text.trimStart().startsWith('<')) throw new HttpFailure(status, parsed(text));
    return { status, text };
  }
}

/** On a phone `fetch` is the native one, which pays no heed to a signal. */
export function untilAborted<T>(work: Promise<T>, signal?: AbortSignal): Promise<T> {
  return new Promise((resolve, reject) => {
    const giveUp = (): void => reject(new HttpFailure(0));
    signal?.addEventListener('abort', giveUp);
    // A listener left on the signal would keep the answer in memory until the time is up.
    void work.then(resolve, reject).finally(() => signal?.removeEventListener('abort', giveUp));
  });
}

function withQuery(url: string, params: Record<string, QueryValue> = {}): string {
  const query = new URLSearchParams();
  for (const [key, value] of Object.entries(params)) if (value != null) query.append(key, String(value));
  const text = query.toString();
  return text ? `${url}?${text}` : url;
}

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
