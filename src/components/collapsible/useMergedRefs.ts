import { type Ref, type RefCallback, type RefObject, useCallback } from 'react';

/** Returns a ref callback that sets both the component's own ref and the ref from its caller. */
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
