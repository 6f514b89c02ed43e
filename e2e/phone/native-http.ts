import type { APIRequestContext, APIResponse } from '@playwright/test';
import type { Platform } from './plugins.ts';

export interface NativeRequest {
  url: string;
  method: string;
  headers: Record<string, string>;
  data?: unknown;
  dataType: string;
}

interface FormEntry {
  key: string;
  value: string;
  type: 'string' | 'base64File';
  contentType?: string;
  fileName?: string;
}

/** What an iPhone's parser says of a text that is no JSON. The plugin hands it on as the answer. */
const COMPLAINT = 'Os dados não puderam ser lidos porque não estão no formato correto.';

/** Carries out a request as the phone's own HTTP client does, and gives what it hands to the web view. */
export async function nativeRequest(
  client: APIRequestContext,
  { url, method, headers, data, dataType }: NativeRequest,
  platform: Platform,
): Promise<object> {
  const type = headers['content-type'];
  // Without a type both platforms send no body.
  const body = !type || data == null ? undefined : dataType === 'formData' ? form(data as FormEntry[], type) : data;
  const answer = await client.fetch(url, { method, headers, data: body as string | Buffer | undefined });
  return {
    url: answer.url(),
    status: answer.status(),
    headers: answer.headers(),
    data: await content(answer, platform),
  };
}

async function content(answer: APIResponse, platform: Platform): Promise<unknown> {
  const text = await answer.text();
  if (!answer.headers()['content-type']?.includes('application/json')) return text;
  try {
    return JSON.parse(text);
  } catch {
    return platform === 'ios' ? COMPLAINT : text.trim() && text;
  }
}

function form(entries: FormEntry[], type: string): Buffer {
  const boundary = type.split('boundary=')[1]!;
  const parts = entries.map(({ key, value, type, contentType, fileName }) => {
    const file = type === 'base64File';
    const names = `name="${key}"${file ? `; filename="${fileName}"\r\nContent-Type: ${contentType}` : ''}`;
    const head = `--${boundary}\r\nContent-Disposition: form-data; ${names}\r\n\r\n`;
    return Buffer.concat([Buffer.from(head), Buffer.from(value, file ? 'base64' : 'utf8'), Buffer.from('\r\n')]);
  });
  return Buffer.concat([...parts, Buffer.from(`--${boundary}--\r\n`)]);
}
