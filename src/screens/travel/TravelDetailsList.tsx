import { useState } from 'react';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { AnimatedTopTabView } from '@/components/topTabs/AnimatedTopTabView';
import { useLocale } from '@/localization/LocaleContext';
import { travelTestIds } from './testIds';
import { FlightsTab, HotelTab, type Travel, TravelContext } from './travelTabs';
import { UpdatedBanner } from './UpdatedBanner';

interface Props extends Travel {
  travelFlags: { showFlightTab: boolean; showHotelTab: boolean };
  updatedAtFlight?: number;
  updatedAtHotel?: number;
}

/** Shows flights and hotels in two tabs. If the attendee has only one of them, it is shown without tabs. */
export function TravelDetailsList({ travelFlags, updatedAtFlight, updatedAtHotel, ...travel }: Props) {
  const { translate } = useLocale();
  const [index, setIndex] = useState(0);
  const title = translate('Profile-Menu-TravelDetails');
  const flights = {
    title: translate('TravelDetail-Air-Tab-Title'),
    testID: travelTestIds.AIR_TAB,
    component: FlightsTab,
    subNavigation: <UpdatedBanner updatedAt={updatedAtFlight} />,
  };
  const hotel = {
    title: translate('TravelDetail-Hotel-Tab-Title'),
    testID: travelTestIds.HOTEL_TAB,
    component: HotelTab,
    subNavigation: <UpdatedBanner updatedAt={updatedAtHotel} />,
  };
  const tabs = [
    ...(travelFlags.showFlightTab ? [flights] : []),
    ...(travelFlags.showHotelTab ? [hotel] : []),
  ];
  const [first] = tabs;

  return (
    <TravelContext value={travel}>
      {tabs.length > 1 ? (
        <AnimatedTopTabView tabs={tabs} headerProps={{ title }} index={index} onIndexChange={setIndex} />
      ) : (
        <AnimatedScreen title={title} footer={first && { footerComp: first.subNavigation, showTitle: true }}>
          {(bindings) => first && <first.component {...bindings} />}
        </AnimatedScreen>
      )}
    </TravelContext>
  );
}
