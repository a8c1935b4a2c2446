/*
 * Draws a round button and, in a modal, a panel with one tile for each filter. The panel's content
 * is rendered twice: once inside the modal, and once in an offscreen copy whose measured height
 * tells the slide animation how far to move. Opening makes the modal visible and then slides the
 * panel up; closing runs in reverse, so the modal disappears only after the slide has ended. Which
 * filters are selected is kept by the caller, and a press on a tile only reports its filter.
 */
import { useContext, useState } from 'react';
import { Animated, Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getSelectedAriaProps } from '@/components/buttons/getSelectedAriaProps';
import { IconButton } from '@/components/buttons/IconButton';
import { Icon } from '@/components/icons/Icon';
import { MARKER_TYPES_DATA } from '@/components/maps/markerTypes';
import { useCloseOnScreenBlur } from '@/components/overlays/useCloseOnScreenBlur';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext, useStylesContext } from '@/theme';
import { SHEET_POSITIONS, useBottomSheetSlide } from './animations';
import { OffscreenMeasurement } from './OffscreenMeasurement';
import type { MarkerFilter } from './useMarkerFilter';

interface Filters {
  /**
   * Becomes one tile each, in this order. A type may occur only once, since it is the tile's React
   * key.
   */
  markerFilters: readonly MarkerFilter[];
  /**
   * Gets the filter as it was before the press. The panel stays open, so several filters can be
   * changed in a row.
   */
  onSelectFilter: (filter: MarkerFilter) => void;
  /** If false, screen readers and the keyboard skip the buttons. */
  accessible: boolean;
  /**
   * A prefix for the IDs of the button, the panel and its tiles. The measured copy has its own
   * prefix, so that no ID occurs twice.
   */
  testID: string;
}

/** The floating filter button on the map, and the panel that it opens at the bottom. */
export function MarkerFiltersModal({
  closeMarkerModal,
  ...filters
}: Filters & { closeMarkerModal: () => void }) {
  const { markerFilters, accessible, testID } = filters;
  const { translate } = useLocale();
  const { modals, screens } = useStylesContext().styles;
  const { surface1 } = useContext(ThemeContext).theme.colors.platform;
  // Stays 0 until the offscreen copy has been laid out, and a panel opened before that would have
  // no height.
  const [contentHeight, setContentHeight] = useState(0);
  const [isShown, setIsShown] = useState(false);
  // With a content height of 300 and a bottom inset of 34, the panel's `bottom` goes from -334 to
  // -34 and its height from 0 to 300.
  const { slide, modalAnimatedStyle } = useBottomSheetSlide({ contentHeight });
  // The modal has to stay visible during the slide of 500 ms, so it is hidden in the callback.
  const close = () => slide(SHEET_POSITIONS.HIDDEN, () => setIsShown(false));
  // Hides the modal at once, without the slide that `close` waits for.
  useCloseOnScreenBlur(() => setIsShown(false));

  return (
    <>
      <IconButton
        iconName={markerFilters.some(({ isSelected }) => isSelected) ? 'filter_filled' : 'filter'}
        useOriginalColor
        accessibilityLabel={translate('FloorPlan-FilterIcon-Accessability-Label')}
        aria-hidden={!accessible}
        tabIndex={accessible ? 0 : -1}
        onPress={() => {
          // The slide starts from wherever the panel is. If it was still closing, that animation
          // is interrupted, so its callback doesn't hide the modal again.
          closeMarkerModal();
          setIsShown(true);
          slide(SHEET_POSITIONS.CONTENT);
        }}
        style={[
          screens.eventGuide.interactiveVenueMap.filterStyle,
          layout.button,
          { backgroundColor: surface1 },
        ]}
        testID={`${testID}-button`}
      />
      <Modal
        visible={isShown}
        transparent
        statusBarTranslucent
        animationType="fade"
        aria-label={translate('FloorPlan-Filter-Modal-Title')}
        onRequestClose={close}
      >
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={close}
          style={modals.markerFilterModal.overlay}
        />
        <Animated.View style={[modals.floorPlanModal.overlayPopUp, layout.panel, modalAnimatedStyle]}>
          <MarkerFiltersModalContent {...filters} accessible onClose={close} />
        </Animated.View>
      </Modal>
      <OffscreenMeasurement onSize={({ height }) => setContentHeight(height)} style={layout.wide}>
        <MarkerFiltersModalContent
          {...filters}
          accessible={false}
          testID="filter-modal-content-dynamic-height"
        />
      </OffscreenMeasurement>
    </>
  );
}

/**
 * Both copies must come out equally high, so nothing here that affects the layout may depend on
 * `accessible`, `onClose` or `testID`, in which they differ.
 */
function MarkerFiltersModalContent({
  markerFilters,
  onSelectFilter,
  onClose,
  accessible,
  testID,
}: Filters & { onClose?: () => void }) {
  const { translate } = useLocale();
  const { floorPlanModal, markerFilterModal: styles } = useStylesContext().styles.modals;
  const { onLight, disabled } = useContext(ThemeContext).theme.colors.platform;
  // Twice the inset: the panel is moved down by it, and the content must stay above it, too.
  const paddingBottom = 16 + 2 * useSafeAreaInsets().bottom;
  // The measured copy is hidden from screen readers by its wrapper, but that alone wouldn't take
  // its buttons out of the keyboard's tab order.
  const tabIndex = accessible ? 0 : -1;

  const renderTile = (filter: MarkerFilter) => {
    const { type, isSelected } = filter;
    // The label is a translation key. The type's own colour is used only while the filter is
    // selected.
    const { filterIconName, iconColor, filterLabel } = MARKER_TYPES_DATA[type];
    return (
      <Pressable
        key={type}
        role="button"
        aria-label={translate('FloorPlan-Filter-MarkerType-Accessability-Label', { markerType: type })}
        {...getSelectedAriaProps(isSelected)}
        tabIndex={tabIndex}
        onPress={() => onSelectFilter(filter)}
        style={[styles.filterOption, layout.tile]}
        {...injectTestId(`${testID}-${type.toLowerCase()}-button`)}
      >
        <Icon name={filterIconName} color={isSelected ? iconColor : disabled} style={styles.filterIcon} />
        <Text
          style={[floorPlanModal.contentDescription, layout.bare, styles.filterLabelText, { color: onLight }]}
        >
          {translate(filterLabel)}
        </Text>
      </Pressable>
    );
  };

  // The padding counts towards the measured height. With an inset of 34 it is 84: 34 end up below
  // the screen's edge, 34 cover the inset, and 16 remain as a gap.
  return (
    <View style={[styles.contentModal, { paddingBottom }]} {...injectTestId(`${testID}-modal`)}>
      <View style={styles.titleTextWrapper}>
        <Text style={[floorPlanModal.contentTitle, layout.bare]} {...injectTestId(`${testID}-modal-name`)}>
          {translate('FloorPlan-Filter-Modal-Title')}
        </Text>
        <IconButton
          iconName="close_medium"
          textColor={onLight}
          accessibilityLabel={translate('Filters-Close-Accessibility')}
          tabIndex={tabIndex}
          onPress={onClose}
          style={styles.closeIcon}
          testID={`${testID}-close`}
        />
      </View>
      <Text style={[floorPlanModal.contentDescription, styles.contentDescription]}>
        {translate('FloorPlan-Filter-Modal-Description')}
      </Text>
      <View style={styles.filterOptionsWrapper}>{markerFilters.map(renderTile)}</View>
    </View>
  );
}

/**
 * These styles come after the theme's in each array, so they win. `wide` gives the measured copy
 * the full width, since its text would otherwise wrap differently and change the height.
 */
const layout = StyleSheet.create({
  button: { width: 44, height: 44, minWidth: 44, borderRadius: 22 },
  panel: { justifyContent: 'flex-start' },
  wide: { width: '100%' },
  tile: { flexShrink: 1, borderRadius: 8 },
  bare: { paddingBottom: 0, flexShrink: 1 },
});
