/*
 * Joins the definitions from all areas into one catalogue and derives the type of known facts from
 * it.
 */
import { appFacts } from './app';
import { contentFacts } from './content';
import type { FactDefinition } from './defineFacts';
import { peopleFacts } from './people';
import { screenViews } from './screenViews';
import { sessionFacts } from './sessions';

export * from './defineFacts';

/**
 * Has no annotation, because `FactDefinition[]` would widen the literal ids in `KnownDefinition`.
 */
const definitions = [...appFacts, ...screenViews, ...contentFacts, ...sessionFacts, ...peopleFacts];

export type KnownDefinition = (typeof definitions)[number];

/** Definitions of all facts that the app can send. */
export const factCatalogue: FactDefinition[] = definitions;
