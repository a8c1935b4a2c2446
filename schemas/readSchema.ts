import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Who answers: the phone's own resolvers, the GraphQL service, or the discussions service. */
export const schemaNames = ['local', 'remote', 'discussions'] as const;

export type SchemaName = (typeof schemaNames)[number];

/** The text of a schema: every file in the folder of its name. */
export function readSchema(name: SchemaName): string {
  const folder = join(__dirname, name);
  const files = readdirSync(folder).filter((file) => file.endsWith('.graphql'));
  return files.map((file) => readFileSync(join(folder, file), 'utf8')).join('\n');
}
