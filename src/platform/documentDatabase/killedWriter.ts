// Writes to a database as fast as it can, until the test that started it kills it.
import { writeSync } from 'node:fs';
import { driver } from './driver.node';
import { createEngine } from './engine';

const BATCH_SIZE = Number(process.argv[2]);
const BATCHES_UNTIL_DELETION = 5;

/** Each word is out before the next step begins, whatever then happens to this process. */
const say = (word: 'stored' | 'deleting' | 'deleted') => writeSync(1, `${word}\n`);

async function write(): Promise<void> {
  const documents = createEngine(driver);
  await documents.openDatabase('killed', '');
  for (;;) {
    await documents.createFullTextIndex('killed', 'NAMES', ['name']);
    for (let batch = 1; batch <= BATCHES_UNTIL_DELETION; batch += 1) {
      const changes = Array.from({ length: BATCH_SIZE }, (_, index) => ({
        id: `${batch}-${index}`,
        revision: '1',
        document: { type: 'Batch', batch, name: `batch ${batch}`, filling: 'x'.repeat(500) },
      }));
      await documents.replicationStore('killed').storePulled('replicator', changes, batch);
      say('stored');
    }
    say('deleting');
    await documents.deleteDatabase('killed');
    say('deleted');
  }
}

write();
