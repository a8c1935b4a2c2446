/*
 * Checks that `updateViewableBlocks` returns an empty list when nothing new is visible, and
 * otherwise the complete list, already viewed blocks included.
 */
import { updateViewableBlocks } from './updateViewableBlocks';

test('a block is marked as viewed only once', () => {
  const blocks = [{ key: 'agenda' }, { key: 'speakers', viewed: true }];
  expect(updateViewableBlocks(blocks, ['.$speakers'])).toEqual([]);
  expect(updateViewableBlocks(blocks, ['.$agenda', '.$speakers'])).toEqual([
    { key: 'agenda', viewed: true },
    { key: 'speakers', viewed: true },
  ]);
});
