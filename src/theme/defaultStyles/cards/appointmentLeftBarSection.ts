/*
 * Styles a narrow vertical bar that is either a half-transparent solid or a set of slanted
 * stripes.
 */
import { color } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * Stripes are wider than the bar so that their ends stay hidden after rotation: in a 12-unit bar,
 * 150% is 18 and left -20% is -2.4, so they run from -2.4 to 15.6 before turning. overflow:
 * 'hidden' on barSection cuts off the rest. Each stripe takes 3 + 5 = 8 units of height.
 */
export const appointmentLeftBarSection = styleTable({
  barSection: { width: 12, height: '100%', marginRight: 12, overflow: 'hidden' },
  barSectionConfirmed: { opacity: 0.5, backgroundColor: color('primary') },
  barSectionPending: { opacity: 0.3 },
  strippedBars: {
    height: 3,
    width: '150%',
    marginBottom: 5,
    position: 'relative',
    left: '-20%',
    transform: [{ rotate: '-35deg' }],
    backgroundColor: color('primary'),
  },
});
