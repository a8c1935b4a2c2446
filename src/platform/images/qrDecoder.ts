/** Phones bring their own. */
export function prepareQRDecoder(): void {}
