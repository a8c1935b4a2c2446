const SCHEME = String.raw`(?:https?:\/\/)?`;
const LABELS = String.raw`(?:\w[\w-]{0,62}\.){1,500}\w{2,63}`;
// A punctuation mark belongs to the address only if the address continues after it.
const TAIL = String.raw`(?:\/?\??(?:[\w+#&=%*~-]|[.?;:](?=[\w+#&=%*-])))*`;

const LINK = new RegExp(`(${SCHEME}${LABELS}${TAIL})`, 'i');

/** Splits a text into plain text and web addresses in turn. Every second part is an address. */
export const splitAtLinks = (text: string): string[] => text.split(LINK);
