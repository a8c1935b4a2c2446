import { AppState } from 'react-native';

/** Whether people are looking at the app: false in the background, and while the system covers it. */
export const isAppActive = (): boolean => AppState.currentState === 'active';

/** Calls back at each change; the answer ends it. */
export function onAppActiveChange(listener: (isActive: boolean) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(state === 'active'));
  return () => subscription.remove();
}
