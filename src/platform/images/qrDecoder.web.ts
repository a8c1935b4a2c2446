import { prepareZXingModule } from 'barcode-detector';
import decoderUrl from 'zxing-wasm/reader/zxing_reader.wasm';

/** Left to itself, the camera's library fetches its decoder from a public server. */
export function prepareQRDecoder(): void {
  prepareZXingModule({ overrides: { locateFile: () => decoderUrl } });
}
