import 'expo';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** Offers the root component to the native shell, which starts it by its name. */
export function runApp<Properties extends object>(name: string, root: ComponentType<Properties>): void {
  AppRegistry.registerComponent(name, () => root);
}
