/*
 * Styles a fixed-width card for a pending request: a round avatar with a photo or monogram, a
 * name, two lines of detail and a wrapping row of buttons.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { cardShadow } from '../sharedEntries';
import { styleTable } from '../styleTable';

/**
 * In React Native, paddingTop and paddingBottom take priority over paddingVertical, so the card
 * uses 24 and the 16 has no effect. The avatar's hidden overflow cuts the square photo into a
 * circle, 96 wide with radius 48. The photo is absolutely positioned, so it does not push the
 * monogram aside. The button row is 250 wide in a 300 card, leaving 25 units on each side.
 */
export const pendingRequestCard = styleTable({
  container: {
    backgroundColor: color('platform.surface1'),
    borderRadius: 8,
    paddingVertical: 16,
    paddingTop: 24,
    width: 300,
    alignItems: 'center',
    paddingBottom: 24,
    position: 'relative',
  },
  shadow: cardShadow,
  touchable: { alignItems: 'center', marginBottom: 16, flex: 1 },
  avatar: {
    justifyContent: 'center',
    alignItems: 'center',
    height: 96,
    width: 96,
    borderRadius: 48,
    overflow: 'hidden',
    position: 'relative',
  },
  avatarBackground: { backgroundColor: color('secondary') },
  monogram: textStyle('h1', { color: textOn('primary') }),
  photo: { alignSelf: 'center', height: 96, width: 96, position: 'absolute', flex: 1 },
  name: textStyle('h3', { color: color('platform.onLight'), marginTop: 28 }),
  title: textStyle('body1', { color: color('platform.onLight', { opacity: 70 }), marginTop: 4 }),
  company: textStyle('body1', { color: color('platform.onLight', { opacity: 70 }), marginTop: 4 }),
  buttonWrapper: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', width: 250 },
  buttonContainer: { alignItems: 'center', justifyContent: 'center' },
});
