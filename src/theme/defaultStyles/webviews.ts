/*
 * Lets a simple web view fill its parent.
 */
import { styleTable } from './styleTable';

export const webviews = styleTable({
  simple: {
    container: { alignSelf: 'stretch', height: '100%' },
  },
});
