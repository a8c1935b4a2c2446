/** Node has no camera. */
export const QRScanner = () => null;
