/** Returns the bodies of all parts of a multipart response, in order. */
export function parseMultipart(contentType: string, text: string): string[] {
  const boundary = /boundary="?([^";]+)"?/i.exec(contentType)?.[1];
  if (!boundary) return [];
  return text
    .split(`--${boundary}`)
    .slice(1)
    .flatMap((part) => {
      const start = part.indexOf('\r\n\r\n');
      return start < 0 ? [] : [part.slice(start + 4).trim()];
    });
}
