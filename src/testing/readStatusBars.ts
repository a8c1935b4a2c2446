import { screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

const nativeScreen = 'RNSScreen' as unknown as ComponentType<Record<string, unknown>>;

/** Returns the status bar settings of each screen in the app's stacks. iOS applies those of one screen. */
export const readStatusBars = (): string[] =>
  screen
    .UNSAFE_getAllByType(nativeScreen)
    .map(({ props }) => `${props.statusBarStyle}${props.statusBarHidden ? ', hidden' : ''}`);
