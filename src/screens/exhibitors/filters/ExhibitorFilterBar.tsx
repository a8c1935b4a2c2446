import { View } from 'react-native';
import { LightSurfaceThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { type ChipRecord, ChipsList } from '@/components/chips/ChipsList';
import { HEADER_FILTER_BAR_HEIGHT } from '@/components/constants';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/localeContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useStylesContext } from '@/theme';
import { NO_FILTERS } from './filterRules';
import { useStoreFilters } from './useStoreFilters';

export function ExhibitorFilterBar({ filterCount }: { filterCount: number }) {
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const look = useStylesContext().styles.screens.filters;
  const store = useStoreFilters();
  const open = () => NavigationActions.openFiltersScreen('ExhibitorFilter', { eventId });

  const label = translate('Filters-Labels-Filters');
  const selected = filterCount > 0;
  const chip: ChipRecord = {
    id: 'exhibitorFilters',
    name: selected ? `${label} (${filterCount})` : label,
    icon: selected ? 'close_small' : 'expand_small',
    selected,
    iconAccessible: selected,
    iconAccessibilityLabel: selected ? translate('Filters-Clear-Accessibility') : undefined,
  };
  return (
    <LightSurfaceThemeProvider>
      <View style={[look.filterBarContainer, { height: HEADER_FILTER_BAR_HEIGHT }]}>
        <ChipsList
          chips={[chip]}
          onPress={open}
          onIconPress={selected ? () => store(NO_FILTERS) : open}
          styleOverrides={look.filterBar}
        />
      </View>
    </LightSurfaceThemeProvider>
  );
}

ExhibitorFilterBar.headerProps = { height: HEADER_FILTER_BAR_HEIGHT };
