/*
 * Fills the screen with the secondary background color of the platform.
 */
import { color } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const attendeeProfile = styleTable({
  container: { flex: 1, backgroundColor: color('platform.background2') },
});
