/*
 * Fills the screen, and lets short scroll content grow to full height.
 */
import { color } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const attachments = styleTable({
  scrollContainer: { flexGrow: 1 },
  container: { flex: 1, backgroundColor: color('platform.background1'), paddingBottom: 16 },
});
