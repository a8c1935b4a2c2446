/*
 * Styles a round social media button that is either attached (filled) or unattached (dotted
 * outline), with pressed and disabled looks and a small remove icon in the corner. The icon
 * colours are tied by path to the matching button backgrounds.
 */
import { color, textOn } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * The attached state makes the border transparent instead of removing it, so the 2-unit width
 * stays and the button does not change its inner size between states. The 32-unit button is
 * centred in 48, so it starts 8 units in; the remove icon covers 2 to 12 units from the top right
 * and so overlaps the button's box. attachedActive uses the same lightness shift of -18 for button
 * and remove icon, which keeps them matched.
 */
export const socialMedia = styleTable({
  container: {
    position: 'relative',
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
  button: {
    base: {
      width: 32,
      height: 32,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 16,
      borderWidth: 2,
      borderStyle: 'dotted',
    },
    attached: { backgroundColor: color('action'), borderColor: 'transparent' },
    unattached: { backgroundColor: 'transparent', borderColor: color('platform.onLight', { opacity: 30 }) },
    active: { backgroundColor: 'rgba(0,0,0,0.25)' },
    attachedActive: { backgroundColor: color('action', { lightness: -18 }) },
    disabled: { backgroundColor: color('platform.disabled') },
  },
  icon: {
    base: { width: 14, height: 14 },
    attached: { tintColor: textOn('defaultStyles.buttons.socialMedia.button.attached.backgroundColor') },
    disabled: {
      tintColor: textOn('defaultStyles.buttons.socialMedia.button.disabled.backgroundColor', { opacity: 30 }),
    },
  },
  removeIcon: {
    base: { position: 'absolute', right: 2, top: 2, width: 10, height: 10 },
    attached: { tintColor: color('action') },
    attachedActive: { tintColor: color('action', { lightness: -18 }) },
  },
});
