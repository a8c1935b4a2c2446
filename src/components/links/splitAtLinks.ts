const SCHEME = String.raw`(?:https?:\/\/)?`;
const LABELS = String.raw`(?:\w[\w-]{0,62}\.){1,500}\w{2,63}`;
// A point or mark belongs to the address only when the address goes on behind it.
const TAIL = String.raw`(?:\/?\??(?:[\w+#&=%*~-]|[.?;:](?=[\w+#&=%*-])))*`;

const LINK = new RegExp(`(${SCHEME}${LABELS}${TAIL})`, 'i');

/** Plain text and web addresses in turn: every second piece is an address. */
export const splitAtLinks = (text: string): string[] => text.split(LINK);
