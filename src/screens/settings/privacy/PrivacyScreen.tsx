/*
 * Joins the attendee's visibility, the exhibitor consent and the privacy link on one page. The
 * user and the event's settings come from the local `config` query; `useVisibilitySetting` and
 * `useExhibitorConsent` make the changes and hand their results to `report`. That function chooses
 * between a snackbar on this page and an alert elsewhere, depending on whether the page is still
 * in front. Logged-out attendees get a login card in place of the settings.
 */
import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useZoziraWebview } from '@/account/analytics';
import { WhiteBackgroundThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { LoginCard } from '@/components/cards/LoginCard';
import { CollapsibleScrollView } from '@/components/collapsible/CollapsibleScrollView';
import { useFocusCheck } from '@/components/navigationHooks';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { Snackbar } from '@/components/snackbar/Snackbar';
import { ZoziraLogoSection } from '@/components/ZoziraLogo';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import { NavigationActions } from '@/navigation/navigationActions';
import { localGql } from '@/services/gql';
import { type Loadable, toLoadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { useIsOffline } from '@/services/network';
import { useShowAlert } from '@/shared/alerts/useShowAlert';
import { useCcpaLink } from '@/shared/links/useCcpaLink';
import { isCurrentUserVisible } from '@/shared/people/attendeeProfile';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { useLogError } from '@/shared/tracking/useLogError';
import { ThemeContext } from '@/theme';
import { PrivacyScreenPlaceholder } from './PrivacyScreenPlaceholder';
import { PrivacyScreenView } from './PrivacyScreenView';
import { useExhibitorConsent } from './useExhibitorConsent';
import { useVisibilitySetting, type VisibilityOutcome } from './useVisibilitySetting';

const GET_USER_CONFIG = localGql(`
  query getUserConfig($eventId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      id
      user @client {
        id attendeeId
        profile(locale: $locale) @client { id profileVisibility }
      }
      appConfig @client { id settings }
    }
  }
`);

/**
 * The visibility outcomes come from `useVisibilitySetting`; the consent adds its own failure, so
 * that one state can hold the last result of either setting.
 */
type Outcome = VisibilityOutcome | 'consentFailed';

/**
 * An outcome without an entry shows no snackbar. The keys are checked against `Outcome`, so a
 * misspelt one doesn't compile.
 */
const MESSAGES: { [Kind in Outcome]?: { title: TextKey; body?: TextKey } } = {
  shown: { title: 'PrivacyBanner-Toast-Success' },
  stillHidden: { title: 'PrivacyBanner-Toast-Error-Header', body: 'PrivacyBanner-Toast-Error-Body' },
  stillVisible: { title: 'Generic-ErrorAlert-Header', body: 'Generic-ErrorAlert-Body' },
  consentFailed: { title: 'PrivacyScreen-Exhibitor-Consent-Error' },
};

/** Alerts for attendees who have left the page. Without them, they would believe that their choice was saved. */
const MESSAGES_ELSEWHERE: { [Kind in Outcome]?: TextKey } = {
  stillHidden: 'PrivacyScreen-Attendee-Visibility-Error',
  stillVisible: 'PrivacyScreen-Attendee-Visibility-Error',
  consentFailed: 'PrivacyScreen-Exhibitor-Consent-Error',
};

const logger = new Logger('PrivacyScreen');

function Privacy() {
  const { environment, eventId } = useEventContext();
  const { translate, locale } = useLocale();
  const { colors } = useContext(ThemeContext).theme;
  const isOffline = useIsOffline();
  // Holds the outcome whose snackbar is on show, and is cleared when that is dismissed.
  const [outcome, setOutcome] = useState<Outcome>();
  const isInFront = useFocusCheck();
  const { showErrorAlert } = useShowAlert();

  // Checks the focus when the result arrives, not when the choice was made, since the attendee may
  // leave while the request runs. For example, `stillHidden` gives a snackbar on this page and an
  // alert elsewhere, while `shown` has no alert text and so passes silently once the page is left.
  function report(next: Outcome): void {
    const bodyText = MESSAGES_ELSEWHERE[next];
    if (isInFront()) setOutcome(next);
    else if (bodyText)
      showErrorAlert({ headerText: translate('PrivacyScreen-Title'), bodyText: translate(bodyText) });
  }

  const config = useQuery(GET_USER_CONFIG, {
    variables: { eventId, locale },
    // The cache may be outdated after a change whose response was lost.
    fetchPolicy: 'cache-and-network',
  });
  useLogError(logger, 'Error loading attendee detail', config.error);
  const { user, appConfig } = config.data?.event ?? {};
  // Decides which rows are drawn, which queries are refetched and which query the page waits for.
  const isLoggedIn = Boolean(user?.attendeeId);
  // Hooks can't be called conditionally, so this runs for logged-out attendees too, and the view
  // leaves out the row. Because of `=== true`, a default that is missing or not yet loaded counts
  // as false.
  const visibility = useVisibilitySetting(
    isCurrentUserVisible(
      user?.profile?.profileVisibility,
      appConfig?.settings?.defaultProfileVisibility === true,
    ),
    config.refetch,
    report,
  );
  const consent = useExhibitorConsent(isLoggedIn, !isOffline, () => report('consentFailed'));
  // The service's consent query is skipped for logged-out attendees, so theirs isn't refetched
  // either.
  const queries = isLoggedIn ? [config, consent.local, consent.remote] : [config];
  // The combined promise waits for all the queries and rejects as soon as one of them fails. One
  // query that is still loading is enough to report the whole page as loading.
  useRefetch(
    () => Promise.all(queries.map(({ refetch }) => refetch())),
    queries.some(({ loading }) => loading),
  );

  const { ccpaData, onClickPrivacy, isCcpaPending } = useCcpaLink();
  const openMakersPage = useZoziraWebview();
  // Undefined both without an outcome and for an outcome that has no entry, and the snackbar is
  // left out in both cases.
  const message = outcome && MESSAGES[outcome];
  // Waits for the link in the first row. If it appeared later, it would move the switch just as the user presses it.
  const state: Loadable<null> = isCcpaPending
    ? { is: 'loading' }
    : toLoadable<object, null>(isLoggedIn ? consent.remote : config, () => null);

  // The snackbar's `key` is the outcome, so when `shown` follows `stillHidden`, a new snackbar is
  // mounted and doesn't take over the old one's remaining time. Logged in, the page waits for the
  // consent from the service, since that decides whether the last row exists; logged out, it waits
  // for `config`.
  return (
    <>
      <LoadableScreen
        title={translate('PrivacyScreen-Title')}
        state={state}
        placeholder={<PrivacyScreenPlaceholder />}
      >
        {(_, bindings) => (
          <CollapsibleScrollView
            {...bindings}
            onRefresh={config.refetch}
            style={{ backgroundColor: isLoggedIn ? colors.base : colors.container }}
          >
            <PrivacyScreenView
              ccpaData={ccpaData}
              onClickCcpaLink={onClickPrivacy}
              isLoggedIn={isLoggedIn}
              isOnline={!isOffline}
              visibility={visibility.isVisible}
              onToggleVisibility={visibility.toggle}
              optInData={consent.question}
              selectedOptinOption={consent.choiceId}
              onClickOptInSettings={consent.choose}
            />
            {!isLoggedIn && (
              <LoginCard
                subtitle={translate('PrivacyScreen-Login-Body')}
                onLoginPressed={() => NavigationActions.openLogin(environment, eventId)}
              />
            )}
            <View style={styles.foot}>
              <ZoziraLogoSection onZoziraLogoPress={openMakersPage} />
            </View>
          </CollapsibleScrollView>
        )}
      </LoadableScreen>
      {message && (
        <Snackbar
          key={outcome}
          visible
          icon={outcome === 'shown' ? 'select_medium' : 'blocked_medium'}
          title={translate(message.title)}
          body={message.body && translate(message.body)}
          duration="short"
          onDismiss={() => setOutcome(undefined)}
        />
      )}
      <OfflineSnackbar visible={isOffline} style={styles.onTop} />
    </>
  );
}

/** Lets attendees choose what other attendees and exhibitors can see of them. */
export const PrivacyScreen = () => (
  <WhiteBackgroundThemeProvider>
    <Privacy />
  </WhiteBackgroundThemeProvider>
);

/**
 * The automatic margin takes up the free height and so pushes the logo to the bottom of a short
 * page. `onTop` keeps the offline notice above a message that is shown at the same time.
 */
const styles = StyleSheet.create({
  foot: { marginTop: 'auto', paddingVertical: 16 },
  onTop: { zIndex: 1000 },
});
