/*
 * Describes the look of the opt-in settings screen.
 */
import { color, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * Colors come from platform.onLight instead of a background slot, as container sets no background
 * of its own. The submit button is centered and grows with its label from 160 points.
 */
export const optInSettings = styleTable({
  container: { flex: 1 },
  title: textStyle('h1', {
    textAlign: 'center',
    paddingHorizontal: 20,
    marginTop: 10,
    color: color('platform.onLight'),
    marginBottom: 16,
  }),
  radioButtons: {
    container: { marginTop: 24, marginBottom: 24, paddingRight: 20 },
    separator: { marginTop: 16 },
  },
  text: textStyle('body1', { textAlign: 'center', color: color('platform.onLight') }),
  formContainer: { marginHorizontal: 40 },
  submitButton: { alignSelf: 'center', minWidth: 160, marginBottom: 16 },
});
