/*
 * Gives the unattached social media button an action-coloured border on a transparent background.
 */
import { color } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const socialMediaEdit = styleTable({
  button: {
    unattached: { backgroundColor: 'transparent', borderColor: color('action') },
  },
});
