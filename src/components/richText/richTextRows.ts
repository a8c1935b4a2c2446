/*
 * Converts blocks into rows that can be rendered without further knowledge of ranges. Each text is
 * cut at every offset where a style or entity range begins or ends, each piece gets its complete
 * style, and neighboring pieces with the same entity key are grouped so that a link stays in one
 * part. List items also get a marker, whose number depends on the blocks before it, so the blocks
 * must be processed in order.
 */
import type { TextStyle } from 'react-native';
import {
  BlockTypes,
  type EditorBlock,
  type EditorContent,
  type EditorEntity,
  type EntityRange,
  TEXT_ALIGN,
} from './editorData';
import { getTextStyle } from './inlineStyles';

/** A part of a line that has a single style. */
export interface TextSpan {
  id: string;
  text: string;
  style: TextStyle;
}

/** Adjacent parts of a line that belong to the same entity, or to none. */
export interface TextSpanGroup {
  id: string;
  entity?: EditorEntity;
  sections: TextSpan[];
}

interface Paragraph {
  id: string;
  /**
   * Undefined if the block has no alignment or one that is not in `ALIGNMENTS`.
   */
  align?: TextStyle['textAlign'];
  line: TextSpanGroup[];
}

interface ListItem {
  id: string;
  marker: TextSpan;
  depth: number;
  line: TextSpanGroup[];
}

/**
 * The two kinds have no type field. Only a list item has a `marker`, so its presence tells them
 * apart.
 */
export type RichTextRow = Paragraph | ListItem;

const UNORDERED_LIST_BULLETS = ['•', '◦', '▸', '▸', '▸'];
const ALIGNMENTS = ['left', 'right', 'center', 'justify'] as const;

/** Converts editor content to rows of paragraphs and list items, from top to bottom. */
export function layOutRichText({ blocks, entityMap }: EditorContent): RichTextRow[] {
  // The current item numbers of the numbered list, by nesting level.
  const counters: number[] = [];
  return blocks.map((block, index): RichTextRow => {
    const id = `block-${index}`;
    const depth = block.depth ?? 0;
    const line = layOutLine(block, entityMap);
    if (block.type === BlockTypes.ORDERED_LIST_ITEM) {
      // The old count must be read before the array is cut to `depth`, which removes this level
      // and all deeper ones. With counts [2, 3], an item at level 0 gets 3 and leaves [3], so the
      // next item at level 1 starts at 1.
      const count = (counters[depth] ?? 0) + 1;
      counters.length = depth;
      counters[depth] = count;
      return { id, depth, line, marker: createMarker(block.type, `${count}.`) };
    }
    counters.length = 0;
    if (block.type === BlockTypes.UNORDERED_LIST_ITEM) {
      // Levels beyond the end of the table use its last bullet.
      const bullet = UNORDERED_LIST_BULLETS[depth] ?? UNORDERED_LIST_BULLETS.at(-1);
      return { id, depth, line, marker: createMarker(block.type, `${bullet} `) };
    }
    return { id, line, align: ALIGNMENTS.find((align) => align === block.data?.[TEXT_ALIGN]) };
  });
}

const createMarker = (blockType: string, text: string): TextSpan => ({
  id: 'marker',
  text,
  style: getTextStyle(blockType, []),
});

function layOutLine(block: EditorBlock, entityMap: EditorContent['entityMap'] = {}): TextSpanGroup[] {
  const { text = '', inlineStyleRanges = [], entityRanges = [] } = block;
  // Sorted as a copy, because `sort` would otherwise reorder the caller's content. Where entities
  // overlap, the one that starts first wins below.
  const entities = [...entityRanges].sort((a, b) => a.offset - b.offset);
  const points = getSectionBreakPoints(text, [...inlineStyleRanges, ...entities]);

  const groups: TextSpanGroup[] = [];
  let openKey: EntityRange['key'] | undefined;
  // The last point only ends a piece. An empty text has the single point 0 and so gives no groups.
  points.slice(0, -1).forEach((start, index) => {
    const covers = ({ offset, length }: { offset: number; length: number }) =>
      offset <= start && start < offset + length;
    const styles = inlineStyleRanges.filter(covers).map(({ style }) => style);
    const section = {
      id: `section-${index}`,
      text: text.slice(start, points[index + 1]),
      style: getTextStyle(block.type, styles),
    };

    const key = entities.find(covers)?.key;
    const openGroup = groups.at(-1);
    // Keys are compared with those of the previous piece only, so a link that resumes after plain
    // text gets a new group. A key of 0 is different from undefined, which means no entity.
    if (openGroup && key === openKey) {
      openGroup.sections.push(section);
    } else {
      const entity = key === undefined ? undefined : entityMap[key];
      groups.push({ id: section.id, entity, sections: [section] });
    }
    openKey = key;
  });
  return groups;
}

/** Returns the offsets at which the style or the link may change, including both ends of the text. */
function getSectionBreakPoints(text: string, ranges: { offset: number; length: number }[]): number[] {
  const points = new Set([0, text.length]);
  for (const { offset, length } of ranges) {
    // Ranges may reach past the text: in a text of 11 units, offset 8 with length 99 ends at 11.
    // The set drops points that occur twice, which would otherwise give empty pieces.
    points.add(Math.min(offset, text.length));
    points.add(Math.min(offset + length, text.length));
  }
  // Without a comparison function the numbers would be sorted as strings, with 10 before 9.
  return [...points].sort((a, b) => a - b);
}
