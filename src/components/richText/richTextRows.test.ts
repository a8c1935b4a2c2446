/*
 * Checks how blocks become rows: where a line is split, which style each part gets, and how list
 * markers are numbered. The helpers lay out blocks with one link under key 0 and reduce the rows
 * to the markers or styles that a test compares. The last test covers the replacement of preset
 * color names, which works on the content and not on rows.
 */
import type { EditorBlock } from './editorData';
import { replaceInlineColors } from './inlineColors';
import { layOutRichText } from './richTextRows';

const link = { type: 'LINK', data: { url: 'https://a.b' } };
const block = (type: string, rest: Partial<EditorBlock> = {}): EditorBlock => ({
  type,
  text: 'Words',
  ...rest,
});
const range = (offset: number, length: number, style: string) => ({ offset, length, style });

const layOut = (...blocks: EditorBlock[]) => layOutRichText({ blocks, entityMap: { 0: link } });
const getMarkers = (...blocks: EditorBlock[]) =>
  layOut(...blocks).map((row) => ('marker' in row ? row.marker.text : ''));
const getStyles = (row: EditorBlock) =>
  layOut(row).flatMap(({ line }) => line.flatMap(({ sections }) => sections.map(({ style }) => style)));

test('a line is split where its style or its link changes', () => {
  // The ranges give the break points 0, 5, 6, 8 and 11, since both lengths of 99 are cut off at
  // the end of the text. The link starts at 6 and therefore opens a second group, which the italic
  // style splits at 8. "BOLD" shows that format names may be in capitals.
  const [row] = layOut({
    type: 'unstyled',
    text: 'Hello world',
    inlineStyleRanges: [range(0, 5, 'BOLD'), range(8, 99, 'italic')],
    entityRanges: [{ offset: 6, length: 99, key: 0 }],
  });
  expect(row?.line.map(({ entity, sections }) => [entity, sections.map(({ text }) => text)])).toEqual([
    [undefined, ['Hello', ' ']],
    [link, ['wo', 'rld']],
  ]);
  expect(row?.line[0]?.sections[0]?.style.fontWeight).toBe('bold');
});

// A text color is dropped in a paragraph but kept in a heading, whereas a background color works
// in a paragraph too.
test.each<[string, Partial<EditorBlock>, object]>([
  ['unstyled', { inlineStyleRanges: [range(0, 5, 'color-red')] }, { color: 'rgba(26,32,38,0.7)' }],
  ['header-three', { inlineStyleRanges: [range(0, 5, 'color-red')] }, { color: 'red', fontSize: 18 }],
  ['unstyled', { inlineStyleRanges: [range(0, 5, 'bgcolor-rgb(1,2,3)')] }, { backgroundColor: 'rgb(1,2,3)' }],
  [
    'unstyled',
    { inlineStyleRanges: [range(0, 5, 'underline'), range(0, 5, 'strikethrough')] },
    { textDecorationLine: 'underline line-through' },
  ],
])('a block of type %s with %j has the style %j', (type, rest, style) => {
  expect(getStyles(block(type, rest))).toEqual([expect.objectContaining(style)]);
});

test('numbered lists count each level separately, and bullets differ by level', () => {
  const items = (type: string, depths: number[]) => depths.map((depth) => block(type, { depth }));
  // The second item of level 0 discards the count of level 1, so the last item begins with 1
  // again.
  expect(getMarkers(...items('ordered-list-item', [0, 1, 1, 0, 1]))).toEqual(['1.', '1.', '2.', '2.', '1.']);
  // A deeper item in between doesn't reset the level above it, even if a level is skipped.
  expect(getMarkers(...items('ordered-list-item', [1, 3, 1]))).toEqual(['1.', '1.', '2.']);
  expect(getMarkers(...items('unordered-list-item', [0, 1, 2, 7]))).toEqual(['• ', '◦ ', '▸ ', '▸ ']);
  // A block of another type ends the numbering, so the second numbered item starts again.
  expect(
    getMarkers(block('ordered-list-item'), block('unordered-list-item'), block('ordered-list-item')),
  ).toEqual(['1.', '• ', '1.']);
});

test('names of preset colors are replaced, by the first preset that matches', () => {
  // "-brand" is also found in "color-brandDark". Everything from there on is replaced, including
  // "Dark", so the second preset no longer finds its name.
  const presets = [
    { value: 'brand', hex: '#123456' },
    { value: 'brandDark', hex: '#000000' },
  ];
  const inlineStyleRanges = [
    range(0, 1, 'bgcolor-brand'),
    range(0, 1, 'color-brandDark'),
    range(0, 1, 'bold'),
  ];
  const content = { blocks: [block('unstyled', { inlineStyleRanges })], entityMap: {} };
  const styles = replaceInlineColors(content, presets).blocks[0]?.inlineStyleRanges?.map(
    ({ style }) => style,
  );
  expect(styles).toEqual(['bgcolor-#123456', 'color-#123456', 'bold']);
});
