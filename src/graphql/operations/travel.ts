import { localGql } from '@/services/gql';

export const HOTEL_DETAILS_FRAGMENT = localGql(`
  fragment HotelRequestDetailsFields on HotelRequestDetails {
    id __typename eventId FirstName LastName ConfirmationNumber HotelAddress CheckInDate
    CheckOutDate RoomType Roommates Smoking ZURAccessible InviteeStub EntityStub PlannerMemo
    Cancelled HotelName HotelPhone EntityTypeId LastModifiedDate FreeEmailAddress
    HotelCity HotelStateName HotelPostalCode HotelCountryName
  }
`);

export const AIR_ACTUALS_DETAILS_FRAGMENT = localGql(`
  fragment AirActualsDetailsFields on AirActualsDetails {
    id __typename eventId PassengerName AirRsvnActualStub AirRsvnActualAirline
    AirRsvnActualFightNumber RsvnConfirmationNumber AirRsvnActualOriginCode
    AirRsvnActualDepartingDateTime AirRsvnActualDestinationCode AirRsvnActualArrivalTime
    AirRsvnActualArrivalDate AirRsvnActualTicketClass AirRsvnActualSeatNumber ActualNote
    AirRsvnActualFlightNumber AirRsvnActualArrivalDateTime Cancelled ModifiedDate
  }
`);

const TRAVEL_FLAGS_CONFIG_FRAGMENT = localGql(`
  fragment TravelFlagsConfigFields on TravelFlagsConfig {
    isTravelEnabled showFlightTab showHotelTab
  }
`);

export const GET_ATTENDEE_HOTEL_REQUEST = localGql(
  `
  query GET_ATTENDEE_HOTEL_REQUEST($eventId: ID!) {
    hotelRequestDetails(eventId: $eventId) @client {
      ...HotelRequestDetailsFields
    }
  }
`,
  [HOTEL_DETAILS_FRAGMENT],
);

export const GET_ATTENDEE_AIR_ACTUALS = localGql(
  `
  query GET_ATTENDEE_AIR_ACTUALS($eventId: ID!) {
    airActualsDetails(eventId: $eventId) @client {
      ...AirActualsDetailsFields
    }
  }
`,
  [AIR_ACTUALS_DETAILS_FRAGMENT],
);

export const GET_TRAVEL_FLAGS_CONFIG = localGql(
  `
  query GET_TRAVEL_FLAGS_CONFIG($eventId: ID!) {
    travelFlagsConfig(eventId: $eventId) @client {
      ...TravelFlagsConfigFields
    }
  }
`,
  [TRAVEL_FLAGS_CONFIG_FRAGMENT],
);
