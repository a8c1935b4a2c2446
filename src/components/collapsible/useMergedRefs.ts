import { type Ref, type RefCallback, type RefObject, useCallback } from 'react';

/** For a component that needs an element itself and hands it to its caller too. */
export function useMergedRefs<Element>(
  own: RefObject<Element | null>,
  given?: Ref<Element>,
): RefCallback<Element> {
  return useCallback(
    (element) => {
      own.current = element;
      if (typeof given === 'function') given(element);
      else if (given) given.current = element;
    },
    [own, given],
  );
}
