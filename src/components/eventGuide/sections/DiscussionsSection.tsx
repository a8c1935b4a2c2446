/*
 * Renders one discussion as a card below a translated title and subtitle. The section passes the
 * discussion's fields on to DiscussionsFeaturedCard under that card's prop names and fills in the
 * gaps the card should not see, such as a missing title. Opening the discussion and viewing all of
 * them are separate callbacks, one for the card and one for the section title.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { AppTheme } from '@/theme';
import { type DiscussionCardProps, DiscussionsFeaturedCard } from '../../discussions/DiscussionsFeaturedCard';
import { MAX_COLUMN_WIDTH } from '../../tabletLayout';
import { injectTestId } from '../../testIds';
import { useThemedStyles } from '../../useThemedStyles';
import { GuideSectionTitle } from '../GuideSectionTitle';
import { guideLayout } from '../guideLayout';
import { guideTestIds } from '../testIds';

/**
 * The picked fields keep the card's own types, so a change there shows up here as a type error.
 * The others are declared again because they may be null or have other names than the card's
 * props.
 */
interface FeaturedDiscussion extends Pick<DiscussionCardProps, 'id' | 'description' | 'textStatus'> {
  title?: string | null;
  textStartDate?: string | null;
  textEndDate?: string | null;
  /**
   * Null and undefined count as not featured, and the card then gets no label at all.
   */
  isFeatured?: boolean | null;
  textParticipants?: DiscussionCardProps['participants'];
  textParticipantCount?: number | null;
}

export interface DiscussionsSectionProps {
  discussion: FeaturedDiscussion;
  onViewDiscussion?: DiscussionCardProps['onPress'];
  onViewAll?: () => void;
  showViewAllButton?: boolean;
  testID?: string;
}

/**
 * Spread order matters in the description: the card layout overrides the text style where both set
 * a property, and the colour and bottom margin override both.
 */
const sectionStyles = ({ colors, text }: AppTheme) => ({
  title: { maxWidth: MAX_COLUMN_WIDTH, marginBottom: 4 },
  description: { ...text.body2, ...guideLayout.card, color: colors.fontSoft, marginBottom: 12 },
});

/**
 * The memo compares props shallowly, so a new discussion object renders the section again even if
 * its fields are equal.
 */
export const DiscussionsSection = memo(function DiscussionsSection({
  discussion,
  onViewDiscussion,
  onViewAll,
  showViewAllButton,
  testID = guideTestIds.DISCUSSION,
}: DiscussionsSectionProps) {
  const { translate } = useLocale();
  const styles = useThemedStyles(sectionStyles);
  return (
    <View {...injectTestId(testID)}>
      <GuideSectionTitle
        title={translate('Discussions-Screen-Main-Title')}
        showViewAllButton={showViewAllButton}
        onViewAllPressed={onViewAll}
        style={styles.title}
        testID={`${testID}-title`}
      />
      <Text {...injectTestId(`${testID}-description`)} style={styles.description}>
        {translate('Discussions-Screen-Main-Subtitle')}
      </Text>
      <View style={guideLayout.card}>
        <DiscussionsFeaturedCard
          id={discussion.id}
          title={discussion.title ?? ''}
          description={discussion.description}
          textStatus={discussion.textStatus}
          startDate={discussion.textStartDate}
          endDate={discussion.textEndDate}
          participants={discussion.textParticipants}
          totalParticipantsCount={discussion.textParticipantCount}
          featuredLabel={discussion.isFeatured ? translate('Discussions-FeaturedTopic-Label') : undefined}
          onPress={onViewDiscussion}
          testID={`${testID}-featured`}
        />
      </View>
    </View>
  );
});
