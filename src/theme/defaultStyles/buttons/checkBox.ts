/*
 * Styles a check box row: a bordered square with filled and unfilled looks, a check mark inside it
 * and a caption beside it.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * The disabled group carries colours without sizes, so it has to be layered over the normal
 * entries; disabled.checkMark, for example, has no size of its own. The box is 14 wide with a 1.5
 * border, which leaves 14 - 3 = 11 units inside for the 10-unit mark.
 */
export const checkBox = styleTable({
  container: { flexDirection: 'row', alignItems: 'center' },
  text: textStyle('body2', { color: textOn('platform.surface1'), textAlign: 'center' }),
  box: { width: 14, height: 14, alignItems: 'center', borderRadius: 2, borderWidth: 1.5, margin: 15 },
  filled: { backgroundColor: color('action'), borderColor: color('action') },
  unfilled: { borderColor: color('platform.onLight', { opacity: 70 }) },
  checkMark: {
    color: textOn('action'),
    size: { width: 10, height: 10 },
  },
  disabled: {
    text: { color: textOn('platform.surface1', { opacity: 30 }) },
    unfilled: { borderColor: color('platform.onLight', { opacity: 20 }) },
    filled: {
      backgroundColor: color('platform.onLight', { opacity: 10 }),
      borderColor: color('platform.onLight', { opacity: 10 }),
    },
    checkMark: { color: color('platform.onLight', { opacity: 50 }) },
  },
});
