import { color, textStyle } from '../styleReferences';
import { styleTable } from './styleTable';

export const loading = styleTable({
  headerText: textStyle('h2', { textAlign: 'center', marginBottom: 32, minHeight: 34 }),
  bodyText: textStyle('body2', { marginTop: 20 }),
  spinner: { onDark: color('platform.onDark'), onLight: color('action') },
  spinnerBackground: {
    height: 64,
    width: 64,
    borderRadius: 32,
    justifyContent: 'center',
    alignItems: 'center',
    backgroundColor: color('platform.onLight', { opacity: 70 }),
  },
  container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
