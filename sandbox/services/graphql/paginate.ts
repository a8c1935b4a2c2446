export interface PageRequest {
  limit?: number | null;
  token?: string | null;
}

export interface Page<Item> {
  paging: { limit: number; totalCount: number; currentToken: string | null; nextToken: string | null };
  data: Item[];
}

const { compare } = new Intl.Collator('en');

/**
 * Returns a page of a list, sorted by the items' unique keys. The page token is the last key of the previous page, so
 * items that are added or removed between two requests don't shift the others.
 */
export function paginate<Item>(
  items: Item[],
  keyOf: (item: Item) => string,
  { limit, token }: PageRequest = {},
): Page<Item> {
  const size = limit ?? 25;
  const left = items
    .map((item) => ({ item, key: keyOf(item) }))
    .filter(({ key }) => !token || compare(key, token) > 0)
    .sort((one, other) => compare(one.key, other.key));
  const page = left.slice(0, size);
  return {
    paging: {
      limit: size,
      totalCount: items.length,
      currentToken: token ?? null,
      nextToken: left.length > size ? (page.at(-1)?.key ?? null) : null,
    },
    data: page.map(({ item }) => item),
  };
}
