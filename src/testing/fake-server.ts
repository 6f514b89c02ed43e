export interface SentRequest {
  method: string;
  /** Address without the query. */
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
}

/**
 * Stands in for the network in unit tests: `fetch` answers what `answer` gives as JSON, or the `Response` it gives.
 * `requests` holds what was sent.
 */
export function fakeServer(answer: (request: SentRequest) => unknown): {
  fetch: typeof fetch;
  requests: SentRequest[];
} {
  const requests: SentRequest[] = [];
  return {
    requests,
    fetch: async (address, options = {}) => {
      const { pathname, searchParams } = new URL(String(address), 'http://localhost');
      const { method = 'GET', headers, body } = options;
      const request = {
        method,
        path: pathname,
        query: Object.fromEntries(searchParams),
        headers: { ...(headers as Record<string, string>) },
        body: typeof body === 'string' ? JSON.parse(body) : body,
      };
      requests.push(request);
      const given = answer(request);
      return given instanceof Response ? given : Response.json(given ?? null);
    },
  };
}
