/** These services say no with status 200. */
export const refusal = (message: string) => ({ error: { message } });
