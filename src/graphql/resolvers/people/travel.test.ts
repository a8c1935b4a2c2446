import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { createWattentage } from '../../../../sandbox/events/wattentage';
import { GET_TRAVEL_FLAGS_CONFIG } from '../../operations/travel';

const event = createWattentage({ now: new Date(), origin: 'http://localhost' });
const { id: eventId } = event;

let phone: TestPhone;

beforeEach(async () => {
  phone = await openOnTestPhone(event);
});

afterEach(() => phone.switchOff());

const store = (type: string, fields: object) =>
  phone.context.eventDatabase.updateDocument(type, eventId, { id: eventId, ...fields });

test.each([
  { isEnabled: true, hotel: 'Yes', flight: undefined, shown: [false, true, true] },
  { isEnabled: true, hotel: false, flight: 'YES', shown: [true, false, true] },
  { isEnabled: false, hotel: 'no', flight: 'no', shown: [false, false, false] },
])('travel is shown if enabled and not cancelled: %j', async ({ isEnabled, hotel, flight, shown }) => {
  await store('EventAppConfig', {
    features: { TRAVEL_HOTEL_ENABLED: { isEnabled }, TRAVEL_FLIGHT_ENABLED: { isEnabled } },
  });
  await store('HotelRequestDetails', { Cancelled: hotel });
  await store('AirActualDetails', { Cancelled: flight });

  const { travelFlagsConfig: flags } = await phone.execute(GET_TRAVEL_FLAGS_CONFIG, { eventId });

  expect([flags.showHotelTab, flags.showFlightTab, flags.isTravelEnabled]).toEqual(shown);
});
