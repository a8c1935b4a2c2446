import { prepareZXingModule } from 'barcode-detector';
import decoderUrl from 'zxing-wasm/reader/zxing_reader.wasm';

/**
 * Makes the camera load its QR decoder from the app's own server. By default, barcode-detector 3 downloads it from a
 * public one.
 */
export function prepareQRDecoder(): void {
  prepareZXingModule({ overrides: { locateFile: () => decoderUrl } });
}
