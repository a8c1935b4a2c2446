import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { useStylesContext } from '@/theme';
import { LightSurfaceThemeProvider } from '../blocks/BlockThemeProvider';
import { HEADER_FILTER_BAR_HEIGHT } from '../constants';
import { QuickLinksPlaceholder } from '../placeholders/QuickLinksPlaceholder';
import { ChipsList } from './ChipsList';

interface Props extends Omit<ComponentProps<typeof ChipsList>, 'styleOverrides'> {
  /** Shows placeholders instead of the chips. */
  loading?: boolean;
}

/** The row of filter chips at the bottom of a list's header. */
export function HeaderChipBar({ loading, ...list }: Props) {
  const look = useStylesContext().styles.screens.filters;
  return (
    <LightSurfaceThemeProvider>
      <View style={[look.filterBarContainer, HeaderChipBar.headerProps]}>
        {loading ? (
          <QuickLinksPlaceholder numberOfChips={list.chips.length} styleOverrides={look.filterBar} />
        ) : (
          <ChipsList {...list} styleOverrides={look.filterBar} />
        )}
      </View>
    </LightSurfaceThemeProvider>
  );
}
HeaderChipBar.headerProps = { height: HEADER_FILTER_BAR_HEIGHT };
