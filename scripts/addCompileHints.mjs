// Browsers would compile the chat's functions one by one, each when it first runs. The hint has them compile all of
// them beforehand, beside the page's main thread. Phones get their code compiled.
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
