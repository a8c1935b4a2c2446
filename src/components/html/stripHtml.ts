import { Parser } from 'htmlparser2';

/** Returns the text of an HTML document without its tags. Character references such as `&amp;` stay as they are. */
export function stripHtml(html: string): string {
  const texts: string[] = [];
  const parser = new Parser({ ontext: (text) => texts.push(text) }, { decodeEntities: false });
  parser.end(html);
  return texts.join('');
}
