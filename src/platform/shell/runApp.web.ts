import 'expo';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { loadBrowserFonts } from './browserFonts';

/**
 * A covered screen keeps its layout, as on a phone. The stack would take it away, and a list whose rows all
 * measure nothing draws every one of them.
 */
function keepCoveredScreenLayout(): void {
  const style = document.createElement('style');
  style.textContent = `[aria-hidden='true'][style*='display: none'] {
    display: flex !important;
    content-visibility: hidden;
  }`;
  document.head.append(style);
}

/** A browser has no shell that would start the root component. */
export function runApp<Properties extends object>(name: string, root: ComponentType<Properties>): void {
  loadBrowserFonts();
  keepCoveredScreenLayout();
  AppRegistry.registerComponent(name, () => root);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
}
