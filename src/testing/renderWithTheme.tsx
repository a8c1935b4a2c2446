import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { defaultRuntimeConfig, RuntimeConfigProvider } from '@/theme';

const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };

/** Renders a component with the theme for screens outside of events. */
export const renderWithTheme = (element: ReactElement) =>
  render(element, {
    wrapper: ({ children }) => (
      <SafeAreaInsetsContext value={NO_INSETS}>
        <RuntimeConfigProvider config={defaultRuntimeConfig}>{children}</RuntimeConfigProvider>
      </SafeAreaInsetsContext>
    ),
  });
