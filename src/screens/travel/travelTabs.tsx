/*
 * Renders the flights tab and the hotel tab of the travel details. Each takes its data from
 * `TravelContext` and its header bindings from props, and passes its cards to `TravelTab`, which
 * adds the scroll view, the advice below the cards and the report that the tab was viewed. The
 * data must therefore be supplied by a provider above the tabs; without one they show no cards.
 */
import { createContext, type ReactNode, useContext, useEffect, useEffectEvent } from 'react';
import { Text, View } from 'react-native';
import { CollapsibleScrollView } from '@/components/collapsible/CollapsibleScrollView';
import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import { type AppTheme, getTextColor } from '@/theme';
import { AirDetailsCardList } from './cards/AirDetailsCard';
import { HotelDetailsCard } from './cards/HotelDetailsCard';
import type { Flight, Stay } from './itinerary';
import { travelTestIds } from './testIds';

export type TravelKind = 'air' | 'hotel';

export interface Travel {
  airData: Flight[][];
  hotelData: Stay[];
  mapsApiKey: string;
  /**
   * Called with the tab's kind after the tab is first rendered, not each time its data changes.
   */
  onViewTravelTabs: (kind: TravelKind) => void;
}

/**
 * Provides the tabs with their data. Changes couldn't reach them as props, since a tab keeps the component with which
 * it was first rendered.
 */
export const TravelContext = createContext<Travel>({
  airData: [],
  hotelData: [],
  mapsApiKey: '',
  onViewTravelTabs: () => undefined,
});

/**
 * The `Record` type makes the compiler demand a header and a body for every `TravelKind`, so a new
 * kind can't be left without advice.
 */
const ADVICE: Record<TravelKind, { header: TextKey; body: TextKey }> = {
  air: { header: 'TravelDetail-Air-Flight-Update-Header', body: 'TravelDetail-Air-Flight-Update-Body' },
  hotel: { header: 'TravelDetail-Hotel-Update-Header', body: 'TravelDetail-Hotel-Update-Body' },
};

function tabStyles(theme: AppTheme) {
  const { platform } = theme.colors;
  return {
    page: { backgroundColor: platform.background2 },
    cards: { paddingHorizontal: 8 },
    advice: { paddingVertical: 24, paddingHorizontal: 24, gap: 4 },
    header: { ...theme.text.h5, color: platform.onLight },
    body: { ...theme.text.caption1, color: getTextColor(theme, platform.surface1, 70) },
  };
}

function TravelTab({
  kind,
  children,
  ...bindings
}: HeaderBindings & { kind: TravelKind; children: ReactNode }) {
  const styles = useThemedStyles(tabStyles);
  const { translate } = useLocale();
  // The effect event calls the latest callback from the context without being a dependency of the
  // effect. If the callback were a dependency, a provider that passes a new function on each
  // render would cause a new report each time.
  const reportView = useEffectEvent(useContext(TravelContext).onViewTravelTabs);
  useEffect(() => reportView(kind), [kind]);
  return (
    <CollapsibleScrollView
      {...bindings}
      showsVerticalScrollIndicator={false}
      style={styles.page}
      testID={travelTestIds.CONTENT}
    >
      <View style={styles.cards}>{children}</View>
      <View style={styles.advice}>
        <Text style={styles.header}>{translate(ADVICE[kind].header)}</Text>
        <Text style={styles.body}>{translate(ADVICE[kind].body)}</Text>
      </View>
    </CollapsibleScrollView>
  );
}

export function FlightsTab(bindings: HeaderBindings) {
  // Reading the context here renders the tab again when the provider's value changes, even if its
  // props stay the same. All flights of a group share one booking, so the first flight's booking
  // can serve as the key.
  const { airData } = useContext(TravelContext);
  return (
    <TravelTab {...bindings} kind="air">
      {airData.map((flights) => (
        <AirDetailsCardList key={flights[0]?.booking} items={flights} />
      ))}
    </TravelTab>
  );
}

export function HotelTab(bindings: HeaderBindings) {
  const { hotelData, mapsApiKey } = useContext(TravelContext);
  return (
    <TravelTab {...bindings} kind="hotel">
      {hotelData.map((stay) => (
        <HotelDetailsCard key={stay.id} stay={stay} mapsApiKey={mapsApiKey} />
      ))}
    </TravelTab>
  );
}
