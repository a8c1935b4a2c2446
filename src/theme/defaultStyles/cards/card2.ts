/*
 * Styles a card with an optional badge, a title, a subtitle with an icon, a background image and a
 * list of action rows underneath. The main area and the actions have separate button entries, so
 * each can respond to presses on its own. Colours are mostly one dark palette entry at several
 * opacities, which sets the order of emphasis.
 */
import { color, textStyle } from '../../styleReferences';
import { cardShadow } from '../sharedEntries';
import { styleTable } from '../styleTable';

/**
 * Negative margins tighten gaps set elsewhere, so change them in pairs: the badge's marginBottom
 * of -8 against the title's marginTop of 16 leaves 8 units, and subtitleContainer's -8 takes the
 * 24 below the content down to 16 when it comes last. Every action row draws a 0.5 top line, and
 * firstItem removes it, so firstItem must be applied after actions.button. subtitleIconProps and
 * the iconProps entries hold a colour alone, apart from the layout styles of the same icons.
 */
export const card2 = styleTable({
  container: { backgroundColor: color('platform.surface1'), borderRadius: 8, marginBottom: 2 },
  badge: textStyle('caption2Active', {
    color: color('platform.onLight', { opacity: 70 }),
    backgroundColor: color('platform.onLight', { opacity: 6 }),
    alignSelf: 'flex-start',
    borderRadius: 3,
    padding: 4,
    marginBottom: -8,
    marginLeft: 8,
  }),
  button: { alignItems: 'flex-start' },
  contentContainer: { marginHorizontal: 16, marginBottom: 24 },
  contentTextContainer: { alignItems: 'flex-start', width: '100%' },
  title: textStyle('h5', { color: color('platform.onLight'), marginTop: 16 }),
  subtitleContainer: {
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    marginTop: 8,
    marginBottom: -8,
  },
  subtitle: textStyle('body2', { color: color('platform.onLight', { opacity: 70 }) }),
  subtitleIcon: { marginRight: 4 },
  subtitleIconProps: { color: color('platform.onLight', { opacity: 50 }) },
  backgroundImage: { flex: 1, position: 'absolute', right: 0, top: 8 },
  onPress: { backgroundColor: color('platform.background2') },
  touchableOpacity: { paddingTop: 8, backgroundColor: color('platform.surface1'), borderRadius: 8 },
  actions: {
    icon: { marginRight: 4 },
    iconProps: { color: color('action') },
    text: textStyle('h6', { color: color('action') }),
    button: {
      padding: 0,
      marginLeft: 16,
      paddingTop: 16,
      paddingBottom: 16,
      flexDirection: 'row',
      alignItems: 'center',
      borderTopColor: color('platform.onLight', { opacity: 10 }),
      borderTopWidth: 0.5,
    },
    firstItem: { borderTopWidth: 0 },
    badge: {
      container: {
        flexDirection: 'row',
        alignItems: 'center',
        flex: 1,
        justifyContent: 'flex-end',
        paddingRight: 8,
      },
      iconProps: { color: color('platform.onLight', { opacity: 70 }) },
      text: textStyle('caption2Active'),
    },
  },
  shadow: cardShadow,
});
