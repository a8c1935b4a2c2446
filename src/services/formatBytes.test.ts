import { formatBytes } from './formatBytes';

test.each([
  [0, '0 B'],
  [1000, '1000 B'],
  [1024, '1 KB'],
  [-1536, '-1.5 KB'],
  [1_048_576 * 2.25, '2.25 MB'],
  [Number.NaN, null],
])('%d bytes are %s', (bytes, text) => expect(formatBytes(bytes)).toBe(text));
