import { EXHIBITOR_FRAGMENT } from '@/graphql/operations/exhibitors';
import { localGql, type ResultOf, remoteGql } from '@/services/gql';

export const GET_EXHIBITOR_INFO = localGql(
  `
  query getExhibitorInfo($eventId: ID!, $exhibitorId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      id
      exhibitor(id: $exhibitorId, locale: $locale) @client {
        ...ExhibitorFields
        sessions(locale: $locale) @client { id name locationName categoryName startTime endTime isInSchedule }
        staffRaw @client { id }
        categories(locale: $locale) @client { id name }
      }
    }
  }
`,
  [EXHIBITOR_FRAGMENT],
);

/**
 * Excludes the null event and the null exhibitor, so callers must check both before they use this
 * type.
 */
export type ExhibitorInfo = NonNullable<
  NonNullable<ResultOf<typeof GET_EXHIBITOR_INFO>['event']>['exhibitor']
>;

/**
 * `$appt` is optional, so staff can be fetched without an appointment code.
 */
export const GET_EXHIBITOR_STAFF = remoteGql(`
  query getExhibitorStaff($exhibitorId: ID!, $appt: AppointmentSelector) {
    fetchExhibitor(id: $exhibitorId, appt: $appt) {
      boothStaff { attendeeId firstName lastName title company profileImageUrl visibility }
      canRequestAppointment
    }
  }
`);

export type BoothStaff = NonNullable<ResultOf<typeof GET_EXHIBITOR_STAFF>['fetchExhibitor']>['boothStaff'];
