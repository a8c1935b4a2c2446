import { ApolloLink } from '@apollo/client';
import {
  createFragmentMap,
  getFragmentDefinitions,
  getMainDefinition,
} from '@apollo/client/utilities/internal';
import type { SelectionSetNode } from 'graphql';
import { map } from 'rxjs';
import { isRecord } from '@/theme/records';
import { coerceValue, type DeclaredField, type DeclaredFields, getEmptyValue } from '../declaredFields';
import { getFieldNodes } from '../resolverFramework/selectedFields';

const ROOT_TYPES = { query: 'Query', mutation: 'Mutation', subscription: 'Subscription' };

function coerceResult(data: unknown, operation: ApolloLink.Operation, schema: DeclaredFields) {
  const fragmentMap = createFragmentMap(getFragmentDefinitions(operation.query));
  const rootType = ROOT_TYPES[operation.operationType];

  function refuse(type: string): never {
    throw new Error(`The response to ${operation.operationName} has an invalid or missing ${type}`);
  }

  function coerceRecord(record: unknown, type: string, selectionSet: SelectionSetNode) {
    if (!isRecord(record)) return refuse(type);
    const coerced = { ...record };
    for (const { alias, name, selectionSet: selected } of getFieldNodes(selectionSet, fragmentMap)) {
      const key = (alias ?? name).value;
      const declared = schema[type]?.[name.value];
      if (!declared) continue;
      if (type === rootType && !(key in record)) refuse(type);
      coerced[key] = coerceField(coerced[key], declared, selected);
    }
    return coerced;
  }

  function coerceField(value: unknown, declared: DeclaredField, selected?: SelectionSetNode): unknown {
    const { type, kind, isList, isRequired } = declared;
    const coerceItem = (item: unknown) =>
      selected ? coerceRecord(item, type, selected) : coerceValue(item, kind);
    if (value === null || value === undefined) {
      return selected && isRequired && !isList ? refuse(type) : getEmptyValue(declared);
    }
    if (!isList) return coerceItem(value) ?? getEmptyValue(declared);
    if (!Array.isArray(value)) return refuse(`list of ${type}`);
    return value.flatMap((item) => (item === null ? [] : (coerceItem(item) ?? [])));
  }

  return coerceRecord(data, rootType, getMainDefinition(operation.query).selectionSet);
}

/**
 * Checks responses against the schema. Screens rely on the schema's types, and an error while rendering the tab bar
 * takes down the whole event. Replaces scalars of a wrong type with empty values, and removes null from lists. Any
 * other mismatch fails the operation, with the service's own errors if it has sent any.
 */
export const getResponseValidationLink = (schema: DeclaredFields): ApolloLink =>
  new ApolloLink((operation, forward) =>
    forward(operation).pipe(
      map((result) => {
        try {
          return { ...result, data: coerceResult(result.data, operation, schema) };
        } catch (mismatch) {
          if (result.errors?.length) return { ...result, data: null };
          throw mismatch;
        }
      }),
    ),
  );
