/*
 * Lays out the contact form above a bottom area on the same background, so the two look like one
 * surface.
 */
import { color } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * The input's minimum height of 225 equals nine lines of 25.
 */
export const contactUsScreen = styleTable({
  mainContainer: { height: '100%', backgroundColor: color('platform.background1') },
  bottomContainer: { paddingHorizontal: 24, backgroundColor: color('platform.background1') },
  instructions: { paddingHorizontal: 8, fontSize: 15, lineHeight: 20 },
  cancelButton: { marginTop: 16, marginBottom: 16 },
  form: {
    container: { paddingHorizontal: 16, paddingVertical: 24 },
    textInput: { minHeight: 225, fontSize: 20, lineHeight: 25, color: color('platform.onLight') },
  },
  content: { flexGrow: 1 },
});
