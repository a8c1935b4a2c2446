import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  buildSchema,
  type DocumentNode,
  type GraphQLError,
  getOperationAST,
  isObjectType,
  Kind,
  NoUnusedFragmentsRule,
  parse,
  ScalarLeafsRule,
  specifiedRules,
  validate,
} from 'graphql';
import { readSchema, type SchemaName, schemaNames } from '../../schemas/readSchema';
import { getResolversWithContext } from './resolvers';

// Reads the documents from the source files, since most are defined beside their screens and not exported.
const root = join(__dirname, '..');
const sources = readdirSync(root, { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.tsx?$/.test(file))
  .map((file) => ({ file, code: readFileSync(join(root, file), 'utf8') }));

const DOCUMENT = new RegExp(
  `(?:(export )?const (\\w+) =\\s*)?\\b(${schemaNames.join('|')})Gql\\(\\s*\`([^\`]*)\`(?:,\\s*\\[([^\\]]*)\\])?`,
  'g',
);

const documents = sources.flatMap(({ file, code }) =>
  [...code.matchAll(DOCUMENT)].map(([, exported, name, schemaName, text = '', fragments]) => ({
    file,
    name: name ?? 'a document',
    isExported: Boolean(exported),
    schemaName: schemaName as SchemaName,
    text,
    fragments: fragments?.match(/\w+/g) ?? [],
  })),
);

type FoundDocument = (typeof documents)[number];

function withFragments(document: FoundDocument): FoundDocument[] {
  const fragments = document.fragments.flatMap((fragment) => {
    const named = documents.filter(({ name }) => name === fragment);
    return named.find(({ file }) => file === document.file) ?? named.filter(({ isExported }) => isExported);
  });
  return [...new Set([document, ...fragments.flatMap(withFragments)])];
}

/** Replaces the type `ID` with `String`, so that a variable of one type can be passed as the other. */
const withIdsAsStrings = (text: string) => text.replace(/\bID\b/g, 'String');

const CLIENT_DIRECTIVE = 'directive @client(always: Boolean) on FIELD';

const schemas = {
  local: buildSchema(withIdsAsStrings(readSchema('local')) + CLIENT_DIRECTIVE),
  remote: buildSchema(withIdsAsStrings(readSchema('remote'))),
  discussions: buildSchema(withIdsAsStrings(readSchema('discussions'))),
};

const rules = specifiedRules.filter((rule) => rule !== NoUnusedFragmentsRule && rule !== ScalarLeafsRule);

/**
 * Whether the error is about a record that is selected without its fields. Local resolvers then return the whole
 * record, while services refuse the query.
 */
const isAboutWholeRecord = ({ nodes }: GraphQLError) =>
  nodes?.every((node) => node.kind === Kind.FIELD && !node.selectionSet);

/** Returns an error for each root field without `@client`, since it would be sent to the service. */
const findUnmarkedFields = (document: DocumentNode): string[] =>
  (getOperationAST(document)?.selectionSet.selections ?? []).flatMap((field) =>
    field.kind === Kind.FIELD &&
    field.name.value !== '__typename' &&
    !field.directives?.some(({ name }) => name.value === 'client')
      ? `Field "${field.name.value}" lacks @client.`
      : [],
  );

function findFaults(found: FoundDocument): string[] {
  const isLocal = found.schemaName === 'local';
  const schema = schemas[found.schemaName];
  const texts = withFragments(found).map(({ text }) => text);
  const document = parse(withIdsAsStrings(texts.join('\n')));
  const leafErrors = validate(schema, document, [ScalarLeafsRule]);
  const errors = [
    ...validate(schema, document, rules),
    ...leafErrors.filter((error) => !(isLocal && isAboutWholeRecord(error))),
  ];
  return [...errors.map(({ message }) => message), ...(isLocal ? findUnmarkedFields(document) : [])];
}

test('every document is valid against its schema', () => {
  const faults = documents.flatMap((document) =>
    findFaults(document).map((fault) => `${document.file}, ${document.name}: ${fault}`),
  );

  expect(documents).not.toHaveLength(0);
  expect(faults).toEqual([]);
});

test('the app has no untyped documents, which no schema would check', () => {
  const untyped = sources.filter(({ file, code }) => !/\.test\./.test(file) && /\bgql[`(]/.test(code));

  expect(untyped.map(({ file }) => file)).toEqual([]);
});

test('every resolver belongs to a field of the local schema', () => {
  const undeclared = Object.entries(getResolversWithContext()).flatMap(([typename, table]) => {
    const type = schemas.local.getType(typename);
    const declared = isObjectType(type) ? type.getFields() : {};
    return Object.keys(table).flatMap((field) => (field in declared ? [] : `${typename}.${field}`));
  });

  expect(undeclared).toEqual([]);
});
