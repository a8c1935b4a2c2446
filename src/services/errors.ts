/** Converts a thrown value to an `Error`. JavaScript can throw any value, but callers need a message. */
export const toError = (thrown: unknown): Error =>
  thrown instanceof Error ? thrown : new Error(typeof thrown === 'string' ? thrown : JSON.stringify(thrown));
