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
 * One page of a list, in the order of its keys, which are unique. A token is the key of the last item before the
 * page: those who come or leave between two pages shift nobody over the edge.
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
