/*
 * Gives the speaker profile a full-size container with a background.
 */
import { color } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const speakerProfile = styleTable({
  container: { flex: 1, backgroundColor: color('platform.background2') },
});
