/*
 * Styles a message card with a left-aligned header above a centred message and button.
 */
import { color, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * contentContainer's left margin of 40 balances the container's right padding of 40, so the
 * message is centred on the whole card. Changing one without the other shifts it sideways.
 */
export const card3 = styleTable({
  container: { backgroundColor: color('platform.surface1'), paddingRight: 40 },
  headerText: textStyle('h3', { color: color('platform.onLight'), marginLeft: 16, marginVertical: 32 }),
  contentContainer: { marginLeft: 40, alignItems: 'center' },
  messageText: textStyle('body2', {
    color: color('platform.onLight'),
    textAlign: 'center',
    marginBottom: 24,
  }),
  button: { marginBottom: 56 },
});
