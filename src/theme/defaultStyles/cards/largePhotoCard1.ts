/*
 * Styles a photo card with a solid caption strip laid over the bottom of the picture, and a
 * dimming layer for the pressed state.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { fill, photoShadow } from '../sharedEntries';
import { styleTable } from '../styleTable';

/**
 * The shadow is kept apart from container because hidden overflow, needed to round the photo's
 * corners, would also cut off an iOS shadow on the same view. elevation comes after the spread, so
 * 2 replaces any value from photoShadow. The strip covers part of the photo: at 320 wide the image
 * is 240 high, and 64 of that is hidden, leaving 176.
 */
export const largePhotoCard1 = styleTable({
  shadow: { ...photoShadow, elevation: 2 },
  container: {
    position: 'relative',
    alignSelf: 'stretch',
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: color('platform.surface1'),
  },
  image: { width: '100%', aspectRatio: 4 / 3 },
  dimmer: {
    base: fill,
    active: { backgroundColor: color('platform.surface2', { opacity: 20 }) },
  },
  scrimOuter: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    right: 0,
    paddingHorizontal: 16,
    height: 64,
    justifyContent: 'center',
    backgroundColor: color('platform.surface1'),
  },
  scrimMiddle: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  scrimInner: { flex: 1, paddingRight: 24 },
  button: { height: 'auto' },
  title: textStyle('h5', { color: textOn('platform.surface1') }),
  subTitleContainer: { display: 'flex', flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: 2 },
  subtitle: textStyle('body2', { color: textOn('platform.surface1') }),
});
