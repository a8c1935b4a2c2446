import type { ReactNode } from 'react';
import { SmartInvertProvider } from '@/components/device/smartInvert';
import { buildConfig } from '@/services/settings/configuration';
import { getDefaultTheme, getRuntimeConfig, RuntimeConfigProvider } from '@/theme';

function buildAppConfig() {
  const { colors, text } = getDefaultTheme('clean');
  const primary = buildConfig.THEME_PRIMARY_COLOR || colors.primary;
  const secondary = buildConfig.THEME_SECONDARY_COLOR || colors.secondary;
  return getRuntimeConfig({ theme: { colors: { ...colors, primary, secondary }, text } });
}

/** Shared by all places that mount the provider, since building a configuration takes long. */
const appConfig = buildAppConfig();

/** Provides the theme of all screens outside of events: the app's own, in the colors of the build's brand. */
export function AppThemeProvider({ children }: { children: ReactNode }) {
  return (
    <RuntimeConfigProvider config={appConfig}>
      <SmartInvertProvider>{children}</SmartInvertProvider>
    </RuntimeConfigProvider>
  );
}
