import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';

const SEEN_PERCENT = 95;

type Change = { viewableItems: { index: number | null }[] };

/**
 * Reports the rows that the user can see, and returns the list's settings for that. The list reports only indexes that
 * become visible, so this hook also reports a new row at an index that is already visible.
 */
export function useViewabilityTracking<Row>(rows: readonly Row[], onSeen: (rows: Row[]) => void) {
  const [whole, setWhole] = useState<Change>();
  // Rows that fill the screen. A row that is taller than the screen is never completely visible.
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
