/*
 * Puts a section title above a horizontal list of photo cards and adapts the section's props to
 * those of the list. What the component doesn't destructure, such as the items and
 * `placeholderName`, reaches the list unchanged. The press handlers and styles are renamed on the
 * way.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { PhotoCardContent } from '../photoCards/PhotoCard';
import { PhotoCardList, type PhotoCardListProps } from '../photoCards/PhotoCardList';
import { injectTestId } from '../testIds';
import { GuideSectionTitle } from './GuideSectionTitle';

/**
 * The props of the list that callers may set directly. A name added here needs no other change,
 * because the rest object passes it on.
 */
type PassedOn =
  | 'items'
  | 'showSquareImage'
  | 'onViewableFocusChanged'
  | 'viewabilityConfig'
  | 'trackVisibilityMetrics'
  | 'onDismiss';

interface Props<Card extends PhotoCardContent> extends Pick<PhotoCardListProps<Card>, PassedOn> {
  title: string;
  onItemPressed: (item: Card, index: number) => void;
  onTextContainerPress?: (item: Card, index: number) => void;
  showViewAllButton?: boolean;
  onViewAllPressed?: () => void;
  /** A key of `placeholderImages`. */
  placeholderName: string;
  styles?: {
    sectionContainer?: StyleProp<ViewStyle>;
    sectionTitle?: ViewStyle;
    photoCardList?: PhotoCardListProps<Card>['styles'];
  };
  testID?: string;
}

function PhotoCardListSectionView<Card extends PhotoCardContent>({
  title,
  onItemPressed,
  onTextContainerPress,
  showViewAllButton,
  onViewAllPressed,
  styles,
  testID = 'photo-card-list',
  ...list
}: Props<Card>) {
  // Has to stay above the early return: React needs the same hooks in each render, also when the
  // items run out.
  const { translate } = useLocale();
  if (list.items.length === 0) return null;
  // With one card there is nothing to page through, so the dots are off and `layout.alone` fills
  // their space. From two cards on, it is the reverse.
  const hasDots = list.items.length > 1;
  return (
    <View
      {...injectTestId(`${testID} ${title}`)}
      style={[styles?.sectionContainer, !hasDots && layout.alone]}
    >
      <GuideSectionTitle {...{ title, showViewAllButton, onViewAllPressed }} style={styles?.sectionTitle} />
      <PhotoCardList
        {...list}
        horizontal
        showPageIndicators={hasDots}
        groupControlHint={translate('PhotoCardList-Control-Hint', { listName: title })}
        itemPressed={onItemPressed}
        itemTextContainerPressed={onTextContainerPress}
        styles={styles?.photoCardList}
      />
    </View>
  );
}

/** A row of photo cards below its title. It renders nothing without cards. */
export const PhotoCardListSection = memo(PhotoCardListSectionView) as typeof PhotoCardListSectionView;

const layout = StyleSheet.create({
  // The space that page indicators otherwise add below the cards.
  alone: { marginBottom: 24 },
});
