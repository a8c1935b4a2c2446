import { screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

const nativeScreen = 'RNSScreen' as unknown as ComponentType<Record<string, unknown>>;

/** What iOS would hear about the status bar from each screen in the app's stacks, of which it asks one. */
export const readStatusBars = (): string[] =>
  screen
    .UNSAFE_getAllByType(nativeScreen)
    .map(({ props }) => `${props.statusBarStyle}${props.statusBarHidden ? ', hidden' : ''}`);
