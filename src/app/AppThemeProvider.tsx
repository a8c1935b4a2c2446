import { type ReactNode, useState } from 'react';
import { SmartInvertProvider } from '@/components/device/smartInvert';
import { buildConfig } from '@/services/configuration';
import { getDefaultTheme, getRuntimeConfig, RuntimeConfigProvider } from '@/theme';

function getAppConfig() {
  const { colors, text } = getDefaultTheme('clean');
  const primary = buildConfig.THEME_PRIMARY_COLOR || colors.primary;
  const secondary = buildConfig.THEME_SECONDARY_COLOR || colors.secondary;
  return getRuntimeConfig({ theme: { colors: { ...colors, primary, secondary }, text } });
}

/** The look of everything outside events: our own, in the colors of the build's brand. */
export function AppThemeProvider({ children }: { children: ReactNode }) {
  const [config] = useState(getAppConfig);
  return (
    <RuntimeConfigProvider config={config}>
      <SmartInvertProvider>{children}</SmartInvertProvider>
    </RuntimeConfigProvider>
  );
}
