/*
 * Lays out a session's page from what its parent has already worked out: overview data, live
 * entries, player parts and the check-in window. The component keeps no state and reports presses
 * through the callbacks it is given. From the login, the check-in and the speaker setting it
 * decides which parts are locked and which single prompt stands by the menu. The player, the
 * check-in bar and the mute snackbar are siblings of the scroll view, so they don't scroll with
 * the page.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { LightSurfaceThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { DetailMenu } from '@/components/cards/DetailMenu';
import { LoginCard } from '@/components/cards/LoginCard';
import { CollapsibleScrollView } from '@/components/collapsible/CollapsibleScrollView';
import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { OfflineSnackbarSpacer } from '@/components/snackbar/OfflineSnackbar';
import { useLocale } from '@/localization/LocaleContext';
import type { LiveQAEntry } from '@/shared/liveQA/useLiveQAStatus';
import type { LivePollingEntry } from '@/shared/sessions/useLivePollingStatus';
import { SettingsContext, useStylesContext } from '@/theme';
import { SessionCheckInCard, SessionCheckInToast } from './checkIn/checkInPrompts';
import type { CheckInWindow } from './checkIn/checkInWindow';
import { listMenuItems } from './page/menuItems';
import { type Overview, SessionDetailOverview } from './page/SessionDetailOverview';
import { SessionDetailSpeakers } from './page/SessionDetailSpeakers';
import { SessionSponsorsSection } from './page/SessionSponsorsSection';
import type { SurveyEntry } from './survey/surveyStatus';
import { sessionTestIds } from './testIds';
import type { PlayerArea } from './video/usePlayerArea';

interface Props extends HeaderBindings {
  overview: Overview;
  playerArea: PlayerArea;
  isLoggedIn: boolean;
  liveQA?: LiveQAEntry;
  livePolling?: LivePollingEntry;
  surveyStatus?: SurveyEntry;
  /** If undefined, the check-in bar isn't shown. */
  checkInWindow?: CheckInWindow;
  /**
   * Not picked out by name in the component, so it reaches the scroll view through `...scrolling`,
   * together with the header bindings.
   */
  onRefresh: () => Promise<unknown>;
  onPressSpeaker: (speakerId: string) => void;
  onPressSponsor: (exhibitorId: string) => void;
  onPressAttachments: () => void;
  onPressLogin: () => void;
  onCheckInPressAction: () => void;
}

export function SessionDetailView({
  overview,
  playerArea,
  isLoggedIn,
  liveQA,
  livePolling,
  surveyStatus,
  checkInWindow,
  onPressSpeaker,
  onPressSponsor,
  onPressAttachments,
  onPressLogin,
  onCheckInPressAction,
  ...scrolling
}: Props) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.detailScreens.sessionDetail;
  // Without settings, the speakers count as unlocked.
  const { isSpeakerLoginRequired = false } = useContext(SettingsContext).settings ?? {};
  const { session, enrolled } = overview;

  // Doesn't look at `checkInWindow`, so the menu stays locked for an attendee who hasn't checked
  // in even when no bar is shown.
  const needsCheckIn = Boolean(session.sessionCheckIn?.checkInRequired) && !session.participant;
  // An empty list hides the whole menu, and `menuPrompt` with it.
  const menuItems = listMenuItems(
    {
      liveQA,
      livePolling,
      surveyStatus,
      attachmentCount: session.attachmentCount,
      enrolled,
      onPressAttachments,
    },
    translate,
  );
  // If the speakers are locked, their section already asks the user to log in.
  const menuPrompt = isLoggedIn
    ? needsCheckIn && <SessionCheckInCard />
    : !isSpeakerLoginRequired && <LoginCard onLoginPressed={onPressLogin} />;
  // Stays undefined when there is no survey or it is disabled. The wrapper passes a fixed string,
  // which keeps a press event from reaching the survey's `onPress`.
  const onTakeSurvey =
    surveyStatus && !surveyStatus.isDisabled ? () => surveyStatus.onPress('takeSurveyButton') : undefined;

  // `headerHeight` has to follow the spread, or the value in `scrolling` would win. It is 0 while
  // the player is shown, and the check-in bar is then told that no tabs lie below it.
  return (
    <LightSurfaceThemeProvider>
      {playerArea.player}
      <CollapsibleScrollView
        {...scrolling}
        headerHeight={playerArea.isPlayerShown ? 0 : scrolling.headerHeight}
        style={styles.screen}
        testID={sessionTestIds.SCROLL_VIEW}
      >
        {playerArea.watchButton}
        <SessionDetailOverview {...overview} onTakeSurvey={onTakeSurvey} />
        {session.speakers.length > 0 && (
          <SessionDetailSpeakers
            speakers={session.speakers}
            isLocked={isSpeakerLoginRequired && !isLoggedIn}
            onPress={onPressSpeaker}
            onPressLogin={onPressLogin}
          />
        )}
        {session.sponsors.length > 0 && (
          <SessionSponsorsSection sponsors={session.sponsors} onPress={onPressSponsor} />
        )}
        {menuItems.length > 0 && (
          <DetailMenu items={menuItems} isLocked={!isLoggedIn || needsCheckIn} prompt={menuPrompt} />
        )}
        <View style={checkInWindow ? layout.roomForCheckIn : layout.end} />
        {!checkInWindow && <OfflineSnackbarSpacer />}
      </CollapsibleScrollView>
      {checkInWindow && (
        <SessionCheckInToast
          {...checkInWindow}
          hasTabsBelow={!playerArea.isPlayerShown}
          onCheckInPressAction={onCheckInPressAction}
        />
      )}
      {playerArea.muteSnackbar}
    </LightSurfaceThemeProvider>
  );
}

/**
 * The check-in bar is outside the scroll view, so the content ends with 200 of empty space instead
 * of 24 while there is a bar.
 */
const layout = StyleSheet.create({
  end: { height: 24 },
  roomForCheckIn: { height: 200 },
});
