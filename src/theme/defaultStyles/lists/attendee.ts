/*
 * Declares the indents of the attendee list's placeholder and separators.
 */
import { styleTable } from '../styleTable';

export const attendee = styleTable({
  carousalPlaceHolder: { marginTop: 20, marginLeft: 10 },
  itemSeparator: { marginLeft: 40 },
});
