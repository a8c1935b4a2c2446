import { APPOINTMENT_EVENT_FRAGMENT, ATTENDEE_APPOINTMENT_FRAGMENT } from '@/graphql/operations/appointments';
import { ATTENDEE_FRAGMENT } from '@/graphql/operations/attendeeProfiles';
import { EVENT_FEATURES_FRAGMENT, HOME_SCHEDULER_CONFIG_FRAGMENT } from '@/graphql/operations/eventSettings';
import { EXHIBITOR_FRAGMENT } from '@/graphql/operations/exhibitors';
import { DISCUSSION_FRAGMENT } from '@/graphql/operations/featuredDiscussion';
import { FLOOR_PLAN_FRAGMENT } from '@/graphql/operations/floorPlans';
import { GAME_FRAGMENT } from '@/graphql/operations/game';
import { SESSION_FRAGMENT } from '@/graphql/operations/sessions';
import { USER_FRAGMENT } from '@/graphql/operations/users';
import { localGql, type ResultOf } from '@/services/gql';
import { APPOINTMENT_TYPES } from '@/shared/appointments/appointmentConstants';

/**
 * Selects everything that the guide shows. `eventGuideSessions`, the sessions around the current time, need little more
 * than their times.
 */
export const GET_EVENT_DATA = localGql(
  `
  query getEventGuideEventData(
    $eventId: ID!
    $locale: String
    $selectedTimezone: String!
    $appointmentFilters: AppointmenetFiltersInput
    $floorPlanSortByFields: [String]
    $floorPlanFilters: FloorPlanFilters
  ) {
    event(eventId: $eventId, locale: $locale) @client {
      id title startDate location endDate areAllSessionsIncluded
      appConfig(locale: $locale) @client { id settings customPages venueMap features contentVisibility }
      homeSchedulerConfig(locale: $locale) @client { ...HomeSchedulerConfigFields }
      eventFeatures @client { ...EventFeaturesFields }
      floorPlans(sortBy: $floorPlanSortByFields, filters: $floorPlanFilters, locale: $locale) @client {
        ...FloorPlanFields
      }
      eventGuideSessions(locale: $locale, timezone: $selectedTimezone) @client {
        id name startTime endTime isFeaturedSession
      }
      featuredSessions: sessions(locale: $locale, limit: 4, featuredSession: true) @client {
        ...SessionFields
      }
      speakersPaginated(sortBy: ["order"], limit: 8, featuredSpeaker: true, locale: $locale) @client {
        id
        speakers { id prefix firstName lastName designation title company profileImage }
      }
      game(locale: $locale) @client { ...GameFields }
      featuredSponsors: exhibitors(eventId: $eventId, limit: 8, featured: true, locale: $locale) @client {
        ...ExhibitorFields
      }
      featuredDiscussion(locale: $locale) @client { ...FeaturedDiscussionFields }
      appointmentEvent @client { ...AppointmentEventFields }
    }
    user(eventId: $eventId) @client {
      ...UserFields
      profile(locale: $locale) @client { ...AttendeeFields }
      schedule(locale: $locale) @client {
        id name startTime endTime locationName isInSchedule isIncluded isOpenForPlexa isCapacityFull
        participant sessionCheckIn @client { id checkInRequired }
        remainingCapacityInPercentage associatedRegistrationTypes enrollmentPermissions
      }
      attendeeAppointments(filters: $appointmentFilters) @client { ...AttendeeAppointmentFields }
    }
  }
`,
  [
    HOME_SCHEDULER_CONFIG_FRAGMENT,
    EVENT_FEATURES_FRAGMENT,
    FLOOR_PLAN_FRAGMENT,
    SESSION_FRAGMENT,
    GAME_FRAGMENT,
    EXHIBITOR_FRAGMENT,
    DISCUSSION_FRAGMENT,
    APPOINTMENT_EVENT_FRAGMENT,
    USER_FRAGMENT,
    ATTENDEE_FRAGMENT,
    ATTENDEE_APPOINTMENT_FRAGMENT,
  ],
);

/** The variables of `GET_EVENT_DATA` that are the same for every event. */
export const GUIDE_FILTERS = {
  appointmentFilters: { appointmentTypes: [APPOINTMENT_TYPES.APPOINTMENT] },
  floorPlanSortByFields: ['floorPlanOrder', 'createdDate'],
  floorPlanFilters: { limit: 50 },
};

type GuideResult = ResultOf<typeof GET_EVENT_DATA>;

export type GuideEvent = NonNullable<GuideResult['event']>;

type GuideUser = NonNullable<GuideResult['user']>;

export interface GuideData {
  event: GuideEvent;
  user: GuideUser;
}
