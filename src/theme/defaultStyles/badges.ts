import { color, textOn, textStyle } from '../styleReferences';
import { styleTable } from './styleTable';

export const badges = styleTable({
  notificationBadge: {
    badge: {
      position: 'absolute',
      left: 18,
      top: 0,
      display: 'flex',
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 10,
      height: 20,
      width: 20,
      backgroundColor: color('platform.notification'),
    },
    badgeDouble: { width: 26 },
    badgeTriple: { width: 36 },
    badgeText: textStyle('caption2Active', { color: textOn('platform.onLight') }),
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
