import { openBrowserAsync } from 'expo-web-browser';
import { useContext } from 'react';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { isWebUrl } from '@/services/urls/webUrls';
import { ThemeContext } from '@/theme';
import { isAccidentalRepeatPress } from '../touches/repeatPress';
import { openLink, withScheme } from './openLink';

/**
 * Returns a function that opens a URL outside the app. On Android, web pages open in a browser tab in the event's
 * color. The promise rejects if the URL can't be opened.
 */
export function useExternalWebview(): (url: string) => Promise<void> {
  const { theme } = useContext(ThemeContext);
  return async (url) => {
    const fullUrl = withScheme(url);
    if (operatingSystem !== 'android' || !isWebUrl(fullUrl)) return openLink(fullUrl);
    // The browser may take a second to start, and each press until then would open another tab.
    if (isAccidentalRepeatPress()) return;
    await openBrowserAsync(fullUrl, {
      toolbarColor: theme.colors.primary,
      enableBarCollapsing: true,
      // Opens the tab in the app's own task. A separate task would survive when users return by the app's icon, and
      // then show its old page instead of the next one.
      createTask: false,
    });
  };
}
