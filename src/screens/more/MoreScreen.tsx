/*
 * Reads the event through a query that Apollo resolves on the phone, and lists the pages found for
 * the More tab in it. `useMoreQuery` turns the result into a loadable state, `MoreScreen` passes
 * that to the loading frame with a placeholder, and `MorePages` receives the event once there is
 * one. A pressed row comes back as a bare page ID, which `openPage` resolves to a route against
 * the event it was rendered from. Pulling to refresh, a changed login and `useRefetch` all go
 * through the query's one `refetch`.
 */
import { useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';
import { AuthManager } from '@/account/authManager';
import { LoginCard } from '@/components/cards/LoginCard';
import { CollapsibleScrollView } from '@/components/collapsible/CollapsibleScrollView';
import { pickMapsKey } from '@/components/maps/mapUrls';
import { useScrollToTopRef } from '@/components/navigationHooks';
import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { navigateToPage } from '@/navigation/navigateToPage';
import { NavigationActions } from '@/navigation/navigationActions';
import { localGql, type ResultOf } from '@/services/gql';
import { toLoadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { useConfig } from '@/shared/event/ConfigContext';
import { getRouteInfoAndRouteName } from '@/shared/event/eventPages';
import { useAuthStatus } from '@/shared/gates/withAuthStatus';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { useLogError } from '@/shared/tracking/useLogError';
import { MoreScreenListPlaceholder } from './MoreScreenListPlaceholder';
import { MoreScreenView } from './MoreScreenView';
import { findMoreGroups, findVisibleFloorPlans, type PageEntry } from './morePages';
import { moreTestIds } from './testIds';

const GET_CONFIG_AND_INFO = localGql(`
  query getConfigAndInfo(
    $eventId: ID!
    $locale: String
    $floorPlanSortByFields: [String]
    $floorPlanFilters: FloorPlanFilters
  ) {
    event(eventId: $eventId, locale: $locale) @client {
      id location description latitude longitude
      appConfig(locale: $locale) @client { id settings customPages venueMap features contentVisibility }
      floorPlans(sortBy: $floorPlanSortByFields, filters: $floorPlanFilters, locale: $locale) @client {
        id name isVisible
      }
      eventFeatures @client { id onsite planning }
      eventRichTextDescription(locale: $locale) @client { richTextDescription }
      user @client {
        id attendeeId
        profile @client { id admissionItemId registrationTypeId attendeeSegmentIds }
      }
      game @client { id }
    }
  }
`);

/**
 * The event without null. `useMoreQuery` reports a null event as a failure, so the content can
 * rely on having one.
 */
type Event = NonNullable<ResultOf<typeof GET_CONFIG_AND_INFO>['event']>;

/**
 * The groups and `openPage` both work from this one list of at most 50 plans, so a plan that gets
 * a row can also be found when it is pressed.
 */
const FLOOR_PLANS = {
  floorPlanSortByFields: ['floorPlanOrder', 'createdDate'],
  floorPlanFilters: { limit: 50 },
};

const logger = new Logger('MoreScreen');

function useMoreQuery() {
  const { eventId, isLoggedIn } = useAuthStatus();
  const { locale } = useLocale();
  const { data, error, refetch } = useQuery(GET_CONFIG_AND_INFO, {
    variables: { eventId, locale, ...FLOOR_PLANS },
    fetchPolicy: 'cache-and-network',
  });

  // The attendee's documents, which arrive after the login, decide which pages are visible.
  useRefetch(refetch);
  // Starts with the current status, so the first run of the effect doesn't repeat the fetch that
  // `useQuery` has just begun.
  const wasLoggedIn = useRef(isLoggedIn);
  useEffect(() => {
    // The effect also runs when `refetch` gets a new identity. The comparison limits the refetch
    // to real logins and logouts.
    if (wasLoggedIn.current !== isLoggedIn) tryFetch(refetch);
    wasLoggedIn.current = isLoggedIn;
  }, [isLoggedIn, refetch]);

  // While `data` is undefined the query is still running, which is no failure. Data with a null
  // event is one, although Apollo reports no error for it.
  const failure = error ?? (data && !data.event ? 'The event is not on the phone.' : undefined);
  useLogError(logger, 'Error fetching app config and info', failure);

  // Passing `failure` instead of `error` makes a missing event end the loading state as a failed
  // load does, with `refetch` as the way to retry.
  return { state: toLoadable({ data: data?.event, error: failure, refetch }, (event) => event), refetch };
}

/** The More tab, with the event's pages that have no tab of their own, its description and its location. */
export function MoreScreen() {
  const { translate } = useLocale();
  const { state, refetch } = useMoreQuery();
  return (
    <LoadableScreen
      title={translate('More-Title')}
      headerLeftHidden
      state={state}
      placeholder={<MoreScreenListPlaceholder />}
    >
      {(event, bindings) => <MorePages event={event} onRefresh={refetch} {...bindings} />}
    </LoadableScreen>
  );
}

/**
 * `list` gathers the header bindings and `onRefresh`, which go to the scroll view unchanged.
 */
function MorePages({ event, ...list }: HeaderBindings & { event: Event; onRefresh: () => Promise<unknown> }) {
  const { environment, eventId } = useEventContext();
  const { translate } = useLocale();
  const mapKeys = useConfig().googleMap?.apiKey;
  const scrollView = useScrollToTopRef<ScrollView>();
  // Without an app config both are undefined, and the settings below are then read as undefined
  // too.
  const { settings, customPages } = event.appConfig ?? {};
  // From the same query result as the pages, so that the login card and the locked pages always match it.
  const isLoggedIn = Boolean(event.user?.attendeeId);

  // Only entries with a `routeName` can be locked. When logged out, `speakers` is locked if there
  // is a policy for `SpeakerListScreen`, but a custom page such as `faq` or a single floor plan
  // never is.
  const isProtected = ({ routeName }: PageEntry) =>
    Boolean(!isLoggedIn && routeName && AuthManager.getInstance().getACLPolicyForRoute(eventId, routeName));

  // A row for a single floor plan has the plan's own ID as its page ID, so the visible plans are
  // passed along, keyed by ID, to tell it from a custom page.
  function openPage(pageId: string) {
    const floorPlans = Object.fromEntries(findVisibleFloorPlans(event).map((plan) => [plan.id, plan]));
    const { routeName: kind, optionalRouteInfo } = getRouteInfoAndRouteName(pageId, customPages, floorPlans);
    // The route info is spread last, so a `pageId` in it replaces the one that was pressed.
    navigateToPage(environment, eventId, kind, { pageId, ...optionalRouteInfo });
  }

  return (
    <CollapsibleScrollView {...list} ref={scrollView} testID={moreTestIds.SCROLL_VIEW}>
      {!isLoggedIn && (
        <LoginCard
          subtitle={translate('Profile-AccountLockedCard-Body')}
          onLoginPressed={() => NavigationActions.openLogin(environment, eventId)}
        />
      )}
      <MoreScreenView
        pageGroups={findMoreGroups(event)}
        isProtected={isProtected}
        onPagePress={openPage}
        showAboutInfo={settings?.moreTab?.showAboutInfo}
        showEventLocation={settings?.moreTab?.showEventLocation}
        description={event.description}
        richTextDescription={event.eventRichTextDescription?.richTextDescription}
        location={event.location}
        latitude={event.latitude}
        longitude={event.longitude}
        googleMapApiKey={pickMapsKey(mapKeys)}
      />
    </CollapsibleScrollView>
  );
}
