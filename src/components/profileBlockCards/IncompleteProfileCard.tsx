import { useContext } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useLocale } from '@/localization/LocaleContext';
import { keyFromData } from '@/localization/textKey';
import { ThemeContext } from '@/theme';
import { getCardTextColor } from '../cards/cardStyles';
import { MOBILE_PROFILE_FIELDS } from '../constants';
import { injectTestId } from '../testIds';
import { useAnimatedNumber } from '../useAnimatedNumber';
import { useThemedStyles } from '../useThemedStyles';
import { type AttendeeProfileFields, getIncompleteFieldsFromAttendee } from './incompleteFields';
import { profileCardStyles } from './profileCardStyles';

interface Props {
  attendee: AttendeeProfileFields;
  allFieldGroupNames: readonly string[];
  /** Whether the card has been visible on the screen. The gauge stays at zero until then. */
  viewed: boolean;
  onItemPress: () => void;
  testID?: string;
}

const MAX_LINES = 3;
const RADIUS = 45;
const HALF_CIRCLE = Math.PI * RADIUS;
const ARC = { cx: 50, cy: 50, r: RADIUS, strokeWidth: 20, fill: 'none' };

const toPercent = (share: number) => Math.round(share * 100);

function Gauge({ share, viewed, testID }: { share: number; viewed: boolean; testID: string }) {
  const { translate } = useLocale();
  const { theme } = useContext(ThemeContext);
  const themed = useThemedStyles(profileCardStyles);
  const shown = useAnimatedNumber(viewed ? share : 0, 1000);
  const { accent, primary, baseIsCloseToWhite } = theme.colors;
  const word = translate('Community-ProfileBlock-Incomplete-Text');
  const label = `${toPercent(share)}% ${word}`;
  const dashes = [HALF_CIRCLE, 2 * HALF_CIRCLE];
  return (
    <>
      <View
        {...injectTestId(`${testID}-completion-bar`)}
        accessible
        role="progressbar"
        aria-label={label}
        style={styles.gauge}
      >
        <Svg width="100%" height="100%" viewBox="-5 50 110 55">
          <Circle {...ARC} stroke={accent} strokeDasharray={dashes} />
          <Circle
            {...ARC}
            stroke={baseIsCloseToWhite ? primary : getCardTextColor(theme)}
            strokeDasharray={dashes}
            strokeDashoffset={(1 - shown) * HALF_CIRCLE}
          />
        </Svg>
      </View>
      <View accessible role="img" aria-label={label} style={styles.figure}>
        <Text {...injectTestId(`${testID}-percentage`)} style={themed.figure}>{`${toPercent(shown)}%`}</Text>
        <Text {...injectTestId(`${testID}-completion-text`)} style={themed.body}>
          {word}
        </Text>
      </View>
    </>
  );
}

/** Shows how complete the user's profile is, and which fields to fill in next. */
export function IncompleteProfileCard({
  attendee,
  allFieldGroupNames,
  viewed,
  onItemPress,
  testID = 'incomplete-profile-card',
}: Props) {
  const { translate } = useLocale();
  const themed = useThemedStyles(profileCardStyles);
  const missing = getIncompleteFieldsFromAttendee(attendee, allFieldGroupNames);
  const share = missing.length ? 1 - missing.length / allFieldGroupNames.length : 1;
  const fillable = missing.filter((name) => MOBILE_PROFILE_FIELDS.some((field) => field === name));
  const needsUpdate = missing.length > 0 && fillable.length === 0;
  return (
    <Pressable
      {...injectTestId(testID)}
      role="link"
      onPress={() => onItemPress()}
      style={[themed.card, styles.card]}
    >
      <Gauge share={share} viewed={viewed} testID={testID} />
      <View style={styles.list}>
        <Text {...injectTestId(`${testID}-description`)} style={needsUpdate ? themed.body : themed.heading}>
          {translate(`Community-ProfileBlock-Incomplete-Description${needsUpdate ? '-Update' : ''}`)}
        </Text>
        {fillable.slice(0, MAX_LINES).map((name, position) => (
          <Text key={name} {...injectTestId(`${testID}-completion-bar-${position}`)} style={themed.body}>
            {translate(keyFromData(`Community-ProfileBlock-Incomplete-${name}`))}
          </Text>
        ))}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { width: 320, maxWidth: '100%' },
  // SVG begins a circle's stroke with the lower half. The rotation turns it into the upper half.
  gauge: { width: 208, height: 104, marginTop: 32, transform: [{ rotate: '180deg' }] },
  figure: { marginTop: -44 },
  list: { flexGrow: 1, justifyContent: 'center', gap: 8, marginTop: 16 },
});
