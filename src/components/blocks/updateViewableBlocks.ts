interface ViewableBlock {
  key: string;
  viewed?: boolean;
}

/** The prefix that `Children.toArray` adds to the keys of elements. */
export const LIST_KEY_PREFIX = '.$';

/** Returns the blocks, with those marked as viewed that are now visible. Returns an empty list if nothing changes. */
export function updateViewableBlocks<Block extends ViewableBlock>(
  blocks: readonly Block[],
  viewableKeys: readonly string[],
): Block[] {
  const isNewlySeen = (block: Block) => !block.viewed && viewableKeys.includes(LIST_KEY_PREFIX + block.key);
  if (!blocks.some(isNewlySeen)) return [];
  return blocks.map((block) => (isNewlySeen(block) ? { ...block, viewed: true } : block));
}
