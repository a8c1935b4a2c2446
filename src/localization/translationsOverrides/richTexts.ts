import { filterStrings } from '@/services/lists';

interface Content {
  blocks?: { text?: string }[];
}

/** Rich text from the organiser's editor. Older texts have their `blocks` at the top level, without `content`. */
export interface RichText extends Content {
  content?: Content;
}

/**
 * Parses a translation that is either rich text as JSON, or plain text. Plain text such as "2027" is valid JSON, too,
 * so only objects count as rich text.
 */
export function toRichText(translation: string): RichText | string {
  try {
    const parsed: unknown = JSON.parse(translation);
    return typeof parsed === 'object' && parsed !== null && !Array.isArray(parsed) ? parsed : translation;
  } catch {
    return translation;
  }
}

export const getParagraphs = (content: Content | undefined): string[] =>
  filterStrings(Array.isArray(content?.blocks) && content.blocks.map((block) => block?.text));

/** Returns the text of a translation without its formatting. */
export function toPlainText(translation: string): string {
  const richText = toRichText(translation);
  return typeof richText === 'string'
    ? richText.replace(/<\/?[a-z][^>]*>/gi, '')
    : getParagraphs(richText.content ?? richText).join('\n');
}
