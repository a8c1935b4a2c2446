import type { EventDatabase } from '@/database/eventDatabase';
import type { ResolverContext, ResolverInfo } from '../resolverFramework/resolverContext';
import { injectContextIntoResolvers, toRootFieldResolver } from './injectContext';

const event = { environment: 'production', eventId: 'E1', eventDatabase: {} as EventDatabase };
const info = {} as ResolverInfo;

test("an operation's own context overrides the client's event", () => {
  const seen = (_parent: object, _args: object, context: ResolverContext) => context;
  const { bound } = injectContextIntoResolvers({ bound: seen }, event);
  const call = { eventId: 'E2', headers: {} } as ResolverContext;

  expect(bound?.(undefined as never, undefined as never, call, info)).toEqual({
    ...event,
    eventId: 'E2',
    headers: {},
  });
});

test("the resolver of a root field gets the event as its parent, like that of an event's field", () => {
  const session = toRootFieldResolver((parent: { id: string }, args: { id: string }) => ({ parent, args }));
  const args = { eventId: 'E1', id: 'S1' };

  expect(session({}, args, {} as ResolverContext, info)).toEqual({ parent: { id: 'E1' }, args });
});
