/*
 * Renders cards in a horizontal `FlatList` and passes presses and dismissals on to the caller with
 * the card's index. The caller owns `items`: a dismissed card stays until the caller passes a list
 * without it. Viewability reports go through one handler that tells the caller and keeps the
 * viewed indexes, which drive the pagination dots. Together with the index of the last dismissal,
 * they also decide whether the list scrolls to its new end.
 */
import { useEffect, useRef, useState } from 'react';
import {
  FlatList,
  type StyleProp,
  StyleSheet,
  View,
  type ViewabilityConfig,
  type ViewStyle,
  type ViewToken,
} from 'react-native';
import { scaleWithFontSize } from '../device/scaleWithFontSize';
import { WEB_HORIZONTAL_SCROLL } from '../device/webHorizontalScroll';
import { resolveTestId } from '../testIds';
import { PaginationDots } from './PaginationDots';
import { PhotoCard, type PhotoCardContent, type PhotoCardProps } from './PhotoCard';

export interface PhotoCardListProps<Card extends PhotoCardContent> {
  items: readonly Card[];
  /** Whether the cards have the horizontal layout. The list itself always scrolls horizontally. */
  horizontal?: boolean;
  isMiniature?: boolean;
  showSquareImage?: boolean;
  showPageIndicators?: boolean;
  showScrollIndicators?: boolean;
  placeholderName?: string;
  itemPressed?: (item: Card, index: number) => void;
  itemTextContainerPressed?: (item: Card, index: number) => void;
  /**
   * Gets the card with the index it had before the dismissal. Without this callback, the cards
   * have no dismiss button.
   */
  onDismiss?: (item: Card & { index: number }) => void;
  /** By default, a card counts as viewable when it is fully visible. */
  viewabilityConfig?: ViewabilityConfig;
  onViewableFocusChanged?: (indexes: number[]) => void;
  trackVisibilityMetrics?: (ids: string[]) => void;
  /** Accessibility hint that says to which group the cards belong. */
  groupControlHint?: string;
  customContentStyle?: StyleProp<ViewStyle>;
  styles?: {
    list?: ByLayout;
    /** Style of the container around each card. Replaces the default one. */
    item?: ByLayout & { photoCard?: PhotoCardProps['styles'] };
    content?: StyleProp<ViewStyle>;
    container?: StyleProp<ViewStyle>;
    indicators?: StyleProp<ViewStyle>;
  };
  testID?: string;
}

interface ByLayout {
  horizontal?: StyleProp<ViewStyle>;
  vertical?: StyleProp<ViewStyle>;
}

/**
 * A constant, so that the default is the same object in every render. A card wider than the list
 * also counts once it covers the whole visible area.
 */
const WHOLE_CARDS: ViewabilityConfig = { viewAreaCoveragePercentThreshold: 100 };

const Separator = () => <View style={styles.separator} />;

/** A horizontal list of photo cards. */
export function PhotoCardList<Card extends PhotoCardContent>({
  items,
  horizontal = false,
  isMiniature = false,
  showSquareImage,
  showPageIndicators = false,
  showScrollIndicators = false,
  placeholderName = 'profile_image_placeholder',
  itemPressed,
  itemTextContainerPressed,
  onDismiss,
  viewabilityConfig = WHOLE_CARDS,
  onViewableFocusChanged,
  trackVisibilityMetrics,
  groupControlHint,
  customContentStyle,
  styles: overrides,
  testID = 'photo-card-list',
}: PhotoCardListProps<Card>) {
  const layout = horizontal ? 'horizontal' : 'vertical';
  const table = isMiniature ? miniatureSlots : fullSlots;
  const list = useRef<FlatList<Card>>(null);
  // The first dot is highlighted until the first viewability report arrives.
  const [viewedIndexes, setViewedIndexes] = useState([0]);
  // A ref, since recording the index needs no render. The effect below reads it once the caller
  // has passed new `items`.
  const dismissedIndex = useRef<number>(null);

  // `FlatList` doesn't support changing `onViewableItemsChanged`, so the handler calls the latest callbacks through a
  // ref.
  const latest = useRef({ onViewableFocusChanged, trackVisibilityMetrics });
  latest.current = { onViewableFocusChanged, trackVisibilityMetrics };
  const [reportViewed] = useState(() => ({ viewableItems }: { viewableItems: ViewToken<Card>[] }) => {
    // Leaves out items without an index. `??` keeps the index 0.
    const indexes = viewableItems.flatMap(({ index }) => index ?? []);
    latest.current.trackVisibilityMetrics?.(viewableItems.map(({ item }) => item.id));
    setViewedIndexes(indexes);
    latest.current.onViewableFocusChanged?.(indexes);
  });

  // After its last card is dismissed, the list would stay scrolled past its end.
  useEffect(() => {
    const index = dismissedIndex.current;
    // With four cards, dismissing index 3 leaves three, and 3 equals the new length. Dismissing
    // index 2 doesn't match. For the only card, index 0 equals the length 0, but an empty list has
    // nowhere to scroll.
    const wasLast = index !== null && index === items.length && index > 0;
    // If cards are in view but the dismissed position isn't among them, the list needn't scroll.
    // The effect also depends on `viewedIndexes`, so a later report is checked again.
    if (!wasLast || (viewedIndexes.length > 0 && !viewedIndexes.includes(index))) return;
    // Cleared first, so that later changes of `items` or `viewedIndexes` don't scroll again for
    // the same dismissal.
    dismissedIndex.current = null;
    list.current?.scrollToEnd({ animated: true });
  }, [items, viewedIndexes]);

  // `item` is spread first, so the list's own settings win over fields of the same name.
  // `onTextContainerPress` stays undefined without a callback, since `PhotoCard` would otherwise
  // catch presses on the texts instead of leaving them to `onPress`.
  const renderCard = ({ item, index }: { item: Card; index: number }) => (
    <View style={overrides?.item?.[layout] ?? table[layout]}>
      <PhotoCard
        {...item}
        horizontal={horizontal}
        isMiniature={isMiniature}
        showSquareImage={showSquareImage}
        placeholderName={placeholderName}
        groupControlHint={groupControlHint}
        styles={overrides?.item?.photoCard}
        testID={`${testID}-item`}
        onPress={() => itemPressed?.(item, index)}
        onTextContainerPress={itemTextContainerPressed && (() => itemTextContainerPressed(item, index))}
        onDismiss={
          onDismiss &&
          (() => {
            // Set before the callback, which may change `items` and so lead to the effect that
            // reads it.
            dismissedIndex.current = index;
            onDismiss({ ...item, index });
          })
        }
      />
    </View>
  );

  return (
    <>
      <View style={[{ height: table.height[layout] }, overrides?.list?.[layout]]}>
        <FlatList
          {...resolveTestId({ testID })}
          ref={list}
          horizontal
          scrollsToTop={false}
          data={items}
          renderItem={renderCard}
          keyExtractor={(item) => item.id}
          ItemSeparatorComponent={Separator}
          showsHorizontalScrollIndicator={showScrollIndicators}
          showsVerticalScrollIndicator={showScrollIndicators}
          viewabilityConfig={viewabilityConfig}
          onViewableItemsChanged={reportViewed}
          contentContainerStyle={[styles.content, customContentStyle, overrides?.content]}
          style={[
            styles.container,
            isMiniature && styles.miniContainer,
            overrides?.container,
            WEB_HORIZONTAL_SCROLL,
          ]}
        />
      </View>
      {showPageIndicators && (
        <View style={[styles.indicators, overrides?.indicators]}>
          <PaginationDots
            count={items.length}
            activeIndexes={viewedIndexes}
            testID={`${testID}-pagination-dots`}
          />
        </View>
      )}
    </>
  );
}

// The width grows with the font size, since a long name would otherwise break beside the picture.
const horizontalSlot = { width: scaleWithFontSize(248, 1.2), height: 128 };

const fullSlots = {
  height: { vertical: 168, horizontal: 128 },
  vertical: { width: 152, height: 168 },
  horizontal: horizontalSlot,
};

/**
 * A vertical slot takes 84 in width, 72 plus a margin of 6 on both sides, like the miniature
 * card's own width in `photoCardVariants`.
 */
const miniatureSlots = {
  height: { vertical: 150, horizontal: 128 },
  vertical: { width: 72, height: 100, margin: 6 },
  horizontal: horizontalSlot,
};

const styles = StyleSheet.create({
  container: { overflow: 'visible' },
  miniContainer: { minHeight: 150 },
  content: { paddingHorizontal: 16 },
  separator: { width: 16 },
  indicators: { marginVertical: 24, alignSelf: 'center' },
});
