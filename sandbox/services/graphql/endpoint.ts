import {
  buildSchema,
  type DocumentNode,
  execute,
  GraphQLError,
  type GraphQLFormattedError,
  type GraphQLSchema,
  NoUndefinedVariablesRule,
  NoUnusedVariablesRule,
  parse,
  specifiedRules,
  VariablesInAllowedPositionRule,
  validate,
} from 'graphql';
import { readSchema, type SchemaName } from '../../../schemas/readSchema';
import type { Login } from '../../logins';
import {
  HttpError,
  json,
  readJson,
  type Service,
  type ServiceRequest,
  type ServiceResponse,
} from '../../service';
import type { World } from '../../world';
import type { Topics } from './topics';

/** The sender of a request. Without a valid token, the sender is anonymous. */
export interface Caller {
  login?: Login;
  /** The host name and port with which the sender has reached the sandbox. */
  host?: string;
}

type RootField = (input: never, caller: Caller) => unknown;

/** Resolves a part of a GraphQL service: the root fields that one file in `schemas/` declares. */
export interface ServiceResolvers extends Pick<Service, 'actions' | 'reports'> {
  fields: Record<string, RootField>;
}

export type CreateResolvers = (world: World, topics: Topics) => ServiceResolvers;

export interface Endpoint {
  schema: GraphQLSchema;
  /** Resolvers by root field, as graphql-js 16 expects them. */
  fields: Record<string, RootField>;
  handleRequest(request: ServiceRequest): Promise<ServiceResponse>;
}

/**
 * The platform's services don't enforce these rules: callers may omit the declaration of a variable, leave a variable
 * unused, and declare an id with another type.
 */
const lenientRules = [NoUndefinedVariablesRule, NoUnusedVariablesRule, VariablesInAllowedPositionRule];
const rules = specifiedRules.filter((rule) => !lenientRules.includes(rule));

export function createEndpoint(
  world: World,
  schemaName: SchemaName,
  resolverGroups: ServiceResolvers[],
): Endpoint {
  const schema = buildSchema(readSchema(schemaName));
  const fields = Object.assign({}, ...resolverGroups.map((group) => group.fields));

  async function handleRequest(request: ServiceRequest): Promise<ServiceResponse> {
    const { query = '', variables } = readJson<{ query: string; variables: Record<string, unknown> }>(
      request,
    );
    const document = readDocument(schema, query);
    const { data, errors } = await execute({
      schema,
      document,
      rootValue: fields,
      variableValues: variables,
      contextValue: {
        login: world.logins.find(request.headers.authorization),
        host: request.headers.host,
      } satisfies Caller,
    });
    return json({ data, ...(errors && { errors: errors.map(formatError) }) });
  }

  return { schema, fields, handleRequest };
}

/** Parses and validates an operation. Throws a 400 if the schema doesn't allow it. */
function readDocument(schema: GraphQLSchema, query: string): DocumentNode {
  try {
    const document = parse(query);
    const errors = validate(schema, document, rules);
    if (errors.length === 0) return document;
    throw new HttpError(400, { errors });
  } catch (error) {
    throw error instanceof GraphQLError ? new HttpError(400, { errors: [error] }) : error;
  }
}

/** Moves `errorInfo` out of the extensions: the platform's services send it beside the message. */
function formatError(error: GraphQLError): GraphQLFormattedError & { errorInfo?: unknown } {
  const { errorInfo, ...extensions } = error.extensions;
  return { ...error.toJSON(), extensions, ...(errorInfo !== undefined && { errorInfo }) };
}

export function requireLogin({ login }: Caller): Login {
  if (login) return login;
  throw new GraphQLError('Not authorized', {
    extensions: { code: 'UNAUTHENTICATED', errorInfo: { code: '401' } },
  });
}

/** Creates the error for a request that another service behind the GraphQL service has rejected. */
export function createServiceError(message: string, code: string, response: object = {}): GraphQLError {
  return new GraphQLError(message, { extensions: { errorInfo: { code, additionalInfo: { response } } } });
}
