import { Parser } from 'htmlparser2';

/** The text between the tags. Character references stay as they are written. */
export function stripHtml(html: string): string {
  const texts: string[] = [];
  const parser = new Parser({ ontext: (text) => texts.push(text) }, { decodeEntities: false });
  parser.end(html);
  return texts.join('');
}
