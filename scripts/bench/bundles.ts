import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Measurement } from './measurement';

export const bundleMeasurements = [measureBundles];

/** Measures the size of each platform's code, including the parts that are loaded later. */
async function measureBundles(): Promise<Measurement[]> {
  const bundles = {
    browser: ['dist/web/_expo/static/js/web', '.js'],
    // Counts only the Hermes bytecode. The folder also contains the JavaScript from which it was compiled.
    iOS: ['dist/phones/_expo/static/js/ios', '.hbc'],
    Android: ['dist/phones/_expo/static/js/android', '.hbc'],
  } as const;
  return Object.entries(bundles).flatMap(([target, [folder, ending]]) => {
    if (!existsSync(folder)) return [];
    const files = readdirSync(folder).filter((file) => file.endsWith(ending));
    const contents = files.map((file) => readFileSync(join(folder, file)));
    const megabytes = (sizes: number[]) => (sizes.reduce((sum, size) => sum + size, 0) / 1e6).toFixed(1);
    const whole = megabytes(contents.map(({ length }) => length));
    const largest = megabytes([Math.max(...contents.map(({ length }) => length))]);
    const compressed = megabytes(contents.map((content) => gzipSync(content).length));
    return [
      {
        what: `code for ${target}`,
        measured: `${whole} MB, ${compressed} MB compressed, ${largest} MB in the largest of ${files.length} files`,
      },
    ];
  });
}
