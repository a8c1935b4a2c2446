import type { ChipRecord } from '@/components/chips/ChipsList';
import { HeaderChipBar } from '@/components/chips/HeaderChipBar';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { NO_FILTERS } from './exhibitorFilterValues';
import { useSaveExhibitorFilters } from './useSaveExhibitorFilters';

export function ExhibitorFilterBar({ filterCount, loading }: { filterCount: number; loading: boolean }) {
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const store = useSaveExhibitorFilters();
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
    <HeaderChipBar
      loading={loading}
      chips={[chip]}
      onPress={open}
      onIconPress={selected ? () => store(NO_FILTERS) : open}
    />
  );
}

ExhibitorFilterBar.headerProps = HeaderChipBar.headerProps;
