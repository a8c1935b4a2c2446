type Block = [type: string, text: string];

/** Returns text in the format in which the organisers' editor stores it. */
export function richText(blocks: Block[]) {
  return {
    format: 'draftjs-quorvin',
    version: 1,
    content: {
      entityMap: {},
      blocks: blocks.map(([type, text], index) => ({
        key: `b${index}`,
        type,
        text,
        depth: 0,
        inlineStyleRanges: type.startsWith('header')
          ? [{ offset: 0, length: text.length, style: 'BOLD' }]
          : [],
        entityRanges: [],
        data: {},
      })),
    },
  };
}
