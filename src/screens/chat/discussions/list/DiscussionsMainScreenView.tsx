import { StyleSheet, Text, View } from 'react-native';
import { LightSurface } from '@/components/blocks/LightSurface';
import type { DiscussionCardProps } from '@/components/discussions/DiscussionsFeaturedCard';
import { AnimatedScreen, type HeaderBindings } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { centeredColumn } from '@/components/tabletLayout';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { useStylesContext } from '@/theme';
import { ChatErrorScreen } from '../chatEmptyStates';
import { DiscussionsListPlaceholder } from '../placeholders';
import { DiscussionsList, type ListedSection } from './DiscussionsList';

interface Props {
  headerProps: { title: string; headerLeftHidden?: boolean };
  discussions: ListedSection[] | 'loading' | 'failed';
  isOffline: boolean;
  onPress: DiscussionCardProps['onPress'];
  onRefresh: () => Promise<unknown>;
}

const TEST_ID = 'discussions-main-screen';

/** Height of the header's color that appears when the list is pulled down, in points. */
const PULLED = 120;

function DiscussionsHeader({ description, testID }: { description: string; testID: string }) {
  const styles = useStylesContext().styles.screens.discussions.header;
  return (
    <View {...injectTestId(testID)} style={[styles.container, centeredColumn]}>
      <Text {...injectTestId(`${testID}-description`)} maxFontSizeMultiplier={2} style={styles.description}>
        {description}
      </Text>
    </View>
  );
}

export function DiscussionsMainScreenView({ headerProps, discussions, isOffline, ...handlers }: Props) {
  const { translate } = useLocale();
  const { screens, lists } = useStylesContext().styles;
  const styles = screens.discussions.main;

  const offlineNotice = (
    <OfflineSnackbar visible={isOffline} style={styles.offline} testID={`${TEST_ID}-offline-snackbar`} />
  );

  const renderList = (sections: ListedSection[], bindings: HeaderBindings) => (
    <View {...injectTestId(TEST_ID)} style={styles.screenArea}>
      <View
        style={[styles.screenAreaHeader, sections.at(-1)?.isUpcoming && lists.discussions.upcomingBackground]}
      >
        <View style={[lists.discussions.featuredBackground, { height: bindings.headerHeight + PULLED }]} />
      </View>
      <DiscussionsList
        {...bindings}
        {...handlers}
        sections={sections}
        listHeaderComponent={
          <DiscussionsHeader
            description={translate('Discussions-Screen-Main-Subtitle')}
            testID={`${TEST_ID}-header`}
          />
        }
        ListEmptyComponent={
          <LightSurface style={[styles.emptyState, layout.empty]}>
            <EmptyStateFull
              illustrationKey="message_placeholder"
              title={translate('Discussions-Screen-Main-Empty-Title')}
              subtitle={translate('Discussions-Screen-Main-Empty-Subtitle')}
              testID={`${TEST_ID}-discussions-list-empty-state`}
            />
          </LightSurface>
        }
        testID={`${TEST_ID}-discussions-list`}
      />
      {offlineNotice}
    </View>
  );

  return (
    <AnimatedScreen {...headerProps}>
      {(bindings) =>
        Array.isArray(discussions) ? (
          renderList(discussions, bindings)
        ) : (
          <BelowHeader headerHeight={bindings.headerHeight}>
            {discussions === 'loading' ? (
              <DiscussionsListPlaceholder />
            ) : (
              <ChatErrorScreen
                onRetry={() => tryFetch(handlers.onRefresh)}
                testID={`${TEST_ID}-chat-error`}
              />
            )}
            {offlineNotice}
          </BelowHeader>
        )
      }
    </AnimatedScreen>
  );
}

const layout = StyleSheet.create({ empty: { minHeight: 400 } });
