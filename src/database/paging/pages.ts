import { localGql } from '@/services/gql';

/** Fields of `PageInfo` that all operations for paginated lists select. */
export const PAGE_INFO_FRAGMENT = localGql(`
  fragment PageInfoFields on PageInfo {
    id
    __typename
    cursor
    hasNextPage
  }
`);

interface PageInfo {
  id: string;
  __typename: 'PageInfo';
  cursor: string | null;
  hasNextPage: boolean;
}

export type Page<Property extends string, Item> = {
  id: string;
  __typename: string;
  pageInfo: PageInfo;
} & Record<Property, Item[]>;

export function createPage<Property extends string, Item>(page: {
  type: string;
  dataProperty: Property;
  data: Item[];
  currentCursor?: string | number | null;
  nextCursor: string | null;
  hasNextPage: boolean;
  args: unknown;
}): Page<Property, Item> {
  const pageId = `${page.currentCursor || 'FirstPage'}::${JSON.stringify(page.args)}`;
  return {
    id: pageId,
    __typename: `${page.type}Paginated`,
    [page.dataProperty]: page.data,
    pageInfo: {
      id: `${page.type}::${pageId}`,
      __typename: 'PageInfo',
      cursor: page.nextCursor,
      hasNextPage: page.hasNextPage,
    },
  } as Page<Property, Item>;
}

export function createEmptyPage<Property extends string>(page: {
  type: string;
  dataProperty: Property;
}): Page<Property, never> {
  const id = `${page.type}::Empty`;
  return {
    id,
    __typename: 'Paginated',
    [page.dataProperty]: [],
    pageInfo: { id, __typename: 'PageInfo', cursor: null, hasNextPage: false },
  } as Page<Property, never>;
}
