/** The address of the socket has the token in its query. */
export const removeQueryStrings = (text: unknown) =>
  typeof text === 'string' ? text.replace(/[?#][^\s"']*=[^\s"']*/g, '') : undefined;
