import 'expo';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { operatingSystem } from '../device/operatingSystem';
import { failingBrokenAnswers } from '../network/brokenAnswers';

/** Offers the root component to the native shell, which starts it by its name. */
export function runApp<Properties extends object>(name: string, root: ComponentType<Properties>): void {
  if (operatingSystem === 'ios') globalThis.fetch = failingBrokenAnswers(fetch);
  AppRegistry.registerComponent(name, () => root);
}
