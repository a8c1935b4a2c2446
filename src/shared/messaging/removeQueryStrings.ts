/** Removes query strings from a log message: the URL of the chat's WebSocket contains the user's token. */
export const removeQueryStrings = (text: unknown) =>
  typeof text === 'string' ? text.replace(/[?#][^\s"']*=[^\s"']*/g, '') : undefined;
