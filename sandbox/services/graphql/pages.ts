import { GraphQLError } from 'graphql';

export interface PageRequest {
  limit?: number | null;
  token?: string | null;
}

export interface Page<Item> {
  paging: { limit: number; totalCount: number; currentToken: string | null; nextToken: string | null };
  data: Item[];
}

/** One page of a list. The token of the next page is the position at which it starts. */
export function toPage<Item>(items: Item[], { limit, token }: PageRequest = {}): Page<Item> {
  const start = token ? Number(token) : 0;
  if (!Number.isInteger(start)) throw new GraphQLError('The page token is wrong.');
  const size = limit ?? 25;
  const end = start + size;
  return {
    paging: {
      limit: size,
      totalCount: items.length,
      currentToken: token ?? null,
      nextToken: end < items.length ? String(end) : null,
    },
    data: items.slice(start, end),
  };
}
