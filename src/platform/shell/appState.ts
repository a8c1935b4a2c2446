import { AppState } from 'react-native';

/** Tells whether people are looking at the app, at each change; the answer ends it. */
export function onAppActiveChange(listener: (isActive: boolean) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(state === 'active'));
  return () => subscription.remove();
}
