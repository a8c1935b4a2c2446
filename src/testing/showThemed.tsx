import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { defaultRuntimeConfig, RuntimeConfigProvider } from '@/theme';

/** Draws a component in a test as screens outside events would. */
export const showThemed = (element: ReactElement) =>
  render(element, {
    wrapper: ({ children }) => (
      <RuntimeConfigProvider config={defaultRuntimeConfig}>{children}</RuntimeConfigProvider>
    ),
  });
