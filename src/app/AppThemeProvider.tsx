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

/** One for every place that mounts the provider: a configuration takes long to build. */
const appConfig = buildAppConfig();

/** The look of everything outside events: our own, in the colors of the build's brand. */
export function AppThemeProvider({ children }: { children: ReactNode }) {
  return (
    <RuntimeConfigProvider config={appConfig}>
      <SmartInvertProvider>{children}</SmartInvertProvider>
    </RuntimeConfigProvider>
  );
}
