interface ViewableBlock {
  key: string;
  viewed?: boolean;
}

/** What a list puts before the keys of its children. */
export const LIST_KEY_PREFIX = '.$';

/** The blocks with those marked that came into view; an empty list when nothing changes. */
export function updateViewableBlocks<Block extends ViewableBlock>(
  blocks: readonly Block[],
  viewableKeys: readonly string[],
): Block[] {
  const isNewlySeen = (block: Block) => !block.viewed && viewableKeys.includes(LIST_KEY_PREFIX + block.key);
  if (!blocks.some(isNewlySeen)) return [];
  return blocks.map((block) => (isNewlySeen(block) ? { ...block, viewed: true } : block));
}
