import { AppState } from 'react-native';

/** Calls the listener whenever the app becomes active or inactive. Returns a function that removes the listener. */
export function onAppActiveChange(listener: (isActive: boolean) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(state === 'active'));
  return () => subscription.remove();
}
