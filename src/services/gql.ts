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
 * Types of the local schema that operations ask for whole, without naming fields. Each is added beside its
 * TypeScript type, with `declare module '@/services/gql'`. Without that, such a field is `unknown`.
 */
export interface WholeRecords {
  JSON: Record<string, unknown>;
}

type LocalSchema = Omit<Local, 'types'> & { types: Omit<Local['types'], keyof WholeRecords> };

/** A document that the phone answers itself. The fragments that it spreads are the second argument. */
export const localGql = initGraphQLTada<{
  introspection: LocalSchema;
  scalars: Scalars & WholeRecords;
  disableMasking: true;
}>();

/** A document for the GraphQL service. */
export const remoteGql = initGraphQLTada<{ introspection: Remote; scalars: Scalars; disableMasking: true }>();

/** A document for the discussions service. Its operation runs with `clientName: 'video-discussions'`. */
export const discussionsGql = initGraphQLTada<{
  introspection: Discussions;
  scalars: Scalars;
  disableMasking: true;
}>();
