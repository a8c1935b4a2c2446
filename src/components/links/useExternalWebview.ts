import { openBrowserAsync } from 'expo-web-browser';
import { useContext } from 'react';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { isWebUrl } from '@/services/urls/webUrls';
import { ThemeContext } from '@/theme';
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
    await openBrowserAsync(fullUrl, { toolbarColor: theme.colors.primary, enableBarCollapsing: true });
  };
}
