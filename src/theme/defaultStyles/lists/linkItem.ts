import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const linkItem = styleTable({
  container: {
    backgroundColor: color('platform.background1'),
    paddingVertical: 32,
    paddingHorizontal: 24,
    flexDirection: 'row',
  },
  textContainer: { flex: 1, paddingRight: 16 },
  primaryText: textStyle('h4', { color: textOn('platform.background1') }),
  link: textStyle('caption1', { fontWeight: '700', color: color('action'), marginTop: 8 }),
});
