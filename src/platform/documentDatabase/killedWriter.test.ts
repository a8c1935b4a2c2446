import { execFileSync, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { createDriver } from './driver.node';
import { createEngine } from './engine';
import { buildQuery, fullTextSearch } from './query';

const folder = mkdtempSync(join(tmpdir(), 'documents-'));

afterAll(() => rmSync(folder, { recursive: true }));

test('confirmed changes are kept if the process is killed while it writes or deletes', async () => {
  const writer = bundleWriter();
  const checks = Array.from({ length: 12 }, (_, index) =>
    checkAfterKill(writer, join(folder, String(index)), index * 9),
  );
  await Promise.all(checks);
}, 60_000);

const PACKAGES = join(__dirname, '../../../node_modules');

/**
 * Bundles the program once for all processes. If each compiled its own modules, they would keep the whole machine busy.
 */
function bundleWriter(): string {
  const bundle = join(folder, 'killedWriter.js');
  const source = join(__dirname, 'killedWriter.ts');
  const options = ['--bundle', '--platform=node', '--packages=external', '--log-level=warning'];
  execFileSync(join(PACKAGES, '.bin/esbuild'), [source, ...options, `--outfile=${bundle}`]);
  return bundle;
}

async function checkAfterKill(writer: string, databaseFolder: string, delay: number): Promise<void> {
  const output = await killWriter(writer, databaseFolder, delay);
  const generation = output.slice(output.lastIndexOf('deleted') + 1);
  const stored = generation.filter((word) => word === 'stored').length;

  const documents = createEngine(createDriver(databaseFolder));
  await documents.openDatabase('killed', '');
  const batches = (await documents.queryDatabase(
    'killed',
    buildQuery().select(['batch']).build(),
  )) as unknown[];
  const position = Number((await documents.replicationStore('killed').readPosition('replicator')) ?? 0);
  // Each batch was saved as a whole, together with its position.
  expect(batches).toHaveLength(position * BATCH_SIZE);
  // The last step may have succeeded before the process could report it.
  const isDeleting = generation.includes('deleting');
  expect(isDeleting ? [0, stored] : [stored, stored + 1]).toContain(position);
  if (position) {
    const words = fullTextSearch('NAMES').matchesAll(`batch ${position}`);
    const found = await documents.queryDatabase('killed', buildQuery().select(['id']).where(words).build());
    expect(found.length).toBeGreaterThanOrEqual(BATCH_SIZE);
  }
  await documents.closeDatabase('killed');
}

const BATCH_SIZE = 40;

/** Starts the program, kills it after the delay, and resolves to the lines that it has written. */
async function killWriter(bundle: string, databaseFolder: string, delay: number): Promise<string[]> {
  const writer = spawn(process.execPath, [bundle, String(BATCH_SIZE)], {
    env: { ...process.env, NODE_PATH: PACKAGES, DOCUMENTS_FOLDER: databaseFolder },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  let output = '';
  writer.stdout.on('data', (words) => {
    output += words;
  });
  await once(writer.stdout, 'data');
  await wait(delay);
  writer.kill('SIGKILL');
  await once(writer, 'close');
  return output.trim().split('\n');
}
