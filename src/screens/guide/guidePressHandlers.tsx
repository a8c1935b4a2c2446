import type { ReactElement } from 'react';
import { track } from '@/account/analytics';
import type { EventStage } from '@/components/eventGuide/eventStage';
import type { ScreenNavigation } from '@/components/navigationHooks';
import type { CustomPage } from '@/graphql/resolvers/event/appConfig';
import { navigateToPage } from '@/navigation/navigateToPage';
import { NavigationActions } from '@/navigation/navigationActions';
import { getRouteInfoAndRouteName } from '@/shared/event/eventPages';
import { setLoginCallbacks } from '@/shared/links/loginCallbackRegistry';
import { type CardLinkPress, trackCardPress } from '@/shared/links/useResolveAndNavigateToUrl';
import { type FloorPlan, getFormattedFloorPlans, type VenueMapCard } from './floorPlans';
import { VenueMapModal, VideoModal } from './guideModals';

interface Guide {
  environment: string;
  eventId: string;
  /** Null if the user isn't logged in. */
  attendeeId: string | null;
  stage: EventStage;
  navigation: ScreenNavigation;
}

export type GuidePressHandlers = ReturnType<typeof createGuidePressHandlers>;

const factOrigin = 'EventGuide';

/** Returns the press handlers of the guide's sections and quick links. */
export function createGuidePressHandlers({ environment, eventId, attendeeId, stage, navigation }: Guide) {
  const openModal = (modalContent: ReactElement) =>
    navigation.navigate('ModalContent', { styleOverrideKey: stage, modalContent });
  const trackMap = (id: 'floor_plan_quick_link_click' | 'featured_floor_plan_click', floorPlanId: string) =>
    track({ id, environment, attendeeId, entity_id: floorPlanId }, eventId);

  return {
    session: (id: string) => NavigationActions.openSessionDetail(environment, eventId, id),
    allSessions: () => NavigationActions.openSessions(environment, eventId),
    appointment: (startTime?: string | null) =>
      NavigationActions.openSchedule(environment, eventId, startTime),
    appointmentRequests: () => NavigationActions.openAppointments(eventId),
    speaker: ({ id }: { id: string }) => NavigationActions.openSpeakerDetail(environment, eventId, id),
    allSpeakers: () => NavigationActions.openSpeakers(eventId),
    exhibitor: ({ id }: { id: string }) => NavigationActions.openExhibitorDetail(environment, eventId, id),
    allExhibitors: () => NavigationActions.openExhibitors(eventId),
    game: () => NavigationActions.openGames(environment, eventId),

    digitalBadge() {
      if (attendeeId) NavigationActions.openDigitalBadge(eventId, false);
      else NavigationActions.openLogin(environment, eventId, { redirect: 'DigitalBadge' });
    },

    chip(
      pageId: string,
      customPages: Record<string, CustomPage> | null | undefined,
      floorPlans: FloorPlan[],
    ) {
      const route = getRouteInfoAndRouteName(pageId, customPages, getFormattedFloorPlans(floorPlans));
      if (route.routeName === 'venueMap' && floorPlans.length > 0)
        trackMap('floor_plan_quick_link_click', pageId);
      navigateToPage(environment, eventId, route.routeName, { pageId, ...route.optionalRouteInfo });
    },

    venueMap({ floorPlanId, imageURL }: VenueMapCard) {
      if (!floorPlanId) return openModal(<VenueMapModal imageUri={imageURL} />);
      trackMap('featured_floor_plan_click', floorPlanId);
      NavigationActions.openVenueMap(environment, eventId, floorPlanId);
    },

    video(card: CardLinkPress) {
      trackCardPress(card, eventId);
      if (card.url) openModal(<VideoModal url={card.url} />);
    },

    discussion({ discussionId, discussionTitle }: { discussionId: string; discussionTitle: string }) {
      track({ id: 'View Featured Discussion', factOrigin }, eventId);
      const open = () =>
        NavigationActions.openDiscussionsDetails(eventId, discussionTitle, discussionId, factOrigin);
      if (attendeeId) return open();
      const loginSessionId = setLoginCallbacks({ onLoginSuccess: open });
      NavigationActions.openLogin(environment, eventId, { loginSessionId, delayUntilAttendeeData: true });
    },

    allDiscussions() {
      track({ id: 'View All Discussions' }, eventId);
      NavigationActions.openDiscussions(eventId, { factOrigin });
    },
  };
}
