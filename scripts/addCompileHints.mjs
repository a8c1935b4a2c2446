// Lets browsers compile all functions of the chat in advance, and off the main thread. Without this hint, they
// compile each function when it first runs. Phones don't need it, since their code is already compiled.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './setup.mjs';

const folder = join(root, 'dist/web/_expo/static/js/web');
const bundles = readdirSync(folder).filter((file) => file.startsWith('chatBundle-'));
if (bundles.length === 0) throw new Error(`There is no bundle of the chat in ${folder}.`);

for (const bundle of bundles) {
  const path = join(folder, bundle);
  writeFileSync(path, `//# allFunctionsCalledOnLoad\n${readFileSync(path, 'utf8')}`);
}
