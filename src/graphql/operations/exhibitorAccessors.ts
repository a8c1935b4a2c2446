import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useLazyQuery, useMutation, useQuery } from '@apollo/client/react';
import type { ResultOf, VariablesOf } from '@/services/gql';
import {
  EXHIBITOR_QUERY,
  GET_ASSOCIATED_EXHIBITOR_INFO,
  GET_EXHIBITOR_FILTERS,
  UPDATE_USER_DATA_EXHIBITOR_FILTERS,
} from './exhibitors';

type QueryOptions<Query> =
  Query extends TypedDocumentNode<infer Data, infer Variables extends OperationVariables>
    ? useQuery.Options<Data, Variables>
    : never;

type LazyQueryOptions<Query> =
  Query extends TypedDocumentNode<infer Data, infer Variables extends OperationVariables>
    ? useLazyQuery.Options<Data, Variables>
    : never;

type UpdateFilters = typeof UPDATE_USER_DATA_EXHIBITOR_FILTERS;

export const useGetExhibitorFiltersQuery = (
  options: Omit<QueryOptions<typeof GET_EXHIBITOR_FILTERS>, 'returnPartialData'>,
) => useQuery(GET_EXHIBITOR_FILTERS, options);
export const useGetExhibitorFiltersLazyQuery = (
  options: LazyQueryOptions<typeof GET_EXHIBITOR_FILTERS> = {},
) => useLazyQuery(GET_EXHIBITOR_FILTERS, options);

export const useGetExhibitorQuery = (options: QueryOptions<typeof EXHIBITOR_QUERY>) =>
  useQuery(EXHIBITOR_QUERY, options);
export const useGetExhibitorLazyQuery = (options: LazyQueryOptions<typeof EXHIBITOR_QUERY> = {}) =>
  useLazyQuery(EXHIBITOR_QUERY, options);

export const useGetAssociatedExhibitorInfoQuery = (
  options: QueryOptions<typeof GET_ASSOCIATED_EXHIBITOR_INFO>,
) => useQuery(GET_ASSOCIATED_EXHIBITOR_INFO, options);
export const useGetAssociatedExhibitorInfoLazyQuery = (
  options: LazyQueryOptions<typeof GET_ASSOCIATED_EXHIBITOR_INFO> = {},
) => useLazyQuery(GET_ASSOCIATED_EXHIBITOR_INFO, options);

export const useUpdateUserExhibitorFiltersMutation = (
  options: useMutation.Options<ResultOf<UpdateFilters>, VariablesOf<UpdateFilters>> = {},
) => useMutation(UPDATE_USER_DATA_EXHIBITOR_FILTERS, options);
