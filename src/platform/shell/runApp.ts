import 'expo';
import type { ComponentType } from 'react';
import { AppRegistry, AppState } from 'react-native';
import { operatingSystem } from '../device/operatingSystem';
import { withBodyErrors } from '../network/withBodyErrors';

/**
 * The engine keeps the offset of the phone's clock until it asks the system about a date that it hasn't met, while
 * people travel. Called before anybody else listens, so that all of them get the new one.
 */
function refreshTimezoneOnResume(): void {
  AppState.addEventListener('change', () => {
    new Date(Date.UTC(2030, 0, 1 + Math.random() * 2500)).getTimezoneOffset();
  });
}

/** Offers the root component to the native shell, which starts it by its name. */
export function runApp<Properties extends object>(name: string, root: ComponentType<Properties>): void {
  if (operatingSystem === 'ios') globalThis.fetch = withBodyErrors(fetch);
  refreshTimezoneOnResume();
  AppRegistry.registerComponent(name, () => root);
}
