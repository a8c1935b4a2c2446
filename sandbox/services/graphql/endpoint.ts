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

/** Who asks: somebody without a login is unknown to the service. */
export interface Caller {
  login?: Login;
  /** The name under which they have reached the sandbox. */
  host?: string;
}

type RootField = (input: never, caller: Caller) => unknown;

/** One area of a GraphQL service: it answers the root fields that its file in `schemas/` declares. */
export interface ServiceResolvers extends Pick<Service, 'actions' | 'reports'> {
  fields: Record<string, RootField>;
}

export type CreateResolvers = (world: World, topics: Topics) => ServiceResolvers;

export interface Endpoint {
  schema: GraphQLSchema;
  /** The root fields by name, as the GraphQL library takes them. */
  fields: Record<string, RootField>;
  handleRequest(request: ServiceRequest): Promise<ServiceResponse>;
}

/** Callers may leave variables undeclared or unused, and are not held to the exact type of an id. */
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

/** Refused with 400 when the schema doesn't know what it asks for. */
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

/** The platform tells the reason of a refusal beside the message, not among the extensions. */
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

/** A refusal by one of the services behind this one. */
export function createServiceError(message: string, code: string, response: object = {}): GraphQLError {
  return new GraphQLError(message, { extensions: { errorInfo: { code, additionalInfo: { response } } } });
}
