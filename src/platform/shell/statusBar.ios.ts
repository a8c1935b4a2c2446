// An app built with Xcode 27 can't set the status bar, which is what React Native's own component does: iOS asks the
// screen in front. While a dialog covers that one, it asks the outermost, so all screens of all stacks answer alike.
import { useEffect, useId, useSyncExternalStore } from 'react';
import type { StatusBarProps } from 'react-native';
import type { StatusBarOptions } from './statusBar';

/** In the order in which they came. The last one counts. */
const bars = new Map<string, StatusBarProps>();
const listeners = new Set<() => void>();

let style: StatusBarOptions['statusBarStyle'];
let isHidden = false;

function update(): void {
  const last = [...bars.values()].at(-1);
  // Some dialogs bring none, and the header behind it is still to be seen.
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
