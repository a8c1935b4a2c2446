import { DocumentTransform } from '@apollo/client';
import { type DocumentNode, type FieldNode, Kind, visit } from 'graphql';

const ID_FIELD: FieldNode = { kind: Kind.FIELD, name: { kind: Kind.NAME, value: 'id' } };

const withId = (field: FieldNode): FieldNode | undefined => {
  const { directives, selectionSet } = field;
  const isLocal = directives?.some(({ name }) => name.value === 'client');
  const selectsId = selectionSet?.selections.some(
    (selection) => selection.kind === Kind.FIELD && selection.name.value === 'id',
  );
  if (!isLocal || !selectionSet || selectsId) return undefined;
  return { ...field, selectionSet: { ...selectionSet, selections: [...selectionSet.selections, ID_FIELD] } };
};

/**
 * Adds `id` to the selection of every local entity. Without the id, the cache would store a copy of the entity inside
 * the query's result. Cache monitors don't find that copy, and it replaces the entity in all other queries.
 *
 * Each client needs its own transform. A transform keeps its documents in memory, and each client passes new ones to
 * it, so a shared transform would keep the documents of all earlier clients.
 */
export const createAddIdTransform = () =>
  new DocumentTransform(
    (document: DocumentNode): DocumentNode => visit(document, { Field: { leave: withId } }),
  );
