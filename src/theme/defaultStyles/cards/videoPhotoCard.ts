/*
 * Declares the look of a card with a video or photo above a caption.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * At the maximum width of 534 the 16:9 image is about 300 high; without the limit it would keep
 * growing on tablets.
 */
export const videoPhotoCard = styleTable({
  container: {
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: color('platform.surface1'),
    elevation: 2,
    maxWidth: 534,
  },
  image: { width: '100%', aspectRatio: 16 / 9 },
  scrimOuter: {
    flex: 1,
    paddingHorizontal: 16,
    paddingVertical: 12,
    height: 88,
    justifyContent: 'center',
    backgroundColor: color('platform.surface1'),
  },
  subtitle: textStyle('caption2', { color: textOn('platform.surface1') }),
  subTitleContainer: { display: 'flex', paddingTop: 10, flexDirection: 'row', alignItems: 'center' },
});
