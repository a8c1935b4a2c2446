import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { ANDROID_DATABASE_PATH } from '@op-engineering/op-sqlite';
import { closeDatabase, openDatabase, saveDocument, UnreadableDatabaseError } from '@/platform/documents';

test('what a database holds can be read only with its password', async () => {
  const folder = join(ANDROID_DATABASE_PATH, 'documents');
  await openDatabase('secrets', '0'.repeat(64));
  await saveDocument('secrets', 'a', { type: 'Login', token: 'legible' });
  const files = readdirSync(folder).map((file) => readFileSync(join(folder, file), 'latin1'));
  expect(files.join()).not.toMatch(/SQLite format|legible/);
  await closeDatabase('secrets');

  await expect(openDatabase('secrets', '1'.repeat(64))).rejects.toThrow(UnreadableDatabaseError);
});
