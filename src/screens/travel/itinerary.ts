/*
 * Turns the travel documents' flight and hotel records into the values that the cards show. Both
 * kinds take the same path: records that `isBooked` rejects are dropped, the others are mapped one
 * by one, and the latest modification date of those kept becomes `updatedAt`. Missing texts become
 * empty strings, and times that are missing or unreadable become undefined, so the mapped objects
 * have no null or `NaN` for callers to handle. Flights are also sorted and grouped by booking,
 * whereas stays keep the order of their records.
 */
import type { AIR_ACTUALS_DETAILS_FRAGMENT, HOTEL_DETAILS_FRAGMENT } from '@/graphql/operations/travel';
import { isBooked } from '@/graphql/resolvers/people/travel';
import { EST } from '@/localization/dates/travelDates';
import type { Translate } from '@/localization/translate';
import { isValidDate, parseInZone } from '@/services/dates';
import type { ResultOf } from '@/services/gql';

/**
 * Any field but `id` may be missing, which is why the mapping functions below give a default or
 * undefined for each.
 */
export type FlightRecord = Partial<ResultOf<typeof AIR_ACTUALS_DETAILS_FRAGMENT>> & { id: string };
export type HotelRecord = Partial<ResultOf<typeof HOTEL_DETAILS_FRAGMENT>> & { id: string };

export type Flight = ReturnType<typeof toFlight>;
export type Stay = ReturnType<typeof toStay>;
export type RoomFeature = 'Non-Smoking' | 'Smoking' | 'ZUR Compliant';

/**
 * Returns the timestamp of a time from a travel agency. Such times have no time zone, so they are parsed in `zone`.
 * Cards that format the timestamp in the same time zone show the time as the agency has written it.
 */
function readTime(text: string | null | undefined, zone: string): number | undefined {
  // A text without a colon is a date only and gets midnight as its time: 2024-05-01 is read as
  // 2024-05-01T00:00 in `zone`. A text with a UTC offset of its own keeps it, and `zone` is
  // ignored.
  const date = text ? parseInZone(text.includes(':') ? text : `${text}T00:00`, zone) : null;
  return isValidDate(date) ? date?.getTime() : undefined;
}

function findLatest(texts: (string | null | undefined)[]): number | undefined {
  // The empty array makes `flatMap` drop texts without a valid time. A single `NaN` would
  // otherwise make the maximum `NaN`, and the maximum of no times would be `-Infinity`.
  const times = texts.flatMap((text) => readTime(text, 'UTC') ?? []);
  return times.length > 0 ? Math.max(...times) : undefined;
}

/**
 * Some documents have the date and the time of arrival in two fields, each of which may contain a complete date-time.
 */
function readArrival(flight: FlightRecord): number | undefined {
  const { AirRsvnActualArrivalDateTime, AirRsvnActualArrivalDate, AirRsvnActualArrivalTime } = flight;
  if (AirRsvnActualArrivalDateTime) return readTime(AirRsvnActualArrivalDateTime, EST);
  // Takes the day from one field and the time from the other, whatever else they contain:
  // 2024-05-01T00:00 and 1900-01-01T14:30 give 2024-05-01T14:30. If either is missing, the arrival
  // is unknown.
  const day = AirRsvnActualArrivalDate?.split('T')[0];
  const hour = AirRsvnActualArrivalTime?.split('T').at(-1);
  return day && hour ? readTime(`${day}T${hour}`, EST) : undefined;
}

/**
 * The booking falls back to the record's id with `||`, so an empty stub counts as missing too.
 * Flights without a stub thus form a booking each, rather than being grouped together.
 */
const toFlight = (record: FlightRecord) => ({
  id: record.id,
  booking: record.AirRsvnActualStub || record.id,
  airline: record.AirRsvnActualAirline ?? '',
  origin: record.AirRsvnActualOriginCode ?? '',
  destination: record.AirRsvnActualDestinationCode ?? '',
  departureTime: readTime(record.AirRsvnActualDepartingDateTime, EST),
  arrivalTime: readArrival(record),
  // Documents use both spellings of the field.
  flightNumber: record.AirRsvnActualFlightNumber || record.AirRsvnActualFightNumber || '',
  passengerName: record.PassengerName ?? '',
  confirmationNumber: record.RsvnConfirmationNumber ?? '',
  plannerNote: record.ActualNote ?? '',
});

/**
 * Puts flights without a departure time last. Subtracting undefined would give `NaN`, which is no
 * usable result for a sort.
 */
const departure = ({ departureTime }: Flight) => departureTime ?? Number.MAX_SAFE_INTEGER;

/** Groups the flights by booking. The bookings and their flights are sorted by departure. */
export function groupFlightsByBooking(records: readonly FlightRecord[]): {
  bookings: Flight[][];
  updatedAt?: number;
} {
  const booked = records.filter(isBooked);
  const bookings = new Map<string, Flight[]>();
  // Sorting has to come before grouping, because a `Map` keeps its keys in the order of insertion.
  // Departures at 9 (A), 10 (B) and 12 (A) give the bookings [A9, A12] and [B10].
  for (const flight of booked.map(toFlight).sort((one, other) => departure(one) - departure(other))) {
    bookings.set(flight.booking, [...(bookings.get(flight.booking) ?? []), flight]);
  }
  return {
    bookings: [...bookings.values()],
    updatedAt: findLatest(booked.map(({ ModifiedDate }) => ModifiedDate)),
  };
}

function toRoomDetails({ Smoking, ZURAccessible }: HotelRecord): RoomFeature[] {
  const details: RoomFeature[] = [];
  if (Smoking === 'No') details.push('Non-Smoking');
  if (Smoking === 'Yes') details.push('Smoking');
  if (ZURAccessible === 'Yes') details.push('ZUR Compliant');
  return details;
}

/**
 * Check-in and check-out are read in UTC, unlike flight times, so they must be formatted in UTC to
 * show the same day. A guest with only one of the two names gets that name alone, without the
 * translated pattern. Missing roommates give an empty list, as splitting an empty string would
 * give one empty name.
 */
function toStay(record: HotelRecord, translate: Translate) {
  const { FirstName: firstName, LastName: lastName } = record;
  return {
    id: record.id,
    HotelName: record.HotelName ?? '',
    address: {
      HotelAddress: record.HotelAddress?.trim(),
      HotelCity: record.HotelCity?.trim(),
      HotelStateName: record.HotelStateName?.trim(),
      HotelPostalCode: record.HotelPostalCode?.trim(),
      HotelCountryName: record.HotelCountryName?.trim(),
    },
    HotelPhone: record.HotelPhone ?? '',
    ConfirmationNumber: record.ConfirmationNumber ?? '',
    guestName:
      firstName && lastName
        ? translate('Universal-LastNameFirstName', { firstName, lastName })
        : firstName || lastName || '',
    roommates: record.Roommates ? record.Roommates.split(',') : [],
    CheckInDate: readTime(record.CheckInDate, 'UTC'),
    CheckOutDate: readTime(record.CheckOutDate, 'UTC'),
    RoomType: record.RoomType ?? '',
    roomDetails: toRoomDetails(record),
    PlannerMemo: record.PlannerMemo ?? '',
  };
}

export function listStays(
  records: readonly HotelRecord[],
  translate: Translate,
): { stays: Stay[]; updatedAt?: number } {
  const booked = records.filter(isBooked);
  return {
    stays: booked.map((record) => toStay(record, translate)),
    updatedAt: findLatest(booked.map(({ LastModifiedDate }) => LastModifiedDate)),
  };
}
