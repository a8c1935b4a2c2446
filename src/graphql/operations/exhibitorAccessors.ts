import { useLazyQuery, useMutation, useQuery } from '@apollo/client/react';
import {
  EXHIBITOR_QUERY,
  GET_ASSOCIATED_EXHIBITOR_INFO,
  GET_EXHIBITOR_FILTERS,
  UPDATE_USER_DATA_EXHIBITOR_FILTERS,
} from './exhibitors';

type QueryOptions = useQuery.Options;
type LazyQueryOptions = useLazyQuery.Options;

export const useGetExhibitorFiltersQuery = (options: QueryOptions = {}) =>
  useQuery(GET_EXHIBITOR_FILTERS, options);
export const useGetExhibitorFiltersLazyQuery = (options: LazyQueryOptions = {}) =>
  useLazyQuery(GET_EXHIBITOR_FILTERS, options);

export const useGetExhibitorQuery = (options: QueryOptions = {}) => useQuery(EXHIBITOR_QUERY, options);
export const useGetExhibitorLazyQuery = (options: LazyQueryOptions = {}) =>
  useLazyQuery(EXHIBITOR_QUERY, options);

export const useGetAssociatedExhibitorInfoQuery = (options: QueryOptions = {}) =>
  useQuery(GET_ASSOCIATED_EXHIBITOR_INFO, options);
export const useGetAssociatedExhibitorInfoLazyQuery = (options: LazyQueryOptions = {}) =>
  useLazyQuery(GET_ASSOCIATED_EXHIBITOR_INFO, options);

export const useUpdateUserExhibitorFiltersMutation = (options: useMutation.Options = {}) =>
  useMutation(UPDATE_USER_DATA_EXHIBITOR_FILTERS, options);
