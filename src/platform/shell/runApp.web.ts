import 'expo';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { loadBrowserFonts } from './browserFonts';

/**
 * Keeps the layout of covered screens, as on phones. React Navigation 7 hides them with `display: none`, so all rows of
 * their lists would measure 0, and the lists would render every row.
 */
function keepCoveredScreenLayout(): void {
  const style = document.createElement('style');
  style.textContent = `[aria-hidden='true'][style*='display: none'] {
    display: flex !important;
    content-visibility: hidden;
  }`;
  document.head.append(style);
}

/** Registers the root component and starts it, because browsers have no native app that would do so. */
export function runApp<Properties extends object>(name: string, root: ComponentType<Properties>): void {
  loadBrowserFonts();
  keepCoveredScreenLayout();
  AppRegistry.registerComponent(name, () => root);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
}
