import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Polygon } from 'react-native-svg';
import { getTextColor, ThemeContext, useStylesContext } from '@/theme';
import { Photo } from '../images/Photo';
import { OptionalText } from '../OptionalText';
import { usePhotoSize } from '../overlays/usePhotoSize';
import {
  type CardDesign,
  EVENT_BORDER_OPTIONS,
  EVENT_BRANDING_OPTIONS,
  fitLogo,
  isLeftAligned,
  LOGO_BOX,
  toValidCardDesign,
} from './cardDesign';

export interface CardBranding {
  cardDesign?: CardDesign | null;
  eventIconUrl?: string | null;
  logoImageUrl?: string | null;
}

interface Props extends CardBranding {
  backgroundColor: string;
  iconRingColor?: string;
  /** Maximum width. By default, the card takes the full width of its parent. */
  width?: number;
  footerLabel?: string | null;
  testID?: string;
  brandingTestIds?: { icon: string; logo: string };
  children: ReactNode;
}

function useLogoImageDimensions(logoUrl: string) {
  const logo = usePhotoSize(logoUrl);
  return logo.is === 'known' && logo.size.height > 0 ? fitLogo(logo.size) : ({ height: '100%' } as const);
}

function Logo({ uri, testID }: { uri: string; testID: string }) {
  const dimensions = useLogoImageDimensions(uri);
  return (
    <View style={styles.logo}>
      <Photo uri={uri} contentFit="contain" contentPosition="left" style={dimensions} testID={testID} />
    </View>
  );
}

/** The slanted edge of a band. The view box is 100 wide, and is stretched to the width of the card. */
function Wedge({ height, points, color }: { height: number; points: string; color: string }) {
  return (
    <Svg aria-hidden width="100%" height={height} viewBox={`0 0 100 ${height}`} preserveAspectRatio="none">
      <Polygon points={points} fill={color} />
    </Svg>
  );
}

/** The bands in the event's color above and below a profile card, with the event's icon or logo. */
export function ProfileCardFrame({
  cardDesign,
  eventIconUrl,
  logoImageUrl,
  backgroundColor,
  iconRingColor = '#FFF',
  width,
  footerLabel,
  testID = 'profile-card',
  brandingTestIds = { icon: `${testID}-event-icon-image`, logo: `${testID}-logo-image` },
  children,
}: Props) {
  const { theme } = useContext(ThemeContext);
  const { shadow } = useStylesContext().styles.profiles.profileCard;
  const { border, eventBranding } = toValidCardDesign(cardDesign);
  const isSlanted = border === EVENT_BORDER_OPTIONS.Slanted;
  const shape = isSlanted ? slanted : straight;
  const { primary } = theme.colors;
  const textAlign = !isSlanted && isLeftAligned(cardDesign) ? 'left' : 'right';
  return (
    <View style={[shadow, styles.card, { backgroundColor, maxWidth: width }]} testID={testID}>
      <View style={[styles.top, shape.top, { backgroundColor: primary }]} />
      {children}
      {isSlanted && (
        <>
          <View style={styles.topWedge}>
            <Wedge height={34} points="0,0 100,0 100,4 0,34" color={primary} />
          </View>
          <View style={styles.bottomWedge}>
            <Wedge height={33} points="0,30 100,0 100,33 0,33" color={primary} />
          </View>
        </>
      )}
      <View style={[styles.bottom, shape.bottom, { backgroundColor: primary }]}>
        <OptionalText
          style={[theme.text.caption1Active, { textAlign, color: getTextColor(theme, primary) }]}
          testID={`${testID}-footer-label`}
        >
          {footerLabel?.toUpperCase()}
        </OptionalText>
      </View>
      {eventBranding === EVENT_BRANDING_OPTIONS.EventIcon && eventIconUrl ? (
        <Photo
          uri={eventIconUrl}
          placeholderName="event_icon_on_light"
          style={[styles.icon, shape.icon, { backgroundColor, borderColor: iconRingColor }]}
          testID={brandingTestIds.icon}
        />
      ) : null}
      {eventBranding === EVENT_BRANDING_OPTIONS.Logo && logoImageUrl ? (
        <Logo uri={logoImageUrl} testID={brandingTestIds.logo} />
      ) : null}
    </View>
  );
}

const RADIUS = 12;

const styles = StyleSheet.create({
  card: { width: '100%', alignSelf: 'center', borderRadius: RADIUS },
  top: { borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
  bottom: { paddingHorizontal: 16, borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS },
  // Both wedges overlap their band, so that no thin line shows between them.
  topWedge: { position: 'absolute', top: 46, left: 0, right: 0, pointerEvents: 'none' },
  bottomWedge: { marginBottom: -1 },
  icon: { position: 'absolute', left: 32, width: 74, height: 74, borderRadius: 36, borderWidth: 1 },
  logo: { position: 'absolute', top: 16, left: 24, ...LOGO_BOX },
});

const straight = StyleSheet.create({
  top: { height: 64 },
  icon: { top: 32 },
  bottom: { minHeight: 64, paddingTop: 24 },
});

const slanted = StyleSheet.create({
  top: { height: 50 },
  icon: { top: 40 },
  bottom: { minHeight: 42, paddingTop: 2 },
});
