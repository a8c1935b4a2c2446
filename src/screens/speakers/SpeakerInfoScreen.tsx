/*
 * Loads one speaker, named by the navigation parameters, and shows the profile with sessions,
 * attachments and links. The query passes through `toLoadable` to LoadableScreen, which calls back
 * with the speaker and the header bindings; a speaker that doesn't exist leads to the empty body.
 * Logging in matters in three separate places: the access check for the whole page, the schedule
 * lock for the sessions, and `isLoggedIn` for the attachments.
 */
import { toSessionRows } from '@/components/contactDetail/sessionRows';
import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { EmptyBody } from '@/components/screen/bodies';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { SpeakerProfileScreen } from '@/components/speakerProfile/SpeakerProfileScreen';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { toLoadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { useBackToHomeScreen } from '@/shared/event/useBackToHomeScreen';
import { useGoBackOnAccessCheckFailure } from '@/shared/gates/useGoBackOnAccessCheckFailure';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import type { AuthStatus } from '@/shared/gates/withAuthStatus';
import { useOpenSocialLink } from '@/shared/links/useOpenSocialLink';
import { formatPerson } from '@/shared/people/formatPerson';
import { useProfileSettings } from '@/shared/people/useProfileSettings';
import { useIsScheduleLocked } from '@/shared/sessions/scheduleAccess';
import { useScreenViewTracking } from '@/shared/tracking/screenTime';
import { useLogError } from '@/shared/tracking/useLogError';
import { SpeakerLockedScreen } from './SpeakerLockedScreen';
import { getAttachmentsMenuItem, getSpeakerLinks } from './speakerLinks';
import { GET_SPEAKER_INFO, type SpeakerInfo } from './speakerOperations';

const logger = new Logger('SpeakerInfoScreen');

function SpeakerPage({ isLoggedIn }: AuthStatus) {
  const { environment, eventId } = useEventContext();
  const { speakerId } = useNavigationParams('SpeakerDetail');
  const { locale, translate, formatDateTimeRange } = useLocale();
  // Independent of the access check on this page: a visitor may be allowed to see the speaker, but
  // not the sessions.
  const sessionsRequireLogin = useIsScheduleLocked();
  const { formattedProfileDesignSettings } = useProfileSettings();

  // Cached data appears first while the request brings it up to date. The locale is a variable, so
  // a change of language queries the speaker again.
  const query = useQuery(GET_SPEAKER_INFO, {
    variables: { eventId, speakerId, locale },
    fetchPolicy: 'cache-and-network',
  });
  // Both are undefined until data arrives, and `speaker` also if the event has none with this id.
  const { speaker, appConfig } = query.data?.event ?? {};
  // The hooks below must run on every render, so a missing speaker gives an empty list instead of
  // an early return.
  const links = speaker ? getSpeakerLinks(speaker, translate) : [];
  const openSocialLink = useOpenSocialLink(links);
  const backToHomeScreen = useBackToHomeScreen();
  const refresh = () => query.refetch();

  useLogError(logger, 'Error loading speaker detail', query.error);
  useScreenViewTracking({ id: 'speaker_detail_screen_viewed', entity_id: speakerId });
  // Must name the same gate as the `withAccessCheck` at the end.
  useGoBackOnAccessCheckFailure('LockedSpeakers');

  function renderProfile(shown: SpeakerInfo, bindings: HeaderBindings) {
    // `person` only serves to format the name and the company. The websites are left out of it,
    // since `links` has already been built from the complete speaker.
    const person = { ...shown, relatedWebsites: undefined };
    // A count of 0 also falls through to the documents: a count of 0 with two documents gives 2.
    // If both are missing or zero, the result is falsy and the menu item is omitted.
    const attachments = shown.attachmentCount || shown.documents?.length;
    return (
      <SpeakerProfileScreen
        bindings={bindings}
        onRefresh={refresh}
        about={{
          name: formatPerson.displayName({ person, translate }),
          company: formatPerson.companyAndTitle(person),
          description: shown.biography,
          profileImageUrl: shown.profileImage,
          isFeatured: shown.isFeaturedSpeaker,
          eventImageUrl: appConfig?.settings?.eventImageUrlOptimized || appConfig?.settings?.eventImageUrl,
          logoImageUrl: appConfig?.webConfig?.logoImageOptimized,
          formattedProfileDesignSettings,
          links,
          onSocialPress: openSocialLink,
        }}
        sessions={toSessionRows(shown.sessions, formatDateTimeRange)}
        sessionOnPress={(id) => NavigationActions.openSessionDetail(environment, eventId, id)}
        sessionsRequireLogin={sessionsRequireLogin}
        isLoggedIn={isLoggedIn}
        onLoginPress={() => NavigationActions.openLogin(environment, eventId)}
        attachmentMenuItem={
          attachments
            ? {
                ...getAttachmentsMenuItem(attachments, isLoggedIn, translate),
                // The handler is added here because the helper supplies only the texts and the
                // disabled state, which applies to users who aren't logged in.
                onPress: () => NavigationActions.openAttachmentsScreen(eventId, speakerId, 'speaker'),
              }
            : undefined
        }
      />
    );
  }

  // The empty body also gets the bindings and the refresh handler, so the header keeps working and
  // the user can try again.
  return (
    <LoadableScreen
      state={toLoadable(query, () => speaker)}
      title={translate('SpeakerDetail-Speaker-Details')}
      headerLeft={backToHomeScreen}
    >
      {(shown, bindings) =>
        shown ? (
          renderProfile(shown, bindings)
        ) : (
          <EmptyBody
            {...bindings}
            illustrationKey="speaker_placeholder"
            subtitle={translate('SpeakerDetail-Empty-Subtitle')}
            onRefresh={refresh}
          />
        )
      }
    </LoadableScreen>
  );
}

/**
 * Screens must be opened through this wrapper rather than SpeakerPage, since it provides
 * `isLoggedIn` and shows the locked screen instead if the gate is closed.
 */
export const SpeakerInfoScreen = withAccessCheck(SpeakerPage, 'LockedSpeakers', SpeakerLockedScreen);
