/** Splits the list into groups of the given size. The last group may be smaller. */
export const splitArrayIntoGroups = <Item>(list: readonly Item[], size: number): Item[][] =>
  Array.from({ length: Math.ceil(list.length / size) }, (_, group) =>
    list.slice(group * size, (group + 1) * size),
  );

/** Returns the strings in a value from a document, which should be a list of strings, but may be anything. */
export const filterStrings = (list: unknown): string[] =>
  Array.isArray(list) ? list.filter((item) => typeof item === 'string') : [];

/** Compares two strings by their character codes, which sorts ISO dates by time. Missing strings come first. */
export const compareStrings = (one?: string | null, other?: string | null): number =>
  Number((one ?? '') > (other ?? '')) - Number((one ?? '') < (other ?? ''));
