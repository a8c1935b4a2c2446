import { openBrowserAsync } from 'expo-web-browser';
import { useContext } from 'react';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { isWebUrl } from '@/services/urls/webUrls';
import { ThemeContext } from '@/theme';
import { openLink, withScheme } from './openLink';

/**
 * The way to an outside page: the system's browser, on Android a tab of it in the event's color. The answer
 * fails when the page can't be opened.
 */
export function useExternalWebview(): (url: string) => Promise<void> {
  const { theme } = useContext(ThemeContext);
  return async (url) => {
    const fullUrl = withScheme(url);
    if (operatingSystem !== 'android' || !isWebUrl(fullUrl)) return openLink(fullUrl);
    await openBrowserAsync(fullUrl, { toolbarColor: theme.colors.primary, enableBarCollapsing: true });
  };
}
