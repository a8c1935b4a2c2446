import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useMutation, useQuery } from '@apollo/client/react';
import type { ResultOf, VariablesOf } from '@/services/gql';
import { GET_EXHIBITOR_FILTERS, UPDATE_USER_DATA_EXHIBITOR_FILTERS } from './exhibitors';

type QueryOptions<Query> =
  Query extends TypedDocumentNode<infer Data, infer Variables extends OperationVariables>
    ? useQuery.Options<Data, Variables>
    : never;

type UpdateFilters = typeof UPDATE_USER_DATA_EXHIBITOR_FILTERS;

export const useGetExhibitorFiltersQuery = (
  options: Omit<QueryOptions<typeof GET_EXHIBITOR_FILTERS>, 'returnPartialData'>,
) => useQuery(GET_EXHIBITOR_FILTERS, options);

export const useUpdateUserExhibitorFiltersMutation = (
  options: useMutation.Options<ResultOf<UpdateFilters>, VariablesOf<UpdateFilters>> = {},
) => useMutation(UPDATE_USER_DATA_EXHIBITOR_FILTERS, options);
