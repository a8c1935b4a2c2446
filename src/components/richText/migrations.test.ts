/*
 * Checks which inputs are converted to version 1, which are returned unchanged and which lose
 * their content, and then how blocks, colors and links are rewritten. The two helpers pass data
 * without a format or version, which takes the path of the oldest data, and return the first
 * converted block or link.
 */
import type { EditorBlock } from './editorData';
import { migrations } from './migrations';

const EMPTY = { format: 'draftjs-quorvin', version: 1 };

const firstBlock = (block: Partial<EditorBlock>) => migrations({ blocks: [block] }).content?.blocks[0];

const firstLink = (data: object) =>
  migrations({ entityMap: { 0: { type: 'LINK', mutability: 'MUTABLE', data } } }).content?.entityMap[0];

test.each([undefined, null, 2025, { format: 'something else', blocks: [] }])(
  '%j results in editor data without content',
  (input) => expect(migrations(input)).toEqual(EMPTY),
);

// The block type "ul" would become "unordered-list-item" if it were converted, so an equal result
// proves that the content was left alone.
test.each([1, 2])('data of version %i is not converted', (version) => {
  const saved = { format: 'draftjs-quorvin', version, content: { blocks: [{ type: 'ul', text: '' }] } };
  expect(migrations(saved)).toEqual(saved);
});

test('data without a version is read as the oldest one, even if it has the structure of a newer one', () => {
  // The oldest version has its blocks at the top level, so blocks inside `content` are not found
  // and the result is empty.
  const content = { blocks: [{ type: 'unstyled', text: 'Not read' }], entityMap: {} };
  expect(migrations({ format: 'draftjs-quorvin', content })).toEqual({
    ...EMPTY,
    content: { blocks: [], entityMap: {} },
  });
});

test.each([
  ['center', 'unstyled', { 'text-align': 'center' }],
  ['justify-ol', 'ordered-list-item', { 'text-align': 'justify' }],
  ['ul', 'unordered-list-item', { 'text-align': 'right' }],
  ['header-three', 'header-three', { 'text-align': 'right' }],
])('the old block type %s is converted to %s', (type, newType, data) => {
  // The block has its own alignment, "right". An alignment in the old type replaces it, while "ul"
  // and "header-three" contain none and keep it.
  const old = { key: 'k', type, text: 'Text', depth: 1, data: { 'text-align': 'right' } };
  expect(firstBlock(old)).toEqual({ ...old, type: newType, data, inlineStyleRanges: [] });
});

test('old colors are converted, and other inline styles stay as they are', () => {
  const styles = (names: string[]) => names.map((style) => ({ offset: 0, length: 4, style }));
  const block = firstBlock({ inlineStyleRanges: styles(['#FFF', '#1a2B3c', 'bold', '#nonsense']) });
  expect(block?.inlineStyleRanges).toEqual(
    styles(['color-rgb(255,255,255)', 'color-rgb(26,43,60)', 'bold', '#nonsense']),
  );
});

// The first two links have a string as `url`, which decides the result even if it is empty. The
// others are built from `linkType` and `data`.
test.each([
  [{ url: 'mailto:a@b.c', subjectLine: 'Old' }, 'mailto:a@b.c', 'EMAIL_ADDRESS'],
  [{ url: '' }, '', 'WEB_ADDRESS'],
  [{ linkType: 'Email', data: { emailAddress: 'a@b.c' } }, 'mailto:a@b.c', 'EMAIL_ADDRESS'],
  [{ linkType: 'Email', data: { emailAddress: 'mailto:a@b.c' } }, 'mailto:a@b.c', 'EMAIL_ADDRESS'],
  [{ linkType: 'Email', data: {} }, '', 'EMAIL_ADDRESS'],
  [{ linkType: 'Web', data: { url: 'b.c', protocol: 'http://' } }, 'http://b.c', 'WEB_ADDRESS'],
  [{ data: { url: 'b.c' } }, 'https://b.c', 'WEB_ADDRESS'],
  [{}, '', 'WEB_ADDRESS'],
])('the old link %j is converted to the URL "%s"', (data, url, type) => {
  expect(firstLink(data)).toEqual({
    type: 'LINK',
    mutability: 'MUTABLE',
    data: { url, target: '_blank', type },
  });
});
