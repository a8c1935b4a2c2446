/*
 * Shows the user's own pages as a menu, with a login card while logged out and a footer row for
 * leaving the event. `Screen` takes the event ID and login state, loads everything else through
 * `useMeData`, and passes the entries and counters to `MeScreenView`. A press comes back as the
 * pressed `MenuEntry`, whose ID picks the navigation action in `useOpenPage`.
 */
import { useCallback } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useZoziraWebview } from '@/account/analytics';
import { MoodThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { LoginCard } from '@/components/cards/LoginCard';
import { CollapsibleScrollView } from '@/components/collapsible/CollapsibleScrollView';
import { FooterMenu } from '@/components/menus/FooterMenu';
import { useScrollToTopRef } from '@/components/navigationHooks';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { ZoziraLogoSection } from '@/components/ZoziraLogo';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useExitEvent } from '@/shared/event/useExitEvent';
import { type AuthStatus, withAuthStatus } from '@/shared/gates/withAuthStatus';
import { MeScreenView } from './MeScreenView';
import type { MenuEntry, PageId } from './menu';
import { PrivacyPolicySection } from './PrivacyPolicySection';
import { meTestIds } from './testIds';
import { useMeData } from './useMeData';

/**
 * Returns a handler that opens the page of the pressed entry. It is memoized because
 * `MeScreenView` is wrapped in `memo`, which a new function on each render would defeat. The
 * default for the link only satisfies the type, as `useMeData` leaves the survey out of the menu
 * while there is no link.
 */
function useOpenPage(surveyUrl = '') {
  const { environment, eventId } = useEventContext();
  const surveyTitle = useLocale().translate('DetailScreen-NavigationAnchor-Surveys');
  return useCallback(
    ({ id }: MenuEntry) => {
      // The record is keyed by `PageId`, so a page added to the menu doesn't compile until it has
      // an action here. The calls are wrapped in functions so that only the pressed entry's one
      // runs.
      const open: Record<PageId, () => void> = {
        badge: () => NavigationActions.openDigitalBadge(eventId, true),
        announcements: () => NavigationActions.openAnnouncements(environment, eventId),
        travel: () => NavigationActions.openTravelDetails(),
        messages: () => NavigationActions.openMessages(),
        connections: () => NavigationActions.openConnections(eventId),
        survey: () => NavigationActions.openUrlInWebView(surveyUrl, surveyTitle),
        settings: () => NavigationActions.openSettings(),
      };
      open[id]();
    },
    [environment, eventId, surveyUrl, surveyTitle],
  );
}

function Screen({ eventId, isLoggedIn }: AuthStatus) {
  const { environment } = useEventContext();
  const { translate } = useLocale();
  const { user, privacyPolicy, surveyUrl, pages, counters, refetch } = useMeData({ eventId, isLoggedIn });
  const scrollView = useScrollToTopRef<ScrollView>();
  const openPage = useOpenPage(surveyUrl);
  const openMakersPage = useZoziraWebview();
  const { exitEvent } = useExitEvent();
  const attendeeId = user?.attendeeId;
  // Until the user has loaded, or if they have no attendee ID, a press does nothing.
  const openProfile = useCallback(() => {
    if (attendeeId) NavigationActions.openAttendeeDetail(eventId, attendeeId);
  }, [eventId, attendeeId]);

  // A logged-in user gets one list with every entry. While logged out, the entries are split
  // around the login card: if only the survey is protected, announcements and settings stand above
  // the card and the survey below it. The lower list has no press handler and gets just the
  // notification count, so a messages entry there has neither a badge number nor words about
  // unread messages.
  return (
    <MoodThemeProvider>
      <AnimatedScreen title={translate('Profile-Title')} headerLeftHidden>
        {(bindings) => (
          <>
            <View style={styles.page}>
              <CollapsibleScrollView {...bindings} ref={scrollView} onRefresh={refetch}>
                <MeScreenView
                  {...counters}
                  pages={isLoggedIn ? pages : pages.filter(({ isProtected }) => !isProtected)}
                  isLoggedIn={isLoggedIn}
                  profile={user?.profile}
                  onPagePress={openPage}
                  onViewAndEditProfile={openProfile}
                />
                {!isLoggedIn && (
                  <>
                    <LoginCard
                      subtitle={translate('Profile-AccountLockedCard-Body')}
                      onLoginPressed={() => NavigationActions.openLogin(environment, eventId)}
                    />
                    <MeScreenView
                      pages={pages.filter(({ isProtected }) => isProtected)}
                      isLoggedIn={false}
                      notificationCount={counters.notificationCount}
                    />
                  </>
                )}
                <View style={styles.foot}>
                  <PrivacyPolicySection
                    privacyPolicyData={privacyPolicy}
                    onClickPrivacy={NavigationActions.openUrlInWebView}
                  />
                  <ZoziraLogoSection onZoziraLogoPress={openMakersPage} />
                </View>
              </CollapsibleScrollView>
            </View>
            <FooterMenu
              rows={[
                {
                  text: translate('Profile-Menu-Settings-ExitEvent'),
                  onPress: exitEvent,
                  testID: meTestIds.EXIT_EVENT,
                },
              ]}
            />
          </>
        )}
      </AnimatedScreen>
    </MoodThemeProvider>
  );
}

/** Lists the attendee's personal pages in the event, and has the button for leaving it. */
export const MeScreen = withAuthStatus(Screen);

/**
 * The automatic top margin takes up any free height in the scroll content, which pushes the policy
 * links and the logo to the bottom under a short menu.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  foot: { marginTop: 'auto', marginBottom: 16 },
});
