import { useContext } from 'react';
import { View, type ViewProps } from 'react-native';
import { ThemeContext } from '@/theme';
import { LightSurfaceThemeProvider } from './BlockThemeProvider';

/** Fills its parent with a background that is light in every theme, and provides the theme for content on it. */
export function LightSurface({ style, ...others }: ViewProps) {
  const { background1 } = useContext(ThemeContext).theme.colors.platform;
  return (
    <LightSurfaceThemeProvider>
      <View {...others} style={[{ flex: 1, backgroundColor: background1 }, style]} />
    </LightSurfaceThemeProvider>
  );
}
