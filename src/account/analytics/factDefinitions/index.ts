import { appFacts } from './app';
import { contentFacts } from './content';
import type { FactDefinition } from './defineFacts';
import { peopleFacts } from './people';
import { screenViews } from './screenViews';
import { sessionFacts } from './sessions';

export * from './defineFacts';

/** Every fact that the app may report. */
export const factCatalogue: FactDefinition[] = [
  ...appFacts,
  ...screenViews,
  ...contentFacts,
  ...sessionFacts,
  ...peopleFacts,
];
