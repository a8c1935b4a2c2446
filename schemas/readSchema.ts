import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** The schemas of the phone's own resolvers, of the GraphQL service and of the discussions service. */
export const schemaNames = ['local', 'remote', 'discussions'] as const;

export type SchemaName = (typeof schemaNames)[number];

/** Returns the text of a schema, joined from all files in its folder. */
export function readSchema(name: SchemaName): string {
  const folder = join(__dirname, name);
  const files = readdirSync(folder).filter((file) => file.endsWith('.graphql'));
  return files.map((file) => readFileSync(join(folder, file), 'utf8')).join('\n');
}
