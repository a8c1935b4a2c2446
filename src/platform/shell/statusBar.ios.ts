// Replaces React Native's `StatusBar`, which has no effect in apps built with Xcode 27: iOS asks the screen in front
// for the status bar's style. While a dialog covers that screen, iOS asks the outermost one, so all screens of all
// stacks get the same options.
import { useEffect, useId, useSyncExternalStore } from 'react';
import type { StatusBarProps } from 'react-native';
import type { StatusBarOptions } from './statusBar';

/** Props of the mounted `StatusBar` components, in the order of mounting. The last one applies. */
const bars = new Map<string, StatusBarProps>();
const listeners = new Set<() => void>();

let style: StatusBarOptions['statusBarStyle'];
let isHidden = false;

function update(): void {
  const last = [...bars.values()].at(-1);
  // Without a `StatusBar`, the style stays: some dialogs have none, and the header behind them is still visible.
  if (last) style = last.barStyle === 'light-content' ? 'light' : 'dark';
  isHidden = last?.hidden ?? false;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export function StatusBar({ barStyle, hidden }: StatusBarProps): null {
  const id = useId();
  useEffect(() => {
    bars.set(id, { barStyle, hidden });
    update();
  }, [id, barStyle, hidden]);
  useEffect(
    () => () => {
      bars.delete(id);
      update();
    },
    [id],
  );
  return null;
}

export const useStatusBarOptions = (): StatusBarOptions => ({
  statusBarStyle: useSyncExternalStore(subscribe, () => style),
  statusBarHidden: useSyncExternalStore(subscribe, () => isHidden),
});
