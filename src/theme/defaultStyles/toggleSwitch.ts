/*
 * Describes the look of a switch and its label, with colors chosen first by default or disabled,
 * then by on or off.
 */
import { color, textOn, textStyle } from '../styleReferences';
import { styleTable } from './styleTable';

/**
 * toggle mixes its own layout properties with the nested groups thumb and track. In the default
 * state, only the track color tells on from off; when disabled, both colors are the same, which
 * leaves the thumb's position.
 */
export const toggleSwitch = styleTable({
  toggle: {
    justifyContent: 'flex-start',
    alignItems: 'center',
    flexDirection: 'row',
    flex: 1,
    maxHeight: 24,
    thumb: {
      default: {
        on: { color: color('platform.onDark') },
        off: { color: color('platform.onDark') },
      },
      disabled: {
        on: { color: color('platform.onDark', { opacity: 30 }) },
        off: { color: color('platform.onDark', { opacity: 30 }) },
      },
    },
    track: {
      default: {
        on: { color: color('action') },
        off: { color: color('platform.onLight', { opacity: 70 }) },
      },
      disabled: {
        on: { color: color('platform.disabled', { opacity: 30 }) },
        off: { color: color('platform.disabled', { opacity: 30 }) },
      },
    },
  },
  label: {
    default: textStyle('body2', { color: color('platform.onLight', { opacity: 70 }), marginLeft: 8 }),
    disabled: { color: textOn('platform.disabled', { opacity: 30 }) },
  },
});
