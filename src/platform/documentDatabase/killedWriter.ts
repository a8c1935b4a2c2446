// Program that writes to a database without pause, until `killedWriter.test.ts` kills it.
import { writeSync } from 'node:fs';
import { driver } from './driver.node';
import { createEngine } from './engine';

const BATCH_SIZE = Number(process.argv[2]);
const BATCHES_UNTIL_DELETION = 5;

/**
 * Reports a step to the test. The write is synchronous, so the test gets the word even if this process is killed right
 * afterwards.
 */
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
