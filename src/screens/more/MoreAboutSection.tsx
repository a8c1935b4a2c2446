/*
 * Shows the event's description and its location, each under its own heading and behind its own
 * flag. `MoreAboutSection` first decides whether there is anything to show, then passes the same
 * event fields to `AboutInfo` and `EventLocation`. Both take their text styles from
 * `useAboutStyles`, which adapts them to a dark menu. The location may come with a static map.
 */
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

/**
 * If both texts are present, the rich one is shown and the plain one is ignored.
 */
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

function useAboutStyles() {
  const styles = useStylesContext().styles.screens.more;
  // Undefined if the theme supplies no such styles, and React Native skips undefined entries in a
  // style array. It stands last in the arrays below, so its colours win over the base style.
  const onDark = useThemedStyles(getDarkBlockMenuStyles)?.text;
  return {
    ...styles,
    aboutInfoTitle: [styles.aboutInfoTitle, onDark],
    aboutInfoDescription: [styles.aboutInfoDescription, onDark],
  };
}

function AboutInfo({ description, richTextDescription }: About) {
  const { translate } = useLocale();
  const styles = useAboutStyles();
  // Only one of the two text components is rendered, so they can share the test ID, and both look
  // and expand alike.
  const shared = {
    testID: moreTestIds.ABOUT,
    textStyle: styles.aboutInfoDescription,
    expandLabel: translate('More-About-Show-More'),
    collapseLabel: translate('More-About-Show-Less'),
  };
  return (
    <View style={styles.aboutInfoContainer}>
      <Text role="heading" {...injectTestId(moreTestIds.ABOUT_TITLE)} style={styles.aboutInfoTitle}>
        {translate('More-About')}
      </Text>
      <View style={styles.aboutInfoDescriptionView}>
        {richTextDescription ? (
          <TruncatedRTRText
            {...shared}
            text={richTextDescription}
            tagsStyles={styles.tagsStyles}
            richTextWrapper={styles.richTextWrapper}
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
  const styles = useAboutStyles();
  // The window's width can be a fraction. Rounding down, as from 411.4 to 411, gives the map a
  // whole number that is never wider than the window.
  const width = Math.floor(useWindowDimensions().width);
  // Zero for both coordinates counts as no position. A single zero is valid: latitude 0 with
  // longitude 32.5 lies on the equator and gets a map.
  const hasPoint =
    typeof latitude === 'number' && typeof longitude === 'number' && (latitude !== 0 || longitude !== 0);
  // The address is shown with or without a map, and it also serves as the map's label.
  return (
    <View {...injectTestId(moreTestIds.LOCATION)}>
      <Text role="heading" {...injectTestId(moreTestIds.LOCATION_TITLE)} style={styles.aboutInfoTitle}>
        {translate('More-Location')}
      </Text>
      <View
        {...injectTestId(moreTestIds.LOCATION_VIEW)}
        style={[styles.aboutInfoDescriptionView, styles.aboutInfoLocation]}
      >
        <Text {...injectTestId(moreTestIds.LOCATION_TEXT)} style={styles.aboutInfoDescription}>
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

/** The event's description and location. */
export function MoreAboutSection({ showAboutInfo, showEventLocation, ...event }: MoreAboutSectionProps) {
  const styles = useAboutStyles();
  // Checks for truthy values, so an empty description counts as missing, just like null.
  const hasAbout = showAboutInfo && (event.description || event.richTextDescription);
  // One part must be both switched on and filled for anything to appear. Coordinates without an
  // address aren't enough: with no description either, the result is null and no map is shown.
  if (!hasAbout && !(showEventLocation && event.location)) return null;
  return (
    <View style={styles.aboutAndLocationContainer}>
      {showAboutInfo ? <AboutInfo {...event} /> : null}
      {showEventLocation ? <EventLocation {...event} /> : null}
    </View>
  );
}
