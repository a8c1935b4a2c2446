import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { useStylesContext } from '@/theme';
import { LightSurfaceThemeProvider } from '../blocks/BlockThemeProvider';
import { HEADER_FILTER_BAR_HEIGHT } from '../constants';
import { ChipsList } from './ChipsList';

/** The filters of a list, at the foot of its header. */
export function HeaderChipBar(props: Omit<ComponentProps<typeof ChipsList>, 'styleOverrides'>) {
  const look = useStylesContext().styles.screens.filters;
  return (
    <LightSurfaceThemeProvider>
      <View style={[look.filterBarContainer, HeaderChipBar.headerProps]}>
        <ChipsList {...props} styleOverrides={look.filterBar} />
      </View>
    </LightSurfaceThemeProvider>
  );
}
HeaderChipBar.headerProps = { height: HEADER_FILTER_BAR_HEIGHT };
