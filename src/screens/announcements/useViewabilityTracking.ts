import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';

const SEEN_PERCENT = 95;

type Change = { viewableItems: { index: number | null }[] };

/**
 * Reports the rows that people can see, and answers the list's viewability settings. The list tells only of
 * positions that come into view, and a new row may take a position that is there already.
 */
export function useViewabilityTracking<Row>(rows: readonly Row[], onSeen: (rows: Row[]) => void) {
  const [whole, setWhole] = useState<Change>();
  // A row that is taller than the screen is never seen whole.
  const [filling, setFilling] = useState<Change>();
  const isFocused = useIsFocused();

  useEffect(() => {
    const positions = [whole, filling].flatMap((change) => change?.viewableItems ?? []);
    if (isFocused) onSeen(positions.flatMap(({ index }) => rows[index ?? -1] ?? []));
  }, [rows, whole, filling, isFocused, onSeen]);

  return useMemo(
    () => [
      { viewabilityConfig: { itemVisiblePercentThreshold: SEEN_PERCENT }, onViewableItemsChanged: setWhole },
      {
        viewabilityConfig: { viewAreaCoveragePercentThreshold: SEEN_PERCENT },
        onViewableItemsChanged: setFilling,
      },
    ],
    [],
  );
}
