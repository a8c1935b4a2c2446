/*
 * Places the loading spinner at 29% of its parent's height.
 */
import { styleTable } from '../styleTable';

export const notificationClickHandlerScreen = styleTable({
  loading: {
    spinner: { top: '29%' },
  },
});
