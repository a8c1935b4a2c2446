import { initGraphQLTada } from 'gql.tada';
import type { introspection as Discussions } from '../../schemas/generated/discussions';
import type { introspection as Local } from '../../schemas/generated/local';
import type { introspection as Remote } from '../../schemas/generated/remote';

export type { ResultOf, VariablesOf } from 'gql.tada';

interface Scalars {
  ID: string;
  AWSDate: string;
  AWSDateTime: string;
  AWSTimestamp: number;
  AWSEmail: string;
  AWSJSON: string;
  AWSURL: string;
  AWSPhone: string;
  AWSIPAddress: string;
}

/**
 * TypeScript types for types of the local schema that operations select as a whole, without naming their fields. Each
 * module adds its own with `declare module '@/services/gql'`. A field whose type is missing here is `unknown`.
 */
export interface LocalScalars {
  JSON: Record<string, unknown>;
}

type LocalSchema = Omit<Local, 'types'> & { types: Omit<Local['types'], keyof LocalScalars> };

/**
 * Parses a GraphQL document that the app's own resolvers answer, typed by the local schema. The second argument lists
 * the fragments that the document spreads.
 */
export const localGql = initGraphQLTada<{
  introspection: LocalSchema;
  scalars: Scalars & LocalScalars;
  disableMasking: true;
}>();

/** Parses a document for the GraphQL service, typed by its schema. */
export const remoteGql = initGraphQLTada<{ introspection: Remote; scalars: Scalars; disableMasking: true }>();

/** Parses a document for the discussions service, whose operations run with `clientName: 'video-discussions'`. */
export const discussionsGql = initGraphQLTada<{
  introspection: Discussions;
  scalars: Scalars;
  disableMasking: true;
}>();
