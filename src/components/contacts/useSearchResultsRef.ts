import { type RefObject, useEffect } from 'react';
import type { SectionListHandle } from '../collapsible/CollapsibleSectionList';
import { useScrollToTopRef } from '../navigationHooks';

/** Returns a ref for a screen's main list, which shows the results of each search from their start. */
export function useSearchResultsRef(searchTerm: string): RefObject<SectionListHandle | null> {
  const list = useScrollToTopRef<SectionListHandle>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: scrolls only when the search changes
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [searchTerm]);
  return list;
}
