/*
 * Shows filters as lists: a menu with one row per group, and a page of checkboxes for a single
 * group. The menu keeps no state, and hands the pressed item and the clear and view actions to its
 * caller. The checkbox page holds its own selection and gives it away only through callbacks, when
 * the user views the results or returns to the menu. Both pages share their list settings and the
 * props in `ListProps`.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import { useStylesContext } from '@/theme';
import { TextButton } from '../buttons/TextButton';
import { useGoBack } from '../headers/useGoBack';
import { MenuList } from '../menus/MenuList';
import { MenuListParentItem } from '../menus/MenuListParentItem';
import { MenuListSelectItem } from '../menus/MenuListSelectItem';
import { useNavigation } from '../navigationHooks';
import { FilterListHeader, FilterPage, ViewResultsButton } from './FilterPage';
import { type FilterOption, useSelection } from './useSelection';

interface ListProps {
  onClose: () => void;
  viewResultsLabel: TextKey;
  /** Called near the end of the list. */
  getNextPage?: () => void;
  submitting?: boolean;
}

export interface FilterMenuItem extends FilterOption {
  /** The options that are selected in the group. */
  subMenuItems?: readonly string[];
}

/**
 * Reads `styles` only when a page renders, by which time the constant at the end of the module is
 * initialised. A plain object here would be built too early. In React Native lists, a threshold of
 * 0.1 is a tenth of the visible length, so the next page is requested shortly before the end.
 */
const listSettings = (getNextPage?: () => void) => ({
  style: styles.list,
  separatorStyle: styles.separator,
  onEndReachedThreshold: 0.1,
  // The wrapper drops the list's event argument and does nothing if there are no further pages.
  onEndReached: () => getNextPage?.(),
});

interface MultiFilterProps<Item> extends ListProps {
  menuItems: readonly Item[];
  /**
   * Receives the caller's own item, not the copy that is made for the row, so additional fields of
   * `Item` keep their types.
   */
  openFilter: (item: Item) => void;
  onViewResults: () => void;
  clearAllFilters: () => void;
}

/** A menu of all groups of filters. */
export function MultiFilterScreen<Item extends FilterMenuItem>({
  menuItems,
  openFilter,
  onClose,
  onViewResults,
  clearAllFilters,
  viewResultsLabel,
  getNextPage,
  submitting,
}: MultiFilterProps<Item>) {
  const look = useStylesContext().styles.screens.filters;
  const { translate } = useLocale();
  return (
    <FilterPage>
      <FilterListHeader title={translate('Filters-Labels-Filters')} onClose={onClose} testID="other-filter" />
      <View style={look.clearButtonContainer}>
        <TextButton
          label={translate('Filters-Modal-Clear')}
          onPress={clearAllFilters}
          style={styles.clearAll}
          testID="other-filter-clear"
        />
      </View>
      <MenuList
        {...listSettings(getNextPage)}
        data={menuItems}
        customRenderItem={(item) => (
          <MenuListParentItem item={{ ...item, onPress: () => openFilter(item) }} />
        )}
      />
      <ViewResultsButton
        label={translate(viewResultsLabel)}
        loading={submitting}
        onPress={onViewResults}
        testID="other-filter-view-results"
      />
    </FilterPage>
  );
}

interface CheckboxFilterProps extends ListProps {
  options: readonly FilterOption[];
  initialSelections: readonly FilterOption[];
  onViewResults: (selection: readonly FilterOption[]) => void;
  /**
   * Called with the selection when the user returns to the menu of all filters. Without it, there is no button for
   * that.
   */
  backToAllFilters?: (selection: readonly FilterOption[]) => void;
  /**
   * Used only if `pageHeaderTitle` is null or undefined.
   */
  pageHeader?: TextKey;
  /** A title that needs no translation. */
  pageHeaderTitle?: string;
  /** The number of options that are selected on other pages. Without it, users can select any number of options. */
  filterCount?: number;
}

/** Calls `onLeave` also when the user leaves by a gesture or by the phone's back button. */
function BackToMenuButton({ onLeave, testID }: { onLeave: () => void; testID: string }) {
  const { translate } = useLocale();
  const navigation = useNavigation();
  // The listener below is not renewed when the selection changes. The effect event makes it call
  // the `onLeave` of the latest render. If the listener held `onLeave` directly, it would pass on
  // the selection from the time when the page mounted.
  const leave = useEffectEvent(onLeave);
  const goBack = useGoBack();
  // `addListener` returns the function that unsubscribes, which the effect returns as its cleanup.
  // The button only goes back and does not call `onLeave` itself, as the selection would otherwise
  // be passed on twice.
  useEffect(() => navigation.addListener('beforeRemove', () => leave()), [navigation]);
  return (
    <TextButton
      iconName="back_medium"
      style={styles.back}
      label={translate('Filters-Modal-Back')}
      accessibilityLabel={translate('Filters-Modal-Back-Accessibility')}
      onPress={goBack}
      testID={testID}
    />
  );
}

/** The options of one group of filters. */
export function CheckboxFilterScreen({
  options,
  initialSelections,
  onViewResults,
  onClose,
  backToAllFilters,
  getNextPage,
  pageHeader,
  pageHeaderTitle,
  filterCount,
  viewResultsLabel,
  submitting,
}: CheckboxFilterProps) {
  const look = useStylesContext().styles.screens.filters.checkboxFilter;
  const { translate } = useLocale();
  // `initialSelections` counts only at the first render; later changes of the prop do not reach
  // the selection. Without `filterCount`, the hook assumes 0 and would still disable options at
  // 30, so the rows ask `isDisabled` only if a count was given. With a count of 28 and two options
  // selected, the unselected rows are disabled, while the selected ones can still be deselected.
  const { selection, isSelected, isDisabled, toggle, clear } = useSelection(
    initialSelections,
    ({ id }) => id,
    filterCount,
  );
  const title = pageHeaderTitle ?? (pageHeader ? translate(pageHeader) : '');
  // Includes the visible title, so the test IDs of a page with a translated header depend on the
  // language. The title "Tracks" gives `checkbox-filter-Tracks-clear` for the clear button.
  const testID = `checkbox-filter-${title}`;
  return (
    <FilterPage>
      <FilterListHeader title={title} onClose={onClose} testID={testID} />
      <View style={[look.actionButtonsContainer, !backToAllFilters && styles.atEnd]}>
        {backToAllFilters && (
          <BackToMenuButton
            onLeave={() => backToAllFilters(selection)}
            testID={`${testID}-back-to-all-filters`}
          />
        )}
        <TextButton
          label={translate('Filters-Modal-Clear')}
          accessibilityLabel={translate('Filters-Modal-Clear-Accessibility')}
          onPress={clear}
          testID={`${testID}-clear`}
        />
      </View>
      <MenuList
        {...listSettings(getNextPage)}
        data={options}
        customRenderItem={({ id, text }) => (
          <MenuListSelectItem
            testID={text}
            item={{
              id,
              text,
              selected: isSelected(id),
              disabled: filterCount !== undefined && isDisabled(id),
              accessibilityLabel: translate('Filters-Modal-Checkbox-Accessibility', { speakerName: text }),
              // A new object is fine here, because `toggle` compares ids and not references.
              onPress: () => toggle({ id, text }),
            }}
          />
        )}
      />
      <ViewResultsButton
        label={translate(viewResultsLabel)}
        accessibilityLabel={translate('Filters-Modal-Button-Accessibility')}
        loading={submitting}
        onPress={() => onViewResults(selection)}
        testID={`${testID}-view-results`}
      />
    </FilterPage>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  separator: { marginLeft: 0 },
  back: { marginLeft: 16 },
  // Aligns the button with the one on the pages of single groups.
  clearAll: { top: 12 },
  atEnd: { justifyContent: 'flex-end' },
});
