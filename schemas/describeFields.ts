/*
 * Reduces a GraphQL schema to a plain record of its object types, with a short description of each
 * field. The outer list and non-null wrappers become flags, and the type inside them is sorted
 * into a few kinds.
 */
import {
  type GraphQLNamedType,
  type GraphQLOutputType,
  type GraphQLSchema,
  getNamedType,
  getNullableType,
  isEnumType,
  isListType,
  isNonNullType,
  isObjectType,
  isScalarType,
} from 'graphql';

function kindOf(type: GraphQLNamedType): string {
  if (isEnumType(type)) return 'text';
  if (!isScalarType(type)) return 'record';
  // AWSTimestamp has to be caught here, as the pattern below would make it text.
  if (['Int', 'Float', 'AWSTimestamp'].includes(type.name)) return 'number';
  if (type.name === 'Boolean') return 'flag';
  return /^(String|ID|AWS\w+)$/.test(type.name) ? 'text' : 'any';
}

function describeField(type: GraphQLOutputType) {
  const named = getNamedType(type);
  const nullable = getNullableType(type);
  const isList = isListType(nullable);
  // A single flag can't express a list of lists, so [[Int]] gets the kind "any" instead of
  // "number".
  const isNested = isList && isListType(getNullableType(nullable.ofType));
  // [String!]! yields the type String, the kind "text" and both flags. That its items are non-null
  // is lost.
  return {
    type: named.name,
    kind: isNested ? 'any' : kindOf(named),
    ...(isList && { isList }),
    ...(isNonNullType(type) && { isRequired: true }),
  };
}

/** Returns the type of each field, by type and field name. The app bundles only this part of the schemas. */
export const describeFields = (schema: GraphQLSchema) =>
  Object.fromEntries(
    Object.values(schema.getTypeMap())
      .filter(isObjectType)
      .filter(({ name }) => !name.startsWith('__'))
      .map((owner) => [
        owner.name,
        Object.fromEntries(
          Object.values(owner.getFields()).map(({ name, type }) => [name, describeField(type)]),
        ),
      ]),
  );
