import { useState } from 'react';

/** The most values that can be chosen in one set of filters. */
const MAX_FILTERS = 30;

export interface FilterOption {
  id: string;
  text: string;
}

/** What is chosen on one page, in the order of choosing. `filterCount` values are chosen on other pages. */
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
