/*
 * Declares the ring around an avatar, in the brand's secondary color.
 */
import { color } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const attendeeListAvatar = styleTable({
  borderStyle: { borderColor: color('secondary'), borderWidth: 3, borderStyle: 'solid' },
});
