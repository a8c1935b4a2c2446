import { StyleSheet, Text, View } from 'react-native';
import { scaleWithFontSize } from '@/components/device/scaleWithFontSize';
import { Icon } from '@/components/icons/Icon';
import type { GeoPoint } from '@/components/maps/mapUrls';
import { StaticGoogleMap } from '@/components/maps/StaticGoogleMap';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import type { RoomFeature, Stay } from '../itinerary';
import { travelTestIds } from '../testIds';
import { generateAddressLines, type HotelAddressParts } from './addressLines';
import { cardStyles } from './cardStyles';
import { CardDropDown, CopyableField, TravelField } from './TravelField';
import { useGoogleMapsAPI } from './useGoogleMapsAPI';

const MAP_SIDE = 108;

/**
 * The dates of a stay don't depend on the phone's time zone. They are parsed as UTC, so they are formatted as UTC, too.
 */
const DAY = { dateStyle: 'short', timeZone: 'UTC' } as const;

const ROOM_DETAILS = {
  'Non-Smoking': { icon: 'non_smoking', text: 'TravelDetail-Hotel-RoomDetails-NonSmoking' },
  Smoking: { icon: 'smoking', text: 'TravelDetail-Hotel-RoomDetails-Smoking' },
  'ZUR Compliant': { icon: 'wheelchair', text: 'TravelDetail-Hotel-RoomDetails-ZURCompliant' },
} as const;

function useCopyTexts() {
  const { translate } = useLocale();
  return (key: TextKey) => ({
    header: translate(key),
    hint: `${translate('Messages-Options-Copy')} ${translate(key)} `,
  });
}

function AddressField(parts: HotelAddressParts) {
  const name = useCopyTexts();
  const lines = generateAddressLines(parts);
  if (!lines) return null;
  const value = [lines.line1, lines.line2, lines.line3].filter(Boolean).join('\n');
  return <CopyableField {...name('TravelDetail-Hotel-Address')} value={value} data={lines.full} />;
}

function RoomDetail({ detail }: { detail: RoomFeature }) {
  const styles = useThemedStyles(cardStyles);
  const { translate } = useLocale();
  const { icon, text } = ROOM_DETAILS[detail];
  return (
    <View style={layout.roomDetail}>
      <Icon name={icon} style={[styles.icon, layout.roomIcon]} />
      <Text style={styles.value}>{translate(text)}</Text>
    </View>
  );
}

function StayHeader({ HotelName, CheckInDate, CheckOutDate }: Stay) {
  const styles = useThemedStyles(cardStyles);
  const { translate, formatDate, formatDateRange } = useLocale();
  const hasDates = CheckInDate !== undefined && CheckOutDate !== undefined;
  const label = hasDates
    ? translate('TravelDetail-Hotel-Hotel-Name-Accessibility', {
        hotelName: HotelName,
        checkinDate: formatDate(CheckInDate, DAY),
        checkoutDate: formatDate(CheckOutDate, DAY),
      })
    : HotelName;
  return (
    <View {...injectTestId(travelTestIds.HOTEL_HEADER)} accessible role="heading" aria-label={label}>
      <Text style={styles.title}>{HotelName}</Text>
      {hasDates && <Text style={styles.value}>{formatDateRange(CheckInDate, CheckOutDate, DAY)}</Text>}
    </View>
  );
}

function HotelMap(map: GeoPoint & { label: string; apiKey: string }) {
  const styles = useThemedStyles(cardStyles);
  const { translate } = useLocale();
  return (
    <View style={layout.mapWithCaption}>
      <View style={layout.map}>
        <StaticGoogleMap
          {...map}
          enableNavigation
          width={MAP_SIDE}
          height={MAP_SIDE}
          testID={travelTestIds.HOTEL_MAP}
        />
      </View>
      <Text style={styles.caption}>{translate('TravelDetail-Hotel-MapView')}</Text>
    </View>
  );
}

export function HotelDetailsCard({ stay, mapsApiKey }: { stay: Stay; mapsApiKey: string }) {
  const styles = useThemedStyles(cardStyles);
  const { translate } = useLocale();
  const name = useCopyTexts();
  const { latlong, hasError } = useGoogleMapsAPI(stay.address, mapsApiKey);
  const hasRoomForMap = Boolean(stay.address.HotelAddress) && !hasError;

  return (
    <View style={[styles.card, styles.content]}>
      <StayHeader {...stay} />
      <View style={styles.row}>
        <View style={layout.contact}>
          <AddressField {...stay.address} />
          <CopyableField {...name('TravelDetail-Hotel-Contact')} value={stay.HotelPhone} />
          <TravelField header={translate('TravelDetail-Hotel-ReservedBy')} value={stay.guestName} />
        </View>
        <View style={layout.side}>
          {hasRoomForMap && latlong && <HotelMap {...latlong} label={stay.HotelName} apiKey={mapsApiKey} />}
          <CopyableField
            {...name('TravelDetail-Hotel-Confirmation')}
            value={stay.ConfirmationNumber}
            isAtEnd
            style={hasRoomForMap && layout.atBottom}
          />
        </View>
      </View>
      <TravelField header={translate('TravelDetail-Hotel-Roommates')} value={stay.roommates.join(', ')} />
      <TravelField header={translate('TravelDetail-Hotel-RoomType')} value={stay.RoomType} />
      {stay.roomDetails.length > 0 && (
        <View>
          <Text style={styles.header}>{translate('TravelDetail-Hotel-RoomDetails')}</Text>
          <View style={layout.roomDetails}>
            {stay.roomDetails.map((detail) => (
              <RoomDetail key={detail} detail={detail} />
            ))}
          </View>
        </View>
      )}
      <CardDropDown buttonText={translate('TravelDetail-Hotel-PlannerNote')} content={stay.PlannerMemo} />
    </View>
  );
}

const layout = StyleSheet.create({
  contact: { flexGrow: 2, flexShrink: 1, flexBasis: scaleWithFontSize(132, 2), gap: 16 },
  side: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: scaleWithFontSize(MAP_SIDE, 2),
    alignItems: 'flex-end',
    gap: 16,
  },
  mapWithCaption: { alignItems: 'center', gap: 4 },
  map: { maxHeight: MAP_SIDE, borderRadius: 8, overflow: 'hidden', justifyContent: 'center' },
  atBottom: { marginTop: 'auto' },
  roomDetails: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  roomDetail: { flexDirection: 'row', alignItems: 'center', gap: 11, marginTop: 4 },
  roomIcon: { width: 18.5, height: 18.5 },
});
