// Generates the types from which TypeScript infers the variables and the result of each GraphQL operation.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { minifyIntrospection, outputIntrospectionFile } from '@gql.tada/internal';
import { buildSchema, introspectionFromSchema } from 'graphql';
import { describeFields } from '../schemas/describeFields';
import { readSchema, schemaNames } from '../schemas/readSchema';

const folder = join(__dirname, '../schemas/generated');
mkdirSync(folder, { recursive: true });

for (const name of schemaNames) {
  const schema = buildSchema(readSchema(name));
  const introspection = minifyIntrospection(introspectionFromSchema(schema));
  const types = outputIntrospectionFile(
    { ...introspection, name },
    { fileType: '.d.ts', shouldPreprocess: true },
  );
  writeFileSync(join(folder, `${name}.d.ts`), types);
  // The running app validates its data against these fields.
  writeFileSync(join(folder, `${name}Fields.json`), JSON.stringify(describeFields(schema)));
}
