import type { FieldNode, SelectionSetNode } from 'graphql';
import type { ResolverInfo } from './resolverContext';

type FragmentMap = ResolverInfo['fragmentMap'];

/** Returns the fields that are selected directly in a selection set, including those of its fragments. */
export const getFieldNodes = (selectionSet: SelectionSetNode, fragmentMap: FragmentMap): FieldNode[] =>
  selectionSet.selections.flatMap((selection) => {
    if (selection.kind === 'Field') return selection;
    const fragment = selection.kind === 'FragmentSpread' ? fragmentMap[selection.name.value] : selection;
    return fragment ? getFieldNodes(fragment.selectionSet, fragmentMap) : [];
  });

export function getSelectedFields({ field, fragmentMap }: ResolverInfo, fallback: string[] = []): string[] {
  if (!field.selectionSet) return fallback;
  return getFieldNodes(field.selectionSet, fragmentMap).map(({ name }) => name.value);
}
