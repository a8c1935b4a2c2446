import { StyleSheet, Text, View } from 'react-native';
import type { DiscussionCardProps } from '@/components/discussions/DiscussionsFeaturedCard';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import { ListedDiscussionCard } from '@/shared/discussions/ListedDiscussionCard';
import type { AppTheme } from '@/theme';
import type { CommunityDiscussion } from '../useCommunityDiscussions';
import {
  AnimationViewWrapper,
  BlockBody,
  BlockButton,
  type BlockProps,
  BlockTitle,
  blockLayout,
  useBlockEntryAnimation,
} from './blockComponents';
import { toDiscussionSections } from './discussionSections';

export interface DiscussionOptions {
  discussions: readonly CommunityDiscussion[];
  openAllDiscussions: () => void;
  openDiscussionsDetails: DiscussionCardProps['onPress'];
}

const LIST = 'Discussions-Block-discussions-list';

const sectionTitle = ({ text, colors }: AppTheme) => ({ ...text.h5, color: colors.fontBase });

export function DiscussionsBlock({
  discussions,
  openAllDiscussions,
  openDiscussionsDetails,
  ...block
}: DiscussionOptions & BlockProps) {
  const { translate } = useLocale();
  const titleStyle = useThemedStyles(sectionTitle);
  const entryAnimation = useBlockEntryAnimation(block, 'upwards');
  const sections = toDiscussionSections(discussions);
  const isButtonFirst = sections[0]?.tag === 'upcoming';

  const button = (
    <BlockButton
      label={translate('Community-DiscussionsBlock-Button')}
      onPress={openAllDiscussions}
      testID="Discussions-Block-Button"
    />
  );

  const list = sections.map(({ tag, data }) => (
    <View key={tag} style={styles.section}>
      {tag === 'upcoming' && (
        <Text {...injectTestId(`${LIST}-section-${tag}-header`)} role="heading" style={titleStyle}>
          {translate('Discussions-Screen-Main-Section-Header-Upcoming')}
        </Text>
      )}
      {data.map((discussion) => (
        <ListedDiscussionCard
          key={discussion.id}
          discussion={discussion}
          onPress={openDiscussionsDetails}
          testID={`${LIST}-section-${tag}-item`}
        />
      ))}
    </View>
  ));

  return (
    <View style={blockLayout.block}>
      <BlockTitle testID="Discussions-Block-Header">
        {translate('Community-DiscussionsBlock-Header')}
      </BlockTitle>
      {isButtonFirst && button}
      {sections.length === 0 ? (
        <BlockBody testID="Discussions-Block-Body">
          {translate('Community-DiscussionsBlock-Subtitle')}
        </BlockBody>
      ) : (
        <AnimationViewWrapper style={entryAnimation}>
          <View {...injectTestId(LIST)}>{list}</View>
        </AnimationViewWrapper>
      )}
      {!isButtonFirst && button}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 24, marginTop: 24, marginHorizontal: 24 } });
