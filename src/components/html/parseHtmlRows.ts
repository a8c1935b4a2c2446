import { Parser } from 'htmlparser2';

/** A part of a row whose text is inside the same inline tags. `tags` begins with the outermost one. */
export interface HtmlRun {
  id: string;
  text: string;
  tags: string[];
  href?: string;
}

/** The text of one block element, such as a paragraph, a heading, a list item or a table cell. */
export interface HtmlRow {
  id: string;
  /** Name of the innermost block element around the text, such as "p". */
  tag: string;
  /** Number of lists and quotations around the text. */
  depth: number;
  /** Bullet or number before a list item, such as "•" or "1.". */
  marker?: string;
  /** Whether the row is the last one of an outermost list or quotation. */
  isLast?: boolean;
  runs: HtmlRun[];
}

interface OpenTag {
  name: string;
  href?: string;
  itemCount: number;
}

const words = (text: string) => new Set(text.split(' '));

const BLOCK_TAGS = words(
  'address article aside blockquote body dd div dl dt figcaption figure footer form h1 h2 h3 h4 h5 h6 header hr ' +
    'html li main nav ol p pre section table tbody td tfoot th thead tr ul',
);
const INDENTING_TAGS = words('blockquote dd ol ul');
const HIDDEN_TAGS = words(
  'audio canvas embed frame frameset head iframe math noscript object script select style svg template title video',
);

/** Parses HTML into the rows of text that a browser would show. Leaves out scripts, frames and images. */
export function parseHtmlRows(html: string): HtmlRow[] {
  const rows: HtmlRow[] = [];
  const openTags: OpenTag[] = [];
  let row: HtmlRow | undefined;
  let marker: string | undefined;
  let isNewRun = true;

  const startRow = (): HtmlRow => ({
    id: `row-${rows.length}`,
    tag: openTags.findLast(({ name }) => BLOCK_TAGS.has(name))?.name ?? 'body',
    depth: openTags.filter(({ name }) => INDENTING_TAGS.has(name)).length,
    marker,
    runs: [],
  });

  const addText = (text: string) => {
    row ??= startRow();
    marker = undefined;
    const last = row.runs.at(-1);
    const isAfterBlank = !last || /[ \n]$/.test(last.text);
    const visible = isAfterBlank ? text.replace(/^ /, '') : text;
    if (!visible) return;
    if (last && !isNewRun) {
      last.text += visible;
      return;
    }
    row.runs.push({
      id: `run-${row.runs.length}`,
      text: visible,
      tags: openTags.map(({ name }) => name).filter((name) => !BLOCK_TAGS.has(name)),
      href: openTags.findLast(({ href }) => href)?.href,
    });
    isNewRun = false;
  };

  const endRow = () => {
    const last = row?.runs.at(-1);
    if (row && last) {
      // A `<br>` at the end of a block doesn't start another line, unless the block contains nothing else.
      last.text = last.text === '\n' && row.runs.length === 1 ? '\u00A0' : last.text.replace(/ ?\n?$/, '');
      rows.push(row);
    }
    row = undefined;
    isNewRun = true;
  };

  const isHidden = () => openTags.some(({ name }) => HIDDEN_TAGS.has(name));

  const parser = new Parser({
    onopentag(name, { href }) {
      if (name === 'br') {
        if (!isHidden()) addText('\n');
        return;
      }
      if (BLOCK_TAGS.has(name)) endRow();
      if (name === 'li')
        marker = markItem(openTags.findLast((tag) => tag.name === 'ol' || tag.name === 'ul'));
      openTags.push({ name, href, itemCount: 0 });
      isNewRun = true;
    },
    ontext(text) {
      const collapsed = text.replace(/[ \t\r\n\f]+/g, ' ');
      const isBetweenBlocks = !row && collapsed === ' ';
      if (!isBetweenBlocks && !isHidden()) addText(collapsed);
    },
    onclosetag(name) {
      if (name === 'br') return;
      if (BLOCK_TAGS.has(name)) endRow();
      openTags.pop();
      const last = rows.at(-1);
      if (last && INDENTING_TAGS.has(name))
        last.isLast = !openTags.some((tag) => INDENTING_TAGS.has(tag.name));
      isNewRun = true;
    },
  });
  parser.end(html);
  endRow();
  return rows;
}

function markItem(list: OpenTag | undefined): string {
  if (list?.name !== 'ol') return '•';
  list.itemCount += 1;
  return `${list.itemCount}.`;
}
