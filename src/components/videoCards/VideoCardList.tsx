import { useRef, useState } from 'react';
import { FlatList, Pressable, StyleSheet, useWindowDimensions, View, type ViewToken } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { Icon } from '../icons/Icon';
import { PaginationDots } from '../photoCards/PaginationDots';
import { getVideoIconStyles } from '../photoCards/VideoPlayIcon';
import { resolveTestId } from '../testIds';
import { LargeVideoPhotoCard } from './LargeVideoPhotoCard';

export interface VideoRecord {
  title?: string;
  imageURL?: string;
  duration?: string;
}

export interface VideoCardListProps<Video extends VideoRecord> {
  items: readonly Video[];
  showPageIndicators?: boolean;
  showScrollIndicators?: boolean;
  itemPressed?: (item: Video, index: number) => void;
  /** Called when an arrow has moved the list: with -1 for the previous video, and 1 for the next one. */
  controlPressed?: (step: number) => void;
  placeholderName?: string;
  onViewableFocusChanged?: (indexes: number[]) => void;
  testID?: string;
}

/** A card counts as viewable when it covers at least half of the list. */
const HALF_CARDS = { viewAreaCoveragePercentThreshold: 50 };

const { containerColor, iconColor } = getVideoIconStyles();

const arrows = {
  previous: { step: -1, icon: 'back_large', label: 'Video-Previous-Accessibility' },
  next: { step: 1, icon: 'forward_large', label: 'Video-Next-Accessibility' },
} as const;

function Separator() {
  const { styles } = useStylesContext();
  return <View style={styles.lists.videoCardList.separator} />;
}

/**
 * A horizontal list that shows one video at a time, with arrows to the previous and the next one. Only the component
 * gallery shows this list.
 */
export function VideoCardList<Video extends VideoRecord>({
  items,
  showPageIndicators = false,
  showScrollIndicators = false,
  itemPressed,
  controlPressed,
  placeholderName,
  onViewableFocusChanged,
  testID = 'video-card-list',
}: VideoCardListProps<Video>) {
  const { translate } = useLocale();
  const { videoCardList } = useStylesContext().styles.lists;
  const { width } = useWindowDimensions();
  const cardInterval = width + videoCardList.separator.width;
  const list = useRef<FlatList<Video>>(null);
  const [viewedIndexes, setViewedIndexes] = useState([0]);

  // `FlatList` doesn't support changing `onViewableItemsChanged`, so the handler calls the latest callback through a
  // ref.
  const latestListener = useRef(onViewableFocusChanged);
  latestListener.current = onViewableFocusChanged;
  const [reportViewed] = useState(() => ({ viewableItems }: { viewableItems: ViewToken<Video>[] }) => {
    const indexes = viewableItems.flatMap(({ index }) => index ?? []);
    setViewedIndexes(indexes);
    latestListener.current?.(indexes);
  });

  const [firstViewed] = viewedIndexes;
  const lastViewed = viewedIndexes.at(-1);

  const renderArrow = (direction: keyof typeof arrows) => {
    const { step, icon, label } = arrows[direction];
    return (
      <Pressable
        {...resolveTestId({ testID }, `-${direction}`)}
        role="button"
        aria-label={translate(label)}
        onPress={() => {
          list.current?.scrollToIndex({ index: (firstViewed ?? 0) + step, animated: true });
          controlPressed?.(step);
        }}
        style={({ pressed }) => [styles.arrow, pressed && styles.pressed]}
      >
        <Icon name={icon} color={iconColor} />
      </Pressable>
    );
  };

  return (
    <View style={videoCardList.container}>
      <FlatList
        {...resolveTestId({ testID })}
        ref={list}
        horizontal
        data={items}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item, index }) => (
          <LargeVideoPhotoCard
            title={item.title}
            imageURL={item.imageURL}
            duration={item.duration}
            placeholderName={placeholderName}
            showPlayIcon
            showDuration
            onPress={() => itemPressed?.(item, index)}
            testID={`${testID}-item`}
          />
        )}
        ItemSeparatorComponent={Separator}
        getItemLayout={(_, index) => ({ length: width, offset: cardInterval * index, index })}
        decelerationRate={0}
        snapToInterval={cardInterval}
        // Makes the list snap to its cards in browsers, where `snapToInterval` has no effect.
        pagingEnabled
        scrollEnabled={items.length > 1}
        showsHorizontalScrollIndicator={showScrollIndicators}
        showsVerticalScrollIndicator={showScrollIndicators}
        viewabilityConfig={HALF_CARDS}
        onViewableItemsChanged={reportViewed}
      />
      {firstViewed !== undefined && firstViewed > 0 && (
        <View pointerEvents="box-none" style={videoCardList.leftControl}>
          {renderArrow('previous')}
        </View>
      )}
      {lastViewed !== undefined && lastViewed < items.length - 1 && (
        <View pointerEvents="box-none" style={videoCardList.rightControl}>
          {renderArrow('next')}
        </View>
      )}
      {showPageIndicators && (
        <View pointerEvents="none" style={videoCardList.indicators}>
          <PaginationDots
            count={items.length}
            activeIndexes={viewedIndexes}
            styles={videoCardList.paginationDots}
            testID={`${testID}-pagination-dots`}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  arrow: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: containerColor,
  },
  pressed: { opacity: 0.5 },
});
