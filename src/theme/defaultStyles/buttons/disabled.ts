/*
 * Provides the muted overrides a button takes on when it is disabled: background, text, icon and a
 * flattened shadow.
 */
import { color, textOn } from '../../styleReferences';
import { disabledButtonBackground } from '../slots';
import { styleTable } from '../styleTable';

/**
 * React Native draws shadows from the shadow properties on iOS and from elevation on Android, so
 * both are zeroed to flatten a raised button on either platform.
 */
export const disabled = styleTable({
  container: {
    backgroundColor: color('platform.disabled'),
    shadowOpacity: 0,
    shadowOffset: { width: 0, height: 0 },
    shadowRadius: 0,
    elevation: 0,
  },
  text: { color: textOn(disabledButtonBackground, { opacity: 30 }) },
  icon: { tintColor: textOn(disabledButtonBackground, { opacity: 30 }) },
});
