export const DATA_MODEL_FORMAT = 'draftjs-quorvin';
export const DATA_MODEL_VERSION = 1;

/** Formatted text as the web editors save it. `migrations` converts older versions to this one. */
export interface EditorData {
  format: string;
  version: number;
  /** Undefined if another program has written the data. */
  content?: EditorContent;
}

export interface EditorContent {
  blocks: EditorBlock[];
  entityMap: Record<string, EditorEntity>;
}

/** A paragraph, heading or list item. Offsets and lengths are in UTF-16 code units of `text`. */
export interface EditorBlock {
  key?: string;
  type: string;
  text: string;
  /** Nesting level of a list item, beginning with 0. */
  depth?: number;
  data?: Record<string, string>;
  inlineStyleRanges?: InlineStyleRange[];
  entityRanges?: EntityRange[];
}

export interface InlineStyleRange {
  offset: number;
  length: number;
  /** "bold", "italic", "underline", "strikethrough", or "color-" or "bgcolor-" and a color. */
  style: string;
}

export interface EntityRange {
  offset: number;
  length: number;
  /** Key of the entity in `entityMap`. */
  key: string | number;
}

export interface EditorEntity {
  type: string;
  data?: Partial<LinkData>;
}

export const LINK_DATA_TYPES = { WEB_ADDRESS: 'WEB_ADDRESS', EMAIL_ADDRESS: 'EMAIL_ADDRESS' } as const;

export const NEW_TAB = '_blank';
const CURRENT_TAB = '_self';

export interface LinkData {
  url: string;
  target: typeof NEW_TAB | typeof CURRENT_TAB;
  type: keyof typeof LINK_DATA_TYPES;
  /** Subject of the email. Only for email addresses. */
  subjectLine?: string;
}

export const BlockTypes = {
  PARAGRAPH: 'unstyled',
  HEADER_THREE: 'header-three',
  HEADER_FOUR: 'header-four',
  HEADER_FIVE: 'header-five',
  ORDERED_LIST_ITEM: 'ordered-list-item',
  UNORDERED_LIST_ITEM: 'unordered-list-item',
} as const;

export const ENTITY_TYPES = { Link: 'LINK' } as const;

export const TEXT_ALIGN = 'text-align';
