/*
 * Styles a photo card with a centred line of text on a translucent dark strip across the bottom.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { fill } from '../sharedEntries';
import { styleTable } from '../styleTable';

/**
 * The strip's height is a share of the card: a photo 320 wide is 240 high, so 25% gives 60 units.
 * On press, two layers react: the dimmer gains a 20% tint and the strip goes from 70% to full
 * colour. Both active entries hold just a background and rely on base for position.
 */
export const largePhotoCard2 = styleTable({
  container: {
    position: 'relative',
    alignSelf: 'stretch',
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: color('platform.surface2'),
    shadowColor: color('platform.surface2'),
    shadowOpacity: 0.1,
    shadowRadius: 4,
    elevation: 1,
  },
  image: { width: '100%', aspectRatio: 4 / 3 },
  dimmer: {
    base: fill,
    active: { backgroundColor: color('platform.surface2', { opacity: 20 }) },
  },
  scrim: {
    base: {
      position: 'absolute',
      left: 0,
      bottom: 0,
      right: 0,
      paddingHorizontal: 16,
      height: '25%',
      justifyContent: 'center',
      alignItems: 'center',
      backgroundColor: color('platform.surface2', { opacity: 70 }),
    },
    active: { backgroundColor: color('platform.surface2') },
  },
  text: textStyle('h6', { color: textOn('platform.surface2') }),
});
