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
 * Asks for the id of every local entity. Without it the cache keeps a copy inside the one query, where no
 * cache monitor finds it, and which displaces the entity in every other query.
 *
 * Each client needs its own: a transform holds on to its documents, and each client makes new ones.
 */
export const createIdSelection = () =>
  new DocumentTransform(
    (document: DocumentNode): DocumentNode => visit(document, { Field: { leave: withId } }),
  );
