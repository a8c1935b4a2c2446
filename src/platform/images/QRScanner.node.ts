/** Replaces the scanner in tests, because Node.js has no camera. */
export const QRScanner = () => null;
