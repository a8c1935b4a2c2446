import 'expo';
import type { ComponentType } from 'react';
import { AppRegistry, AppState } from 'react-native';
import { operatingSystem } from '../device/operatingSystem';
import { withBodyErrors } from '../network/withBodyErrors';
import { withConnectionErrors } from '../network/withConnectionErrors';

/**
 * Updates the time zone when the user returns to the app. Hermes keeps the old UTC offset until it asks the system
 * about a date that it hasn't looked up before, so this looks up a random date. Must be called before other `AppState`
 * listeners are added, so that they already get the new offset.
 */
function refreshTimezoneOnResume(): void {
  AppState.addEventListener('change', () => {
    new Date(Date.UTC(2030, 0, 1 + Math.random() * 2500)).getTimezoneOffset();
  });
}

/** Registers the root component under the name by which the native app starts it. */
export function runApp<Properties extends object>(name: string, root: ComponentType<Properties>): void {
  globalThis.fetch = withConnectionErrors(operatingSystem === 'ios' ? withBodyErrors(fetch) : fetch);
  refreshTimezoneOnResume();
  AppRegistry.registerComponent(name, () => root);
}
