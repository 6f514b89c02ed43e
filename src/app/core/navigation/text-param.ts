/** For a page whose `params` is a text: opened by a menu or a message, it gets a record there instead. */
export const textParam = (value: unknown): string => (typeof value === 'string' ? value : '');
