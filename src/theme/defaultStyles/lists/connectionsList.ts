/*
 * Declares the indent of separators in the connections list.
 */
import { styleTable } from '../styleTable';

export const connectionsList = styleTable({
  separator: { marginLeft: 24 },
});
