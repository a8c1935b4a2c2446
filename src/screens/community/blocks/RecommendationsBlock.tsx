import { useCallback, useEffect, useRef, useState } from 'react';
import { LayoutAnimation, View, type ViewToken } from 'react-native';
import { slideInLayoutAnimation } from '@/components/constants';
import { NoMoreRecommendationsCard } from '@/components/recommendationCards/NoMoreRecommendationsCard';
import { RecommendationCard } from '@/components/recommendationCards/RecommendationCard';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
import type { RecommendationOptions } from '../recommendations/useRecommendationsBlock';
import {
  AnimationViewWrapper,
  BlockBody,
  type BlockProps,
  BlockTitle,
  blockLayout,
  CardCarousel,
  useBlockEntryAnimation,
} from './blockComponents';

interface Props extends RecommendationOptions, BlockProps {
  onViewAttendeeListPress: () => void;
  testID?: string;
}

/**
 * How long a tap on the next card is ignored after a dismissal, in milliseconds. That card moves under the user's
 * finger, and a double tap would dismiss it, too.
 */
const DOUBLE_PRESS_MS = 600;

export function RecommendationsBlock(props: Props) {
  const { recommendations, animationEnabled, trackRecommendation, testID = 'recommendations-block' } = props;
  const { translate } = useLocale();
  const entryAnimation = useBlockEntryAnimation(props, 'sideways');

  // The cards change one render later, because a layout animation has to be configured before the change.
  const [cards, setCards] = useState(recommendations);
  useEffect(() => {
    const hasOtherLength = recommendations.length !== cards.length;
    if (hasOtherLength && animationEnabled) LayoutAnimation.configureNext(slideInLayoutAnimation);
    setCards(recommendations);
  }, [recommendations, cards, animationEnabled]);

  const track = useRef(trackRecommendation);
  track.current = trackRecommendation;
  const reportFirstCard = useCallback(({ viewableItems: [first] }: { viewableItems: ViewToken[] }) => {
    if (first) track.current('viewed_carousal_recommendations', first.key);
  }, []);

  const dismissed = useRef({ attendeeId: '', at: 0 });
  function dismiss(attendeeId: string): void {
    const { attendeeId: formerId, at } = dismissed.current;
    if (formerId !== attendeeId && Date.now() - at < DOUBLE_PRESS_MS) return;
    dismissed.current = { attendeeId, at: Date.now() };
    props.onDismissRecommendation(attendeeId);
  }

  function openAttendee(attendeeId: string): void {
    trackRecommendation('clicked_carousal_recommendation', attendeeId);
    props.onViewAttendeePress(attendeeId);
  }

  const hasMore = props.totalRecommendations > recommendations.length;
  const lastCard = hasMore ? 'MoreCard' : 'NoMoreCard';
  return (
    <View {...injectTestId(testID)} style={blockLayout.block}>
      <BlockTitle isAiry testID={`${testID}-title`}>
        {translate('RecommendationsBlock-Title')}
      </BlockTitle>
      <BlockBody testID={`${testID}-subtitle`}>{translate('RecommendationsBlock-Subtitle')}</BlockBody>
      <AnimationViewWrapper style={entryAnimation}>
        <CardCarousel
          testID={`${testID}-list`}
          data={cards}
          keyExtractor={({ id }) => id}
          onViewableItemsChanged={reportFirstCard}
          renderItem={({ item }) => (
            <RecommendationCard
              item={item}
              onItemPress={openAttendee}
              onDismiss={dismiss}
              buttonActions={props.buttonActions}
              appointmentEnabled={props.appointmentEnabled}
              connectionsEnabled={props.connectionsEnabled}
              messageEnabled={props.messageEnabled}
            />
          )}
          ListFooterComponent={
            <NoMoreRecommendationsCard
              title={translate(`RecommendationsBlock-${lastCard}-Header`)}
              subtitle={translate(`RecommendationsBlock-${lastCard}-Body`)}
              buttonTitle={translate(`RecommendationsBlock-${lastCard}-Button`)}
              icon={hasMore ? 'more_recommendations' : 'checkmark_medium'}
              loading={props.updatingUserFilter}
              onViewAttendeeListPress={
                hasMore ? props.onViewAllRecommendationsPress : props.onViewAttendeeListPress
              }
            />
          }
        />
      </AnimationViewWrapper>
    </View>
  );
}
