import { useRoute } from '@react-navigation/native';
import type { CommonEventParams, RouteName, RouteParams } from './routeParams';
import type { navigatorRoutes } from './routes';

type RecordsIn<Screens> = {
  [Name in keyof Screens]:
    | Screens[Name]
    | (Screens[Name] extends { screens: infer Inner } ? RecordsIn<Inner> : never);
}[keyof Screens];

/** Never, for a route that no link opens. */
type PathOf<Name> = Extract<RecordsIn<typeof navigatorRoutes>, { name: Name; path: string }>['path'];

/** With its question mark, if it has one. */
type SegmentsIn<Path> = Path extends `${string}:${infer Rest}`
  ? Rest extends `${infer Segment}/${infer Tail}`
    ? Segment | SegmentsIn<Tail>
    : Rest
  : never;

type NameOf<Segment extends string> = Segment extends `${infer Name}?` ? Name : Segment;

/** A link brings the parameters of the path, as texts, and none of the others. */
type OrFromLink<Given, InPath extends string> = {
  [Key in keyof Given as Exclude<Key, InPath>]?: Given[Key];
} & { [Key in InPath]: string | (Key extends keyof Given ? Given[Key] : undefined) };

type Given<Name extends RouteName> = NonNullable<RouteParams[Name]>;

type AlwaysIn<Given> = { [Key in keyof Given]-?: undefined extends Given[Key] ? never : Key }[keyof Given];

/** What a path needs, but the app may not hand over: the address would say "undefined". */
export type MissingInUrl = {
  [Name in RouteName]: Exclude<SegmentsIn<PathOf<Name>>, AlwaysIn<Given<Name>> | `${string}?`>;
}[RouteName];

/** What a screen finds on its route, whether the app or a link has opened it. */
export type ReceivedParams<Name extends RouteName> = Name extends unknown
  ? [PathOf<Name>] extends [never]
    ? Given<Name>
    : OrFromLink<Given<Name>, NameOf<SegmentsIn<PathOf<Name>>>>
  : never;

const NO_PARAMS = {};

/**
 * The parameters of the caller's route, which it names: `const { sessionId } = useNavigationParams('SessionDetail')`.
 * A screen that stands on several routes names them all. What is in the route's path may be any text from outside.
 */
export function useNavigationParams<Name extends RouteName>(
  ...names: [Name, ...Name[]]
): ReceivedParams<Name> {
  const { name, params = NO_PARAMS } = useRoute();
  if (!names.includes(name as Name)) throw new Error(`A screen of ${names.join(' or ')} stands on ${name}`);
  return params as ReceivedParams<Name>;
}

/** For what serves every screen of an event. */
export const useCommonEventParams = (): CommonEventParams => useRoute().params ?? NO_PARAMS;
