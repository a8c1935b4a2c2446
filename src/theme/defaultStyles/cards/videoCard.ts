/*
 * Declares the look of a video card: a 16:9 frame with a duration label over its corner.
 */
import { color } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * The label's radius of 10 exceeds half its height, 9.5, which makes its ends fully round.
 */
export const videoCard = styleTable({
  container: { aspectRatio: 16 / 9, backgroundColor: color('platform.surface2') },
  centerContent: { flex: 1, justifyContent: 'center', alignItems: 'center' },
  durationContent: {
    flexWrap: 'wrap',
    position: 'absolute',
    justifyContent: 'center',
    alignItems: 'center',
    right: 8,
    bottom: 8,
    height: 19,
    paddingHorizontal: 6,
    borderRadius: 10,
    backgroundColor: color('platform.surface2', { opacity: 80 }),
  },
  durationText: { fontSize: 11, color: color('platform.surface1') },
});
