/*
 * Styles a photo card whose caption sits below the picture, so the photo stays fully visible. The
 * caption holds a title and a smaller line with a tinted icon.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { fill, photoShadow } from '../sharedEntries';
import { styleTable } from '../styleTable';

/**
 * scrimOuter has no absolute position, so it takes up its own space in the column instead of
 * covering the image. maxWidth stops the card from growing on wide screens: at 534 the photo is
 * 534 * 3 / 4 = 400.5 units high. In shadow, elevation follows the spread so that its 2 wins over
 * photoShadow.
 */
export const largePhotoCard3 = styleTable({
  shadow: { ...photoShadow, elevation: 2 },
  container: {
    position: 'relative',
    alignSelf: 'stretch',
    borderRadius: 8,
    marginBottom: 20,
    overflow: 'hidden',
    backgroundColor: color('platform.surface1'),
    elevation: 2,
    maxWidth: 534,
  },
  image: { width: '100%', aspectRatio: 4 / 3 },
  dimmer: {
    base: fill,
    active: { backgroundColor: color('platform.surface2', { opacity: 20 }) },
  },
  scrimOuter: {
    flex: 1,
    paddingHorizontal: 16,
    height: 88,
    justifyContent: 'center',
    backgroundColor: color('platform.surface1'),
  },
  scrimMiddle: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  scrimInner: { flex: 1, paddingRight: 24 },
  title: textStyle('h5', { color: textOn('platform.surface1') }),
  subTitleContainer: { display: 'flex', paddingTop: 5, flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: 4, tintColor: color('platform.onLight', { opacity: 70 }) },
  subtitle: textStyle('caption2', { color: color('platform.onLight', { opacity: 70 }) }),
});
