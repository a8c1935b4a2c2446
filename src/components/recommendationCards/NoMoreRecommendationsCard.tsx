import { LastCarouselCard, type LastCarouselCardProps } from '../connectionCards/LastCarouselCard';

interface Props
  extends Pick<LastCarouselCardProps, 'title' | 'subtitle' | 'buttonTitle' | 'icon' | 'loading'> {
  onViewAttendeeListPress: () => void;
  testID?: string;
}

export function NoMoreRecommendationsCard({
  onViewAttendeeListPress,
  testID = 'no-more-recommendations-card',
  ...content
}: Props) {
  return <LastCarouselCard {...content} width={260} onPress={onViewAttendeeListPress} testID={testID} />;
}
