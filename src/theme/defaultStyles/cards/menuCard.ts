/*
 * Styles a full-width menu row with an icon, a title that can carry a badge, and a description
 * underneath.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * minHeight instead of height lets the row grow beyond 70 when a description is present or the
 * text wraps. flexWrap moves the badge to the next line when the title leaves no room for it. The
 * icon's right margin and the text's left padding add up, so the gap between them is 16 + 16 = 32.
 * iconDisabled changes the tint alone and goes on top of iconContainer.
 */
export const menuCard = styleTable({
  container: {
    borderRadius: 0,
    backgroundColor: color('platform.background2'),
    paddingLeft: 24,
    paddingRight: 0,
    minHeight: 70,
    flexDirection: 'column',
    alignItems: 'flex-start',
    justifyContent: 'center',
  },
  contentContainer: { flexDirection: 'row' },
  textContainer: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', paddingLeft: 16 },
  badgeContainer: {
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color('platform.onLight', { opacity: 6 }),
    borderRadius: 3,
    paddingVertical: 4,
    paddingHorizontal: 6,
  },
  badge: textStyle('caption2Active', { color: color('platform.onLight', { opacity: 70 }) }),
  iconContainer: {
    marginRight: 16,
    tintColor: color('platform.onLight'),
    display: 'flex',
    flexDirection: 'row',
    alignItems: 'center',
  },
  iconDisabled: { tintColor: color('platform.onLight', { opacity: 20 }) },
  descriptionContainer: { paddingTop: 8 },
  description: textStyle('body2', { color: textOn('platform.surface1', { opacity: 70 }) }),
});
