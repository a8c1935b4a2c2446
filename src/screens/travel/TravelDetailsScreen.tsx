import { track } from '@/account/analytics';
import { pickMapsKey } from '@/components/maps/mapUrls';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { SnackbarProvider } from '@/components/snackbar/SnackbarProvider';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import {
  GET_ATTENDEE_AIR_ACTUALS,
  GET_ATTENDEE_HOTEL_REQUEST,
  GET_TRAVEL_FLAGS_CONFIG,
} from '@/graphql/operations/travel';
import { useLocale } from '@/localization/LocaleContext';
import { toLoadable } from '@/services/loadable';
import { useConfig } from '@/shared/event/ConfigContext';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { groupFlightsByBooking, listStays } from './itinerary';
import { TravelDetailsList } from './TravelDetailsList';
import type { TravelKind } from './travelTabs';

const TRAVEL_DOCUMENTS = 'HotelRequestDetails|AirActualDetails|EventAppConfig';

/** The flights and hotel rooms that the organiser has booked for the attendee. */
export function TravelDetailsScreen() {
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const mapsApiKey = pickMapsKey(useConfig().googleMap?.apiKey);
  const options = { variables: { eventId }, fetchPolicy: 'no-cache' } as const;
  const hotels = useQuery(GET_ATTENDEE_HOTEL_REQUEST, options);
  const flights = useQuery(GET_ATTENDEE_AIR_ACTUALS, options);
  const flags = useQuery(GET_TRAVEL_FLAGS_CONFIG, options);
  const refetch = () => Promise.all([hotels, flights, flags].map((query) => query.refetch()));
  useRefetch(refetch, hotels.loading || flights.loading || flags.loading, TRAVEL_DOCUMENTS);

  const state = toLoadable(
    {
      data: hotels.data && flights.data && flags.data && { ...hotels.data, ...flights.data, ...flags.data },
      error: hotels.error ?? flights.error ?? flags.error,
      refetch,
    },
    (travel) => travel,
  );
  if (state.is !== 'ready') {
    return (
      <LoadableScreen title={translate('Profile-Menu-TravelDetails')} state={state}>
        {() => null}
      </LoadableScreen>
    );
  }

  const air = groupFlightsByBooking(state.value.airActualsDetails);
  const hotel = listStays(state.value.hotelRequestDetails, translate);
  const reportView = (kind: TravelKind) => {
    const viewed = { viewedAirDetails: kind === 'air', viewedHotelDetails: kind === 'hotel' };
    track({ id: 'Viewed Travel Details', viewedTravelDetails: true, ...viewed }, eventId);
  };

  return (
    <SnackbarProvider>
      <TravelDetailsList
        travelFlags={state.value.travelFlagsConfig}
        airData={air.bookings}
        hotelData={hotel.stays}
        updatedAtFlight={air.updatedAt}
        updatedAtHotel={hotel.updatedAt}
        mapsApiKey={mapsApiKey}
        onViewTravelTabs={reportView}
      />
    </SnackbarProvider>
  );
}
