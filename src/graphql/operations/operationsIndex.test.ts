import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { buildSchema, type DocumentNode, print } from 'graphql';
import * as operations from './operationsIndex';

const documents: [string, DocumentNode][] = Object.entries(operations);

test.each(documents)('%s brings along every fragment that it spreads', (_name, document) => {
  const carried = document.definitions.flatMap((definition) =>
    definition.kind === 'FragmentDefinition' ? definition.name.value : [],
  );
  const spread = [...print(document).matchAll(/\.\.\.(\w+)/g)].map(([, name]) => name);

  expect(carried).toEqual(expect.arrayContaining(spread));
  expect(new Set(carried).size).toBe(carried.length);
});

test('the client schema names only types that it declares', () => {
  const folder = join(__dirname, '../../../schemas/local');
  const texts = readdirSync(folder).map((file) => readFileSync(join(folder, file), 'utf8'));
  expect(buildSchema(texts.join('\n')).getQueryType()?.getFields()).toHaveProperty('event');
});
