import { appFacts } from './app';
import { contentFacts } from './content';
import type { FactDefinition } from './defineFacts';
import { peopleFacts } from './people';
import { screenViews } from './screenViews';
import { sessionFacts } from './sessions';

export * from './defineFacts';

const definitions = [...appFacts, ...screenViews, ...contentFacts, ...sessionFacts, ...peopleFacts];

export type KnownDefinition = (typeof definitions)[number];

/** Every fact that the app may report. */
export const factCatalogue: FactDefinition[] = definitions;
