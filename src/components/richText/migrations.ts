/*
 * Brings saved editor data to version 1 before it is laid out. Foreign or missing data gives an
 * empty shell, data with version 1 or higher is returned as a shallow copy, and the rest is
 * rebuilt block by block and entity by entity. Blocks get new type names, a separate alignment and
 * named color styles, and links get one common structure. The input is not changed.
 */
import {
  BlockTypes,
  DATA_MODEL_FORMAT,
  DATA_MODEL_VERSION,
  type EditorBlock,
  type EditorContent,
  type EditorData,
  type EditorEntity,
  ENTITY_TYPES,
  type InlineStyleRange,
  LINK_DATA_TYPES,
  type LinkData,
  NEW_TAB,
  TEXT_ALIGN,
} from './editorData';

/** Editor data from before version 1. Its content is at the top level, and its links have one of three formats. */
interface FirstVersion extends Partial<EditorContent> {
  format?: string;
  version?: number;
}

interface FirstLinkData {
  /**
   * If this is a string, even an empty one, `linkType` and `data` are not read.
   */
  url?: string;
  linkType?: string;
  data?: { url?: string; protocol?: string; emailAddress?: string };
}

const { ORDERED_LIST_ITEM, PARAGRAPH, UNORDERED_LIST_ITEM } = BlockTypes;

interface BlockKind {
  type: string;
  align?: string;
}

/** Block types from before version 1, which may include the alignment, such as "center" or "center-ol". */
const FIRST_BLOCK_TYPES = new Map<string, BlockKind>([
  ['ol', { type: ORDERED_LIST_ITEM }],
  ['ul', { type: UNORDERED_LIST_ITEM }],
]);
for (const align of ['left', 'center', 'right', 'justify']) {
  FIRST_BLOCK_TYPES.set(align, { type: PARAGRAPH, align });
  FIRST_BLOCK_TYPES.set(`${align}-ol`, { type: ORDERED_LIST_ITEM, align });
  FIRST_BLOCK_TYPES.set(`${align}-ul`, { type: UNORDERED_LIST_ITEM, align });
}

/**
 * Converts editor data to the current version. For data of other programs, or without data, the result has no
 * `content`.
 */
export function migrations(input: unknown): EditorData {
  const saved = input as EditorData & FirstVersion;
  // A missing format doesn't count as foreign, because the oldest data may have none.
  const isForeign =
    !saved || typeof saved !== 'object' || (saved.format && saved.format !== DATA_MODEL_FORMAT);
  if (isForeign) return { format: DATA_MODEL_FORMAT, version: DATA_MODEL_VERSION };
  // Without a version this comparison is false, so such data goes on to the conversion below.
  if (saved.version >= 1) return { ...saved };
  return {
    format: DATA_MODEL_FORMAT,
    version: DATA_MODEL_VERSION,
    content: {
      blocks: (saved.blocks ?? []).map(migrateBlock),
      entityMap: Object.fromEntries(
        Object.entries(saved.entityMap ?? {}).map(([key, entity]) => [key, migrateEntity(entity)]),
      ),
    },
  };
}

function migrateBlock(block: EditorBlock): EditorBlock {
  const { type, align }: BlockKind = FIRST_BLOCK_TYPES.get(block.type) ?? { type: block.type };
  // The alignment from the type is spread after the block's own data and wins: "center-ol" with
  // "right" in its data becomes a centered numbered item.
  return {
    ...block,
    type,
    data: { ...block.data, ...(align && { [TEXT_ALIGN]: align }) },
    inlineStyleRanges: (block.inlineStyleRanges ?? []).map(migrateStyleRange),
  };
}

function migrateStyleRange(range: InlineStyleRange): InlineStyleRange {
  const digits = /^#([0-9a-f]{3}|[0-9a-f]{6})$/i.exec(range.style)?.[1];
  if (!digits) return range;
  // Short colors have each digit doubled: "#1a2" gives "11", "aa" and "22", which become 17, 170
  // and 34.
  const channels = digits.length === 3 ? [...digits].map((digit) => digit + digit) : digits.match(/../g);
  const values = channels?.map((channel) => Number.parseInt(channel, 16));
  // The array is joined with commas when it is inserted, as in "color-rgb(17,170,34)". The only
  // hyphen is the one after "color", where the style name is later split.
  return { ...range, style: `color-rgb(${values})` };
}

function migrateEntity(entity: EditorEntity): EditorEntity {
  return entity.type === ENTITY_TYPES.Link ? { ...entity, data: migrateLink(entity.data ?? {}) } : entity;
}

function migrateLink(link: FirstLinkData): LinkData {
  if (typeof link.url === 'string') return toLinkData(link.url);
  const { url, protocol, emailAddress } = link.data ?? {};
  if (link.linkType !== 'Email') return webLink(url && (protocol || 'https://') + url);
  return mailLink(emailAddress && withMailScheme(emailAddress));
}

/**
 * Some old addresses already have the scheme, which must not be added twice.
 */
const withMailScheme = (address: string) => (isMail(address) ? address : `mailto:${address}`);
const isMail = (url: string) => url.startsWith('mailto:');

const toLinkData = (url: string) => (isMail(url) ? mailLink(url) : webLink(url));
const webLink = (url = ''): LinkData => ({ url, target: NEW_TAB, type: LINK_DATA_TYPES.WEB_ADDRESS });
const mailLink = (url = ''): LinkData => ({ url, target: NEW_TAB, type: LINK_DATA_TYPES.EMAIL_ADDRESS });
