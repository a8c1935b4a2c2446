/*
 * Styles the badge form; the background is given both as a style and as a bare color.
 */
import { color, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const editDigitalBadgeScreen = styleTable({
  container: { flexGrow: 1, backgroundColor: color('platform.background1'), padding: 24 },
  header: textStyle('body1', { paddingBottom: 20 }),
  backgroundColor: color('platform.background1'),
  input: { paddingTop: 24 },
});
