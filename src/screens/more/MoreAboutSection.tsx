import { Text, useWindowDimensions, View } from 'react-native';
import { StaticGoogleMap } from '@/components/maps/StaticGoogleMap';
import { getDarkBlockMenuStyles } from '@/components/menus/getDarkBlockMenuStyles';
import { injectTestId } from '@/components/testIds';
import { TruncatedRTRText } from '@/components/truncatedText/TruncatedRTRText';
import { TruncatedText } from '@/components/truncatedText/TruncatedText';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { moreTestIds } from './testIds';

interface About {
  description?: string | null;
  richTextDescription?: string | null;
}

interface Place {
  location?: string | null;
  latitude?: number | null;
  longitude?: number | null;
  googleMapApiKey: string;
}

export interface MoreAboutSectionProps extends About, Place {
  showAboutInfo?: boolean;
  showEventLocation?: boolean;
}

const MAP_HEIGHT = 250;

function useLook() {
  const look = useStylesContext().styles.screens.more;
  const onDark = useThemedStyles(getDarkBlockMenuStyles)?.text;
  return {
    ...look,
    aboutInfoTitle: [look.aboutInfoTitle, onDark],
    aboutInfoDescription: [look.aboutInfoDescription, onDark],
  };
}

function AboutInfo({ description, richTextDescription }: About) {
  const { translate } = useLocale();
  const look = useLook();
  const shared = {
    testID: moreTestIds.ABOUT,
    textStyle: look.aboutInfoDescription,
    expandLabel: translate('More-About-Show-More'),
    collapseLabel: translate('More-About-Show-Less'),
  };
  return (
    <View style={look.aboutInfoContainer}>
      <Text role="heading" {...injectTestId(moreTestIds.ABOUT_TITLE)} style={look.aboutInfoTitle}>
        {translate('More-About')}
      </Text>
      <View style={look.aboutInfoDescriptionView}>
        {richTextDescription ? (
          <TruncatedRTRText
            {...shared}
            text={richTextDescription}
            tagsStyles={look.tagsStyles}
            richTextWrapper={look.richTextWrapper}
          />
        ) : description ? (
          <TruncatedText {...shared} text={description} numberOfLines={3} />
        ) : null}
      </View>
    </View>
  );
}

function EventLocation({ location, latitude, longitude, googleMapApiKey }: Place) {
  const { translate } = useLocale();
  const look = useLook();
  const width = Math.floor(useWindowDimensions().width);
  const hasPoint =
    typeof latitude === 'number' && typeof longitude === 'number' && (latitude !== 0 || longitude !== 0);
  return (
    <View {...injectTestId(moreTestIds.LOCATION)}>
      <Text role="heading" {...injectTestId(moreTestIds.LOCATION_TITLE)} style={look.aboutInfoTitle}>
        {translate('More-Location')}
      </Text>
      <View
        {...injectTestId(moreTestIds.LOCATION_VIEW)}
        style={[look.aboutInfoDescriptionView, look.aboutInfoLocation]}
      >
        <Text {...injectTestId(moreTestIds.LOCATION_TEXT)} style={look.aboutInfoDescription}>
          {location}
        </Text>
      </View>
      {hasPoint && (
        <StaticGoogleMap
          {...{ latitude, longitude, width }}
          height={MAP_HEIGHT}
          apiKey={googleMapApiKey}
          label={location ?? ''}
          enableNavigation
          testID={moreTestIds.MAP}
        />
      )}
    </View>
  );
}

/** What the event is about, and where it takes place. */
export function MoreAboutSection({ showAboutInfo, showEventLocation, ...event }: MoreAboutSectionProps) {
  const look = useLook();
  const hasAbout = showAboutInfo && (event.description || event.richTextDescription);
  if (!hasAbout && !(showEventLocation && event.location)) return null;
  return (
    <View style={look.aboutAndLocationContainer}>
      {showAboutInfo ? <AboutInfo {...event} /> : null}
      {showEventLocation ? <EventLocation {...event} /> : null}
    </View>
  );
}
