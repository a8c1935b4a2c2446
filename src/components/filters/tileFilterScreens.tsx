/*
 * Shows filters for days and for times of day as pages of large tiles. Each screen turns its
 * choices into tiles with an id and a label, and leaves the rest to a common page. That page keeps
 * the selected ids in its own state, marks and disables the tiles accordingly, and passes the ids
 * to `onViewSessions` when the user presses the button at the bottom. Closing the page passes on
 * nothing.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { ContainedButton } from '../buttons/ContainedButton';
import { centeredColumn } from '../tabletLayout';
import { injectTestId } from '../testIds';
import { type Tile, TileList } from '../tiles/TileList';
import { CloseFiltersButton, FilterPage } from './FilterPage';
import { useSelection } from './useSelection';

/**
 * The ids are what `onViewSessions` reports, and the order is the order of the tiles. `as const`
 * keeps the keys and icons as literal types instead of plain strings.
 */
export const TIMES_OF_DAY = [
  { id: 'morning', key: 'Schedule-Filters-Times-Morning', icon: 'morning_large' },
  { id: 'afternoon', key: 'Schedule-Filters-Times-Afternoon', icon: 'afternoon_large' },
  { id: 'evening', key: 'Schedule-Filters-Times-Evening', icon: 'evening_large' },
] as const;

export interface TileFilterProps {
  /**
   * The number of values that are selected on other pages. If it is missing, it counts as 0, and
   * the limit of 30 still applies to this page.
   */
  filterCount?: number;
  submitting?: boolean;
  onViewSessions: (selection: readonly string[]) => void;
  onClose: () => void;
}

interface PageProps extends TileFilterProps {
  title: string;
  hint: string;
  tiles: readonly Tile[];
  /**
   * Ids of tiles. They are read only when the page mounts.
   */
  initialSelection: readonly string[];
  testID: string;
}

function TilePage({
  title,
  hint,
  tiles,
  initialSelection,
  filterCount,
  submitting,
  onViewSessions,
  onClose,
  testID,
}: PageProps) {
  const look = useStylesContext().styles.screens.filters;
  const { translate } = useLocale();
  // The values are the ids themselves, so `String` returns them unchanged. With a `filterCount` of
  // 29, one selected tile reaches the limit: the other tiles are disabled, but the selected one
  // can still be deselected.
  const { selection, isSelected, isDisabled, toggle } = useSelection(initialSelection, String, filterCount);
  return (
    <FilterPage>
      <View style={look.container}>
        <View style={look.close}>
          <CloseFiltersButton onClose={onClose} testID={testID} />
        </View>
        <ScrollView contentContainerStyle={styles.centered}>
          <Text {...injectTestId(`${testID}-header`)} role="heading" style={look.header}>
            {title}
          </Text>
          <TileList
            tiles={tiles.map((tile) => ({
              ...tile,
              hint,
              accessibilityRole: 'checkbox' as const,
              isSelected: isSelected(tile.id),
              disabled: isDisabled(tile.id),
            }))}
            onPress={({ id }) => toggle(id)}
          />
        </ScrollView>
        <View style={look.buttonContainer}>
          <ContainedButton
            label={translate('Schedule-Filters-Modal-Button')}
            loading={submitting}
            onPress={() => onViewSessions(selection)}
            style={centeredColumn}
            testID={`${testID}-view-results`}
          />
        </View>
      </View>
    </FilterPage>
  );
}

interface DateFilterProps extends TileFilterProps {
  dates: readonly string[];
  /**
   * May also contain `before` and `after`, the ids of the two additional tiles.
   */
  selectedDates: readonly string[];
  showBefore?: boolean;
  showAfter?: boolean;
}

export function DateFilterScreen({
  dates,
  selectedDates,
  showBefore,
  showAfter,
  ...others
}: DateFilterProps) {
  const { translate, formatDate } = useLocale();
  // The additional tiles enclose the dates: with both flags and two dates, there are four tiles,
  // from `before` to `after`. Their ids share one selection with the dates, so a caller must tell
  // them apart. The selection is in the order of the presses, not of the tiles.
  const tiles = [
    ...(showBefore ? [{ id: 'before', label: translate('Schedule-Filters-Modal-Before') }] : []),
    ...dates.map((date) => ({
      id: date,
      label: formatDate(date, { weekday: 'long' }),
      dateText: formatDate(date, { month: 'numeric', day: '2-digit' }),
    })),
    ...(showAfter ? [{ id: 'after', label: translate('Schedule-Filters-Modal-After') }] : []),
  ];
  // `others` comes first, so that the props below it take precedence.
  return (
    <TilePage
      {...others}
      title={translate('Schedule-Filters-Labels-Days')}
      hint={translate('Schedule-Filters-Modal-Date-Button-Accessibility')}
      tiles={tiles}
      initialSelection={selectedDates}
      testID="date-filter"
    />
  );
}

/**
 * The default creates a new array at every render, which does no harm, because the page uses its
 * initial selection only once.
 */
export function TimeFilterScreen({
  selectedTimes = [],
  ...others
}: TileFilterProps & { selectedTimes?: readonly string[] }) {
  const { translate } = useLocale();
  return (
    <TilePage
      {...others}
      title={translate('Schedule-Filters-Labels-Times')}
      hint={translate('Schedule-Filters-Modal-Time-Button-Accessibility')}
      tiles={TIMES_OF_DAY.map(({ id, key, icon }) => ({ id, icon, label: translate(key) }))}
      initialSelection={selectedTimes}
      testID="time-filter"
    />
  );
}

const styles = StyleSheet.create({ centered: { flexGrow: 1, justifyContent: 'center' } });
