import { ClosingCard, type ClosingCardProps } from '../connectionCards/closingCards';

interface Props extends Pick<ClosingCardProps, 'title' | 'subtitle' | 'buttonTitle' | 'icon' | 'loading'> {
  onViewAttendeeListPress: () => void;
  testID?: string;
}

export function NoMoreRecommendationsCard({
  onViewAttendeeListPress,
  testID = 'no-more-recommendations-card',
  ...content
}: Props) {
  return <ClosingCard {...content} width={260} onPress={onViewAttendeeListPress} testID={testID} />;
}
