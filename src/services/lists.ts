/** The list in pieces of the given size; the last may be shorter. */
export const splitArrayIntoGroups = <Item>(list: readonly Item[], size: number): Item[][] =>
  Array.from({ length: Math.ceil(list.length / size) }, (_, group) =>
    list.slice(group * size, (group + 1) * size),
  );

/** The texts in what a document holds for a list of them. */
export const filterStrings = (list: unknown): string[] =>
  Array.isArray(list) ? list.filter((item) => typeof item === 'string') : [];

/** Orders by character codes, as ISO dates need it. A missing text comes first. */
export const compareStrings = (one?: string | null, other?: string | null): number =>
  Number((one ?? '') > (other ?? '')) - Number((one ?? '') < (other ?? ''));
