import { useState } from 'react';

/** The maximum number of values that can be selected in one set of filters. */
const MAX_FILTERS = 30;

export interface FilterOption {
  id: string;
  text: string;
}

/**
 * Returns the selection on one page, in the order in which the user has made it. `filterCount` is the number of
 * values that are selected on other pages.
 */
export function useSelection<Value>(
  initial: readonly Value[],
  idOf: (value: Value) => string,
  filterCount = 0,
) {
  const [selection, setSelection] = useState(initial);
  const isSelected = (id: string) => selection.some((value) => idOf(value) === id);
  return {
    selection,
    isSelected,
    isDisabled: (id: string) => filterCount + selection.length >= MAX_FILTERS && !isSelected(id),
    toggle: (value: Value) =>
      setSelection((chosen) => {
        const others = chosen.filter((other) => idOf(other) !== idOf(value));
        return others.length < chosen.length ? others : [...chosen, value];
      }),
    clear: () => setSelection([]),
  };
}
