// Compiles the phones' bundles to Hermes bytecode, as Xcode and Gradle do. The tests run the JavaScript from which it
// is compiled.
import { execFile } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { root } from './setup.mjs';

const FOLDERS = { darwin: 'osx-bin', linux: 'linux64-bin', win32: 'win64-bin' };
const compiler = join(root, 'node_modules/hermes-compiler/hermesc', FOLDERS[process.platform], 'hermesc');

async function compile(phone) {
  const folder = join(root, 'dist/phones/_expo/static/js', phone);
  const bundle = readdirSync(folder).find((file) => file.endsWith('.js'));
  const output = join(folder, bundle.replace(/js$/, 'hbc'));
  await promisify(execFile)(compiler, ['-emit-binary', '-O', '-w', '-out', output, join(folder, bundle)]);
}

await Promise.all(['ios', 'android'].map(compile));
