/** What iOS says of a body that is no JSON, in the languages that the app may have there. */
const COMPLAINT = /correct format|formato correto/;

/**
 * A body as the server sent it. On phones all but GET pass a native layer that reads what is labelled as JSON, and
 * makes a JSON text of what it can't read: Android of the body itself, iOS of its parser's complaint. A text that the
 * server did send is kept: it took at least its own length and two quotes.
 */
export function bodyBehind(text: string, headers: Headers): string {
  const read = textIn(text);
  if (read === undefined) return text;
  // Unknown for an answer that came packed or in pieces.
  const sent = headers.has('Content-Encoding') ? NaN : parseInt(headers.get('Content-Length') ?? '', 10);
  const complaint = COMPLAINT.test(read);
  if (sent === 0 || (!sent && (complaint || !read))) return '';
  const tooLong = sent < new TextEncoder().encode(read).length + 2;
  return tooLong || complaint || /^\s*[[{<]/.test(read) ? read : text;
}

function textIn(json: string): string | undefined {
  try {
    const value: unknown = JSON.parse(json);
    return typeof value === 'string' ? value : undefined;
  } catch {
    return undefined;
  }
}
