import { Parser } from 'htmlparser2';

/** A stretch of text within the same inline tags, the outermost first. */
export interface HtmlRun {
  id: string;
  text: string;
  tags: string[];
  href?: string;
}

/** The text of one block: a paragraph, a heading, a list item, a table's cell. */
export interface HtmlRow {
  id: string;
  /** The tag that the text stands in. */
  tag: string;
  /** How many lists and quotations surround the text. */
  depth: number;
  /** In front of a list item. */
  marker?: string;
  /** Whether an outermost list or quotation ends here. */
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

/** Reads the text that a page would show. Scripts, frames and pictures stay out. */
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
      // A break at the end opens no further line, unless the block has nothing else.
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
