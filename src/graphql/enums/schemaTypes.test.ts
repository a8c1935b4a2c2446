import { buildSchema, isEnumType } from 'graphql';
import { readSchema } from '../../../schemas/readSchema';
import * as enumerations from './schemaTypes';

const schema = buildSchema(readSchema('remote'));
const declared = Object.entries(enumerations).flatMap(([name, members]) => {
  const type = schema.getType(name);
  return isEnumType(type) ? [{ name, members, values: type.getValues().map((value) => value.name) }] : [];
});

test.each(declared)("$name has the values of the service's schema", ({ members, values }) => {
  expect(Object.values(members).sort()).toEqual(values.sort());
});
