import { Logger } from '@/services/logging/logger';
import { validateDefinition } from './attendeeActivities';
import type { Destination, FactDefinition } from './factDefinitions';

const SUPPORTED: Destination[] = ['Mixpanel', 'Analytics', 'AttendeeActivities'];

const logger = new Logger('Analytics');

/** Whether facts with this definition can be sent. Logs why not. */
export function isSendable(definition: Partial<FactDefinition> | null): definition is FactDefinition {
  const problems = findProblems(definition);
  for (const problem of problems) logger.warn(problem, definition);
  if (problems.length > 0) return false;
  const complete = definition as FactDefinition;
  return !complete.destinations.includes('AttendeeActivities') || validateDefinition(complete);
}

function findProblems(definition: Partial<FactDefinition> | null): string[] {
  if (!definition) return ['fact definition cannot be null'];
  if (!definition.id) return ['fact definition requires an id'];
  if (!definition.destinations) return ['fact definition requires a destination array'];
  if (definition.destinations.length === 0) return ['fact definition requires at least one destination'];
  return definition.destinations
    .filter((destination) => !SUPPORTED.includes(destination))
    .map((destination) => `fact definition includes unsupported destination: ${destination}`);
}
