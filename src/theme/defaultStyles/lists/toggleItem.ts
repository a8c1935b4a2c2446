import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const toggleItem = styleTable({
  container: {
    backgroundColor: color('platform.background1'),
    paddingVertical: 32,
    paddingHorizontal: 24,
    flexDirection: 'row',
  },
  textContainer: { flex: 1, paddingRight: 16 },
  primaryText: textStyle('h4', { color: textOn('platform.background1') }),
  secondaryText: textStyle('body2', { color: textOn('platform.background1', { opacity: 70 }), marginTop: 8 }),
  toggleContainer: { alignSelf: 'center' },
  toggleSpinner: { marginRight: 24 },
});
