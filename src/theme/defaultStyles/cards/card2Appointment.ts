/*
 * Styles an appointment card: a coloured bar on the left, a schedule icon with the title, a
 * subtitle row and a faded image on the right. The row container lays these out from left to
 * right, and the text column takes 90% of the width of its parent.
 */
import { color, textStyle } from '../../styleReferences';
import { cardShadow } from '../sharedEntries';
import { styleTable } from '../styleTable';

/**
 * The background image hangs 32 units past the right edge, and contentAndImageContainer's hidden
 * overflow trims it; without that, the image would spill outside the card. barSection rounds its
 * left corners by 8 to follow the container's radius, so change both together. The icon's top
 * margin is 20 against the title's 16, which sets it 4 units lower, beside the first line when a
 * title wraps.
 */
export const card2Appointment = styleTable({
  container: { backgroundColor: color('platform.surface1'), borderRadius: 8, marginBottom: 2 },
  contentAndImageContainer: {
    overflow: 'hidden',
    width: '100%',
    flexDirection: 'row',
    alignItems: 'flex-start',
  },
  contentContainer: { marginBottom: 24, flexDirection: 'row', alignItems: 'flex-start' },
  contentTextContainer: { alignItems: 'flex-start', width: '90%' },
  iconAndTitleContainer: { flexDirection: 'row', alignItems: 'center' },
  scheduleIcon: { width: 16, height: 16, marginLeft: 4, marginTop: 20, alignSelf: 'flex-start' },
  scheduleIconColorProps: { color: color('platform.onLight') },
  button: { alignItems: 'flex-start' },
  title: textStyle('h5', { color: color('platform.onLight'), marginTop: 16, marginLeft: 4 }),
  subtitleContainer: {
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    marginTop: 8,
    marginLeft: 4,
  },
  subtitle: textStyle('body2', { color: color('platform.onLight', { opacity: 70 }), width: '90%' }),
  subtitleIcon: { marginRight: 4, marginTop: 4, alignSelf: 'flex-start' },
  subtitleIconProps: { color: color('platform.onLight', { opacity: 50 }) },
  backgroundImage: { flex: 1, position: 'absolute', right: -32, top: 8, opacity: 0.9 },
  onPress: { backgroundColor: color('platform.background2') },
  touchableOpacity: { backgroundColor: color('platform.surface1'), borderRadius: 8 },
  shadow: cardShadow,
  barSection: { marginRight: 2, borderTopLeftRadius: 8, borderBottomLeftRadius: 8 },
});
