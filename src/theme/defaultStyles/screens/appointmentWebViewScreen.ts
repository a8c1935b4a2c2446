/*
 * Lets the keyboard avoiding container fill the space its parent offers.
 */
import { styleTable } from '../styleTable';

export const appointmentWebViewScreen = styleTable({
  keyboardAvoidingViewContainer: { flex: 1 },
});
