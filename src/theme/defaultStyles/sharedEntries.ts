/*
 * Holds entries that several tables can share.
 */
import { color, textOn, textStyle } from '../styleReferences';
import { styleTable } from './styleTable';

/**
 * Used whole by the stickers table and spread into the loading container of login, so a change
 * affects both.
 */
export const fill = styleTable({ position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 });

/**
 * The color is opaque and shadowOpacity makes it faint; elevation covers Android.
 */
export const cardShadow = styleTable({
  shadowColor: color('platform.surface2'),
  shadowOffset: { width: 0, height: 0 },
  shadowOpacity: 0.1,
  shadowRadius: 4,
  elevation: 1,
});

/**
 * Here the color itself carries the opacity, so shadowOpacity stays 1. Without elevation, Android
 * draws no shadow.
 */
export const photoShadow = styleTable({
  shadowColor: color('platform.surface2', { opacity: 10 }),
  shadowOffset: { width: 0, height: 0 },
  shadowOpacity: 1,
  shadowRadius: 4,
});

/** Badge with a number of one, two or three digits, at the corner of an icon. */
export const countBadge = styleTable({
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
});
