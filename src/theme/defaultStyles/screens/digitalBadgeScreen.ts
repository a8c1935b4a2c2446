/*
 * Centers the attendee's details above a QR code, with heading sizes stepping down from `h1` to
 * `h3`.
 */
import { textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * `qrContainer` takes the height the texts leave, and `contain` keeps the code undistorted.
 */
export const digitalBadgeScreen = styleTable({
  container: { flex: 1, alignItems: 'center', paddingHorizontal: 24 },
  attendeeName: textStyle('h1', { textAlign: 'center' }),
  attendeeCompany: textStyle('h2', { textAlign: 'center' }),
  attendeeTitle: textStyle('h3', { textAlign: 'center' }),
  qrContainer: { flex: 1, alignItems: 'center', justifyContent: 'center', marginTop: 12, marginBottom: 12 },
  qrCode: { marginTop: 0, marginBottom: 0, resizeMode: 'contain' },
  digitalBadgeInfo: textStyle('body1'),
});
