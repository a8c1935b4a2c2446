export const isNullOrUndefined = (value: unknown): value is null | undefined =>
  value === null || value === undefined;

/** The list in pieces of the given size; the last may be shorter. */
export const splitArrayIntoGroups = <Item>(list: readonly Item[], size: number): Item[][] =>
  Array.from({ length: Math.ceil(list.length / size) }, (_, group) =>
    list.slice(group * size, (group + 1) * size),
  );

/** Leaves empty items out as well. */
export const filterArrayBasedOnIdsToExclude = <Id extends string | number>(
  list: readonly Id[] | null | undefined,
  idsToExclude: readonly Id[],
): Id[] | undefined => list?.filter((id) => id && !idsToExclude.includes(id));

/** The items by what they hold in the field. Of several with the same value the last counts. */
export const getObjectFromArray = <Item extends object>(
  list: readonly Item[],
  field: keyof Item,
): Record<string, Item> =>
  Object.fromEntries(list.filter((item) => item[field]).map((item) => [String(item[field]), item]));

/** The texts in what a document holds for a list of them. */
export const textsIn = (list: unknown): string[] =>
  Array.isArray(list) ? list.filter((item) => typeof item === 'string') : [];
