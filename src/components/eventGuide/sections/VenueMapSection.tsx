/*
 * Shows the venue map as a large photo card that opens the map from its picture as well as its
 * button. Without an image address there is nothing to show, so the whole section disappears,
 * title included. The section's translated title doubles as the card's title when the map has no
 * name.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { LargePhotoCard1 } from '../../largePhotoCards/LargePhotoCard1';
import { injectTestId } from '../../testIds';
import { GuideSectionTitle } from '../GuideSectionTitle';
import { guideLayout } from '../guideLayout';
import { guideTestIds } from '../testIds';

export interface VenueMapSectionProps {
  imageURL?: string | null;
  mapName?: string | null;
  onPress?: () => void;
  /**
   * Replaces the title with an empty view that has the style topContainer, while the card still
   * falls back to the translated title.
   */
  disableTitle?: boolean;
  testID?: string;
}

export const VenueMapSection = memo(function VenueMapSection({
  imageURL,
  mapName,
  onPress,
  disableTitle,
  testID = guideTestIds.VENUE_MAP,
}: VenueMapSectionProps) {
  const { translate } = useLocale();
  const { topContainer, card } = useStylesContext().styles.screens.eventGuide.venueMap;
  // Catches an empty address as well as null and undefined.
  if (!imageURL) return null;
  const title = translate('Home-VenueMap-Title');
  return (
    <View {...injectTestId(testID)}>
      {disableTitle ? <View style={topContainer} /> : <GuideSectionTitle title={title} />}
      <View style={[guideLayout.card, card]}>
        <LargePhotoCard1
          imageURL={imageURL}
          placeHolderName="venue_map_card_placeholder"
          titleText={mapName || title}
          buttonText={translate('Home-VenueMap-OpenMap')}
          onButtonPress={onPress}
          onImagePress={onPress}
          testID="venue-map-photo-card"
        />
      </View>
    </View>
  );
});
