import { filterStrings } from '@/services/lists';

interface Content {
  blocks?: { text?: string }[];
}

/** As the planner's editor stores it. At first, the content stood at the top. */
export interface RichText extends Content {
  content?: Content;
}

/** A translation holds the whole rich text as JSON, or plain text: which may be "2027", and JSON as well. */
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

/** What people read of a translation, without its formats. */
export function toPlainText(translation: string): string {
  const richText = toRichText(translation);
  return typeof richText === 'string'
    ? richText.replace(/<\/?[a-z][^>]*>/gi, '')
    : getParagraphs(richText.content ?? richText).join('\n');
}
