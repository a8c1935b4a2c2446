import { useRoute } from '@react-navigation/native';
import type { CommonEventParams, RouteName, RouteParams } from './routeParams';
import type { navigatorRoutes } from './routes';

type RecordsIn<Screens> = {
  [Name in keyof Screens]:
    | Screens[Name]
    | (Screens[Name] extends { screens: infer Inner } ? RecordsIn<Inner> : never);
}[keyof Screens];

/** Path of the route. `never` for routes that links can't open. */
type PathOf<Name> = Extract<RecordsIn<typeof navigatorRoutes>, { name: Name; path: string }>['path'];

/** Names of the parameters in the path. Optional ones end with a question mark. */
type SegmentsIn<Path> = Path extends `${string}:${infer Rest}`
  ? Rest extends `${infer Segment}/${infer Tail}`
    ? Segment | SegmentsIn<Tail>
    : Rest
  : never;

type NameOf<Segment extends string> = Segment extends `${infer Name}?` ? Name : Segment;

/**
 * Parameters of a route that a link may have opened: those in the path can be strings, and all others can be missing.
 */
type OrFromLink<Given, InPath extends string> = {
  [Key in keyof Given as Exclude<Key, InPath>]?: Given[Key];
} & { [Key in InPath]: string | (Key extends keyof Given ? Given[Key] : undefined) };

type Given<Name extends RouteName> = NonNullable<RouteParams[Name]>;

type AlwaysIn<Given> = { [Key in keyof Given]-?: undefined extends Given[Key] ? never : Key }[keyof Given];

/**
 * Parameters that a route's path requires, but `RouteParams` doesn't. There must be none, or the URL could contain
 * "undefined".
 */
export type MissingInUrl = {
  [Name in RouteName]: Exclude<SegmentsIn<PathOf<Name>>, AlwaysIn<Given<Name>> | `${string}?`>;
}[RouteName];

/** Parameters that a screen gets, whether the app or a link has opened it. */
export type ReceivedParams<Name extends RouteName> = Name extends unknown
  ? [PathOf<Name>] extends [never]
    ? Given<Name>
    : OrFromLink<Given<Name>, NameOf<SegmentsIn<PathOf<Name>>>>
  : never;

const NO_PARAMS = {};

/**
 * Returns the parameters of the caller's route: `const { sessionId } = useNavigationParams('SessionDetail')`. A screen
 * with several routes names all of them. Parameters in the route's path can be any text, because they may come from a
 * link.
 */
export function useNavigationParams<Name extends RouteName>(
  ...names: [Name, ...Name[]]
): ReceivedParams<Name> {
  const { name, params = NO_PARAMS } = useRoute();
  if (!names.includes(name as Name))
    throw new Error(`A screen for the route ${names.join(' or ')} is on the route ${name}`);
  return params as ReceivedParams<Name>;
}

/** Returns the parameters that all screens of an event have in common. */
export const useCommonEventParams = (): CommonEventParams => useRoute().params ?? NO_PARAMS;
