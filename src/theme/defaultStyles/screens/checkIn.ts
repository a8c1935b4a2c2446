import { color, textOn, textStyle } from '../../styleReferences';
import { loginBackground } from '../slots';
import { styleTable } from '../styleTable';

/**
 * The text colors follow the login's background, which overrides may change. The screens replace them by a color that
 * is readable on their own background.
 */
export const checkIn = styleTable({
  container: { flex: 1, backgroundColor: color('platform.surface2', { opacity: 90 }) },
  innerContainer: { flex: 1, marginHorizontal: 24, marginVertical: 32 },
  qrHeaderContainer: { marginHorizontal: 24, marginTop: 32, height: 50 },
  bodyContainer: { alignItems: 'center', marginTop: 92 },
  formContainer: { alignItems: 'center', marginTop: 40 },
  codeInput: { width: 233, marginBottom: 32 },
  helperMessage: { position: 'absolute', right: 0, bottom: -20 },
  closeButton: {
    color: textOn(loginBackground),
    minWidth: 0,
    height: 17,
    width: 17,
    right: 0,
    top: 0,
    position: 'absolute',
  },
  submitButton: { width: 233, marginBottom: 16 },
  formHeaderText: textStyle('h1', { color: textOn(loginBackground) }),
  formDescriptionText: textStyle('h5', { color: textOn(loginBackground), marginTop: 15 }),
  formDescriptionTextSec: textStyle('h5', { color: textOn(loginBackground) }),
  successBodyContainer: { alignItems: 'center', marginTop: 120 },
  qrButton: textStyle('h6', { color: textOn(loginBackground), marginTop: 15 }),
  scannerContainer: { flex: 1, marginBottom: 50 },
  loadingIcon: {
    alignItems: 'center',
    justifyContent: 'center',
    position: 'absolute',
    left: 0,
    top: 0,
    width: '100%',
    height: '100%',
    marginTop: 50,
  },
  headerContainer: { alignItems: 'flex-end' },
  textContainer: { alignItems: 'center' },
});
