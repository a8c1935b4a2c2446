import { translate } from '@/localization/appTranslation';
import { formatTimeToEST } from '@/localization/dates/travelDates';
import { generateAddressLines } from './cards/addressLines';
import { groupFlightsByBooking, listStays } from './itinerary';

const flight = (booking: string, day: number, Cancelled?: string) => ({
  id: `${booking}${day}`,
  AirRsvnActualStub: booking,
  AirRsvnActualDepartingDateTime: `2030-05-0${day}T08:20:00`,
  ModifiedDate: `2030-04-0${day}T00:00:00Z`,
  Cancelled,
});

test("flights that aren't cancelled are grouped by booking and sorted by departure", () => {
  const undated = { id: 'undated', AirRsvnActualDepartingDateTime: 'soon' };
  const records = [
    undated,
    flight('B', 5),
    flight('A', 4),
    flight('B', 2),
    flight('C', 9, 'YES'),
    flight('B', 3, 'No'),
  ];
  const { bookings, updatedAt } = groupFlightsByBooking(records);
  expect(bookings.map((flights) => flights.map(({ id }) => id))).toEqual([
    ['B2', 'B3', 'B5'],
    ['A4'],
    ['undated'],
  ]);
  expect(updatedAt).toBe(Date.parse('2030-04-05T00:00:00Z'));
  expect(formatTimeToEST(bookings[0]?.[0]?.departureTime ?? 0, 'de-DE')).toMatch(/^0?8:20$/);
});

test.each([
  { AirRsvnActualArrivalDateTime: '2030-05-02T14:35:00' },
  {
    AirRsvnActualArrivalDateTime: '',
    AirRsvnActualArrivalDate: '2030-05-02',
    AirRsvnActualArrivalTime: '14:35',
  },
  { AirRsvnActualArrivalDate: '2030-05-02T00:00:00', AirRsvnActualArrivalTime: '1900-01-01T14:35:00' },
])('reads the time of arrival from %j', (arrival) => {
  const [[landing] = []] = groupFlightsByBooking([{ id: 'a', ...arrival }]).bookings;
  expect(formatTimeToEST(landing?.arrivalTime ?? 0, 'de-DE')).toBe('14:35');
});

test('the dates of a stay are read without a time zone', () => {
  const hotel = {
    id: 'h',
    CheckInDate: '2030-06-01T00:00:00',
    CheckOutDate: '2030-06-04',
    HotelAddress: '  ',
    Smoking: 'yes',
    Roommates: 'Ann,Bo',
  };
  expect(listStays([hotel, { id: 'x', Cancelled: 'Yes' }], translate).stays).toMatchObject([
    {
      CheckInDate: Date.UTC(2030, 5, 1),
      CheckOutDate: Date.UTC(2030, 5, 4),
      address: { HotelAddress: '' },
      roomDetails: [],
      roommates: ['Ann', 'Bo'],
    },
  ]);
});

test.each([
  [{}, false],
  [{ HotelCity: 'Oslo', HotelPostalCode: '0150' }, 'Oslo 0150'],
  [{ HotelStateName: 'Ohio', HotelCountryName: 'USA' }, 'Ohio, USA'],
  [
    { HotelAddress: '1 Elm St', HotelCity: 'Kent', HotelStateName: 'Ohio', HotelPostalCode: '44240' },
    '1 Elm St, Kent, Ohio 44240',
  ],
])('formats the address %j', (parts, full) => {
  const lines = generateAddressLines(parts);
  expect(lines ? lines.full : lines).toBe(full);
});
