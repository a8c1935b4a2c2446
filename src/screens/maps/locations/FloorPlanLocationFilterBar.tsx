import { type ChipRecord, ChipsList } from '@/components/chips/ChipsList';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';

interface Props {
  /** The number of selected marker types. */
  count: number;
  onOpen: () => void;
  onClear: () => void;
}

export function FloorPlanLocationFilterBar({ count, onOpen, onClear }: Props) {
  const { translate } = useLocale();
  const { filterBar } = useStylesContext().styles.screens.filters;
  const name = translate('Filters-Labels-Filters');
  const chip: ChipRecord =
    count > 0
      ? {
          id: 'locationFilters',
          name: `${name}(${count})`,
          selected: true,
          icon: 'close_small',
          iconAccessibilityLabel: translate('Filters-Clear-Accessibility'),
        }
      : { id: 'locationFilters', name, icon: 'expand_small', iconAccessible: false };
  return (
    <ChipsList
      chips={[chip]}
      onPress={onOpen}
      onIconPress={count > 0 ? onClear : onOpen}
      styleOverrides={filterBar}
    />
  );
}
