import 'expo';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { offerFonts } from './browserFonts';

/** A browser has no shell that would start the root component. */
export function runApp<Properties extends object>(name: string, root: ComponentType<Properties>): void {
  offerFonts();
  AppRegistry.registerComponent(name, () => root);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
}
