/** Does nothing, because phones have a QR decoder. */
export function prepareQRDecoder(): void {}
