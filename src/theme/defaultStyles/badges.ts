/*
 * Style entries for notification dots and the networking match badge, with colors and text styles
 * given as references.
 */
import { color, textStyle } from '../styleReferences';
import { countBadge } from './sharedEntries';
import { styleTable } from './styleTable';

/**
 * `countBadge` is spread first, so an entry of the same name below would replace the shared one.
 * The dots differ only in position.
 */
export const badges = styleTable({
  notificationBadge: {
    ...countBadge,
    profileBadgeDot: { badge: { top: 5, height: 8, width: 8 } },
    scheduleBadgeDot: { badge: { top: 2, left: 20, height: 8, width: 8 } },
    scheduleHeaderAppointmentIconDot: { badge: { top: 10, height: 8, width: 8, left: 32 } },
  },
  networkingMatchBadge: {
    default: {
      container: {
        backgroundColor: color('primary'),
        alignSelf: 'center',
        borderRadius: 25,
        paddingVertical: 4,
        paddingHorizontal: 10,
      },
      text: textStyle('body2', { color: color('platform.background1'), textAlign: 'center' }),
    },
  },
});
