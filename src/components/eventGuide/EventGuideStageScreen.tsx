import { useCallback, useContext, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { ThemeContext } from '@/theme';
import { type ChipRecord, ChipsList } from '../chips/ChipsList';
import { CollapsibleScrollView } from '../collapsible/CollapsibleScrollView';
import { useScrollToTopRef } from '../navigationHooks';
import { SLIDE_DIRECTION, SlideAnimation } from '../SlideAnimation';
import { AnimatedScreen } from '../screen/AnimatedScreen';
import { cardColumn } from '../tabletLayout';
import { GuideSections, type GuideSectionsProps } from './GuideSections';
import type { FeaturedSession } from './schedule/FeaturedSessionListItem';
import { NotificationsSection, type PushNotifications } from './sections/promptSections';
import { guideTestIds } from './testIds';
import { type GuideHeaderProps, useGuideHeader } from './useGuideHeader';

interface Props<Session extends FeaturedSession> extends Omit<GuideSectionsProps<Session>, 'curTime'> {
  header: GuideHeaderProps;
  chips: readonly ChipRecord[];
  onChipPressed: (chip: ChipRecord) => void;
  pushNotifications?: PushNotifications;
  onRefresh: () => Promise<unknown>;
  /** Called when the countdown has ended. */
  onEventStart: () => void;
}

const SLIDE_DURATION_MS = 300;

/** Together with the margin of a chip, aligns the first chip with the cards below. */
const CHIP_ROW = { contentStyle: { paddingHorizontal: 12 } };

/** The guide as it looks before, during or after the event. */
export function EventGuideStageScreen<Session extends FeaturedSession>({
  header,
  chips,
  onChipPressed,
  pushNotifications,
  onRefresh,
  onEventStart,
  ...sections
}: Props<Session>) {
  const backgroundColor = useContext(ThemeContext).theme.colors.base;
  const scrollView = useScrollToTopRef<ScrollView>();
  const [bannerHeight, setBannerHeight] = useState(0);
  const onCountdownChange = useCallback(
    (_isCounting: boolean, isOver: boolean) => {
      if (isOver) onEventStart();
    },
    [onEventStart],
  );
  const guideHeader = useGuideHeader(header, onCountdownChange);

  return (
    // The list keeps the space for the header with which it was mounted. The `key` mounts a new list for each stage,
    // because their headers differ in height.
    <AnimatedScreen key={header.eventStage} {...guideHeader}>
      {(bindings) => (
        <CollapsibleScrollView
          {...bindings}
          ref={scrollView}
          onRefresh={onRefresh}
          style={{ backgroundColor }}
          testID={guideTestIds.SCREEN}
        >
          <View style={chips.length === 0 && styles.noChips}>
            <ChipsList chips={chips} onPress={onChipPressed} styleOverrides={CHIP_ROW} />
          </View>
          <View style={styles.column}>
            {pushNotifications?.isVisible && (
              <NotificationsSection {...pushNotifications} setBannerHeight={setBannerHeight} />
            )}
            <SlideAnimation
              isAnimationStarted={Boolean(pushNotifications?.slideReady)}
              animatedValue={bannerHeight}
              duration={SLIDE_DURATION_MS}
              direction={SLIDE_DIRECTION.UP}
            >
              <GuideSections {...sections} curTime={header.curTime} />
            </SlideAnimation>
          </View>
        </CollapsibleScrollView>
      )}
    </AnimatedScreen>
  );
}

const styles = StyleSheet.create({
  noChips: { height: 16 },
  // Horizontal lists would otherwise be visible beside the column, where they take no touches.
  column: { ...cardColumn, overflow: 'hidden' },
});
