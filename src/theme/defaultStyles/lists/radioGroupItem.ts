import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const radioGroupItem = styleTable({
  container: {
    backgroundColor: color('platform.background1'),
    paddingVertical: 32,
    paddingHorizontal: 24,
    flexDirection: 'column',
  },
  radioGroupContainer: { paddingTop: 16 },
  separator: { paddingTop: 16 },
  primaryText: textStyle('h4', { color: textOn('platform.background1') }),
  secondaryText: textStyle('body2', { color: textOn('platform.background1', { opacity: 70 }), marginTop: 8 }),
});
