import { useContext } from 'react';
import { View, type ViewProps } from 'react-native';
import { ThemeContext } from '@/theme';
import { LightSurfaceThemeProvider } from './BlockThemeProvider';

/** Fills its parent with the ground that is light in every theme, and gives its content colors that read on it. */
export function LightSurface({ style, ...others }: ViewProps) {
  const { background1 } = useContext(ThemeContext).theme.colors.platform;
  return (
    <LightSurfaceThemeProvider>
      <View {...others} style={[{ flex: 1, backgroundColor: background1 }, style]} />
    </LightSurfaceThemeProvider>
  );
}
