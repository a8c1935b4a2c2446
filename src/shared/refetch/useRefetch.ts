import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { onNetworkStateChange } from '@/platform/network/networkState';
import { onAppActiveChange } from '@/platform/shell/appState';
import { fetchLogged } from './fetchLogged';
import { useReplicationStop } from './useReplicationStop';

/** A connection that comes and goes refetches no more often. */
const RECONNECT_PAUSE = 15_000;

/**
 * Keeps a screen current: it refetches when replication has ended, or the next time that people look at it,
 * and when the internet is back.
 */
export function useRefetch(refetch: () => unknown, skip = false): void {
  const latest = useRef({ refetch, skip });
  latest.current = { refetch, skip };
  const isFocused = useRef(false);
  const isOutdated = useRef(false);

  const catchUp = useCallback(() => {
    if (!isOutdated.current || latest.current.skip) return;
    isOutdated.current = false;
    fetchLogged(latest.current.refetch);
  }, []);

  useReplicationStop(() => {
    if (skip) return;
    isOutdated.current = true;
    if (isFocused.current) catchUp();
  });

  useFocusEffect(
    useCallback(() => {
      catchUp();
      isFocused.current = true;
      return () => {
        isFocused.current = false;
      };
    }, [catchUp]),
  );

  useEffect(
    () =>
      onAppActiveChange((isActive) => {
        if (isActive && isFocused.current) catchUp();
      }),
    [catchUp],
  );

  useEffect(() => {
    let wasReachable: boolean | null | undefined;
    let lastRefetch = 0;
    return onNetworkStateChange(({ isInternetReachable }) => {
      const isBack = isInternetReachable === true && (wasReachable === false || wasReachable === null);
      wasReachable = isInternetReachable;
      const isDue = Date.now() - lastRefetch > RECONNECT_PAUSE;
      if (!isBack || !isDue || !isFocused.current || latest.current.skip) return;
      lastRefetch = Date.now();
      fetchLogged(latest.current.refetch);
    });
  }, []);
}
