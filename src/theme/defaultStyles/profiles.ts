/*
 * Gathers the look of the profile area: the card, avatar, connection status, visibility notice and
 * the edit forms. The entries are grouped by component, and colors are given as theme paths
 * through `color`, `textOn` and `textStyle` rather than as fixed values, so a change of palette
 * reaches them together. Some leaves, such as `iconColor`, are bare colors and not style objects,
 * so they have to be passed as a color value and can't be put into a `style` list. Opacities given
 * to `color` and `textOn` are whole percentages such as 20, while `shadowOpacity` is React
 * Native's own fraction, here 0.2.
 */
import { color, textOn, textStyle } from '../styleReferences';
import { styleTable } from './styleTable';

/**
 * The two straight and two slanted parts of the card frame must keep the same color, or the frame
 * shows seams. The slants color just one side border, the usual way to draw a diagonal edge. In
 * `avatarBase`, `overflow: 'hidden'` clips the absolutely positioned photo to the avatar's box.
 * `avatarConnected` repeats the border width of 3 and changes only the color, so a connected
 * avatar keeps its size; change both widths together. The restricted texts in `headlineEdit` take
 * the color of their normal counterparts at 70 percent, which makes them look inactive without a
 * second palette entry.
 */
export const profiles = styleTable({
  profileCard: {
    shadow: {
      shadowColor: color('platform.surface2'),
      shadowOffset: { width: 0, height: 4 },
      shadowOpacity: 0.2,
      shadowRadius: 20,
      elevation: 1,
    },
    frameTop: { backgroundColor: color('primary') },
    frameBottomSlant: { borderRightColor: color('primary') },
    frameTopSlant: { borderLeftColor: color('primary') },
    frameBottom: { backgroundColor: color('primary') },
    nameText: textStyle('h3', { color: color('platform.surface2') }),
    companyText: textStyle('body1', { color: color('platform.surface2') }),
    pronounText: textStyle('body2', { color: color('platform.onLight') }),
    footerLabel: textStyle('caption1Active', { color: color('platform.onDark') }),
    hiddenAttendeeContainer: { backgroundColor: color('platform.background2') },
    hiddenIcon: { tintColor: color('platform.onLight', { opacity: 50 }) },
  },
  gameStats: {
    container: { backgroundColor: color('platform.surface1') },
    statsTitle: textStyle('caption1', { color: color('platform.onLight') }),
    rankPoints: textStyle('body1', { color: color('platform.onLight') }),
  },
  avatarBase: {
    monogram: textStyle('h5', { color: textOn('primary') }),
    avatar: { justifyContent: 'center', alignItems: 'center', overflow: 'hidden', position: 'relative' },
    squareAvatar: {
      justifyContent: 'center',
      alignItems: 'center',
      overflow: 'hidden',
      position: 'relative',
    },
    avatarBackground: { backgroundColor: color('primary') },
    photo: { alignSelf: 'center', position: 'absolute', flex: 1 },
    avatarBorder: { borderColor: color('platform.surface1'), borderWidth: 3, borderStyle: 'solid' },
  },
  avatarConnected: {
    avatarBorder: { borderColor: color('action'), borderWidth: 3, borderStyle: 'solid' },
  },
  connections: {
    linkText: textStyle('body2', { color: color('action') }),
    bodyText: textStyle('body2', { color: color('platform.onLight') }),
    descriptionText: textStyle('body2', { color: color('platform.onLight') }),
  },
  primaryAddress: {
    iconColor: color('platform.onLight'),
    address: textStyle('body1', { color: color('platform.onLight') }),
  },
  columnSeparator: { borderRightWidth: 1, borderColor: color('platform.onLight', { opacity: 20 }) },
  headline: {
    headlineText: textStyle('h3'),
    iconColor: color('secondary'),
  },
  socialMediaLinks: {
    container: { backgroundColor: color('platform.surface1') },
    title: textStyle('caption1', { color: color('platform.onLight') }),
  },
  connectionStatus: {
    container: { backgroundColor: color('platform.surface1') },
    iconContainer: { backgroundColor: color('secondary', { opacity: 10 }) },
    iconColor: color('secondary'),
    connectionText: textStyle('body2', { color: textOn('platform.background1', { opacity: 70 }) }),
    connectedText: textStyle('caption1Active', { color: color('platform.onLight', { opacity: 70 }) }),
    linkText: textStyle('body2', { fontWeight: 'bold', color: color('action') }),
  },
  networkMatch: {
    container: { backgroundColor: color('platform.surface1') },
    text: textStyle('body2'),
  },
  profileVisibilityStyles: {
    visibilityTitle: textStyle('h4', { fontWeight: 'bold', color: color('platform.onLight') }),
    visibilityBody: textStyle('body2', { color: color('platform.onLight') }),
    visibilityHiddenTitle: textStyle('h4', { fontWeight: 'bold', color: color('platform.onDark') }),
    visibilityHiddenBody: textStyle('body2', { color: color('platform.onDark') }),
    radioContainer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  },
  profileEdit: {
    container: { backgroundColor: color('platform.background1') },
    form: {
      container: { paddingHorizontal: 24, paddingVertical: 32 },
      textInput: { paddingTop: 24 },
    },
    editPhoto: { backgroundColor: color('platform.surface2', { opacity: 80 }) },
    icon: { tintColor: textOn('platform.onLight') },
    text: textStyle('body2', { color: textOn('platform.onLight') }),
    noProfilePicture: { backgroundColor: color('platform.surface2', { opacity: 80 }) },
  },
  headlineEdit: {
    container: { backgroundColor: color('platform.background1') },
    title: textStyle('h4', { fontWeight: 'bold', color: textOn('platform.surface1') }),
    restrictedTitle: textStyle('h4', {
      fontWeight: 'bold',
      color: textOn('platform.surface1', { opacity: 70 }),
    }),
    restrictedHeadline: textStyle('h4', {
      fontWeight: 'normal',
      color: textOn('platform.surface1', { opacity: 70 }),
    }),
    description: textStyle('body2', { color: textOn('platform.disabled', { opacity: 70 }) }),
    input: textStyle('input', { color: textOn('platform.onLight') }),
    restrictedInput: textStyle('input', { color: textOn('platform.onLight', { opacity: 70 }) }),
  },
});
