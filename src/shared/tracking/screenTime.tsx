import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useRef } from 'react';
import { type ScreenViewFact, track } from '@/account/analytics';
import { useEventContext } from '@/database/eventContext';
import { onAppActiveChange } from '@/platform/shell/appState';

/** Calls `onDuration` after each period in which the calling screen was visible, with its length. */
export function useScreenDuration(onDuration: (milliseconds: number) => void): void {
  const latest = useRef(onDuration);
  latest.current = onDuration;

  useFocusEffect(
    useCallback(() => {
      let start: number | undefined = Date.now();
      const end = () => {
        if (start !== undefined) latest.current(Date.now() - start);
        start = undefined;
      };
      const stopListening = onAppActiveChange((isActive) => {
        if (isActive) start = Date.now();
        else end();
      });
      return () => {
        stopListening();
        end();
      };
    }, []),
  );
}

/** Tracks the fact, with its `duration`, whenever the user leaves the calling screen or the app. */
export function useScreenViewTracking(fact: ScreenViewFact): void {
  const { eventId } = useEventContext();
  useScreenDuration((duration) => track({ ...fact, duration }, eventId));
}

export function TrackView({ fact, children }: { fact: ScreenViewFact; children?: ReactNode }) {
  useScreenViewTracking(fact);
  return children;
}
