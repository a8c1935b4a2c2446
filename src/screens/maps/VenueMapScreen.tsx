import { View } from 'react-native';
import { CollapsibleScrollView } from '@/components/collapsible/CollapsibleScrollView';
import { VenueMapSection } from '@/components/eventGuide/sections/VenueMapSection';
import { useNavigation } from '@/components/navigationHooks';
import { PhotoLightbox } from '@/components/overlays/PhotoLightbox';
import { EmptyBody } from '@/components/screen/bodies';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { centeredColumn } from '@/components/tabletLayout';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { localGql } from '@/services/gql';
import { toLoadable } from '@/services/loadable';
import { useBackToHomeScreen } from '@/shared/event/useBackToHomeScreen';
import { useScreenViewTracking } from '@/shared/tracking/screenTime';
import { STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';
import { FloorPlanListScreen } from './FloorPlanListScreen';
import { LargePhotoCard1Placeholder } from './placeholders';
import { mapTestIds } from './testIds';

const GET_VENUE_MAP = localGql(`
  query getVenueMapInfo($eventId: ID!) {
    event(eventId: $eventId) @client {
      id location
      appConfig @client { id venueMap }
      floorPlans(filters: { isVisible: true }) @client { id }
    }
  }
`);

/** The venue's image. Events that only have floor plans show the list of those instead. */
export function VenueMapScreen() {
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const navigation = useNavigation();
  const backToHome = useBackToHomeScreen();
  const query = useQuery(GET_VENUE_MAP, { variables: { eventId } });
  const { name, venueMapImageUrl } = query.data?.event?.appConfig?.venueMap ?? {};
  useScreenViewTracking({ id: 'venue_map_screen_viewed', entity_name: name ?? null });

  const refresh = () => query.refetch();
  const enlarge = (imageUri: string) =>
    navigation.navigate('ModalContent', {
      styleOverrideKey: STYLE_OVERRIDE_CONTEXT_TYPE.VENUE_MAP,
      modalContent: (
        <PhotoLightbox imageUri={imageUri} showCloseButton onDismiss={NavigationActions.goBack} />
      ),
    });

  if (!venueMapImageUrl && query.data?.event?.floorPlans.length) return <FloorPlanListScreen />;
  const isEmpty = query.data && !name;
  return (
    <LoadableScreen
      state={toLoadable(query, ({ event }) => event?.location)}
      title={isEmpty ? translate('VenueMap-Empty-PageHeader') : name || ' '}
      headerLeft={isEmpty ? undefined : backToHome}
      placeholder={<LargePhotoCard1Placeholder />}
    >
      {(location, bindings) =>
        isEmpty ? (
          <EmptyBody
            {...bindings}
            illustrationKey="venue_map_placeholder"
            subtitle={translate('VenueMap-Empty-Subtitle')}
            onRefresh={refresh}
          />
        ) : (
          <CollapsibleScrollView {...bindings} onRefresh={refresh}>
            <View style={centeredColumn}>
              <VenueMapSection
                mapName={location}
                imageURL={venueMapImageUrl}
                onPress={() => venueMapImageUrl && enlarge(venueMapImageUrl)}
                disableTitle
                testID={mapTestIds.VENUE_MAP}
              />
            </View>
          </CollapsibleScrollView>
        )
      }
    </LoadableScreen>
  );
}
