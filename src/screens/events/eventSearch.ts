import type { EventSearchResult } from '@/graphql/resolvers/directory/eventSearchResult';
import { getConfig, getSystemConfig } from '@/services/configuration';
import { makeRequest } from '@/services/http';
import { getAppIdOrVirtual } from '@/services/identity';

export interface FoundEvent extends EventSearchResult {
  environment: string;
  location?: string;
}

const MOST_RESULTS = 100;

const byStart = (one: FoundEvent, other: FoundEvent) =>
  (one.startDate ?? '').localeCompare(other.startDate ?? '');

async function ask<Answer>(environment: string, path: string, form: object): Promise<Answer> {
  const { tarnelService } = getConfig(environment);
  const body = { appId: await getAppIdOrVirtual(), ...form };
  return makeRequest<Answer>(tarnelService.url + path, body, environment);
}

/** The events that are offered before anybody searches. */
export async function listEvents(): Promise<FoundEvent[]> {
  const { environment } = getSystemConfig();
  const { visibleEventList } = await ask<{ visibleEventList: EventSearchResult[] }>(
    environment,
    '/events/search/list',
    {},
  );
  return visibleEventList.map((event) => ({ ...event, environment })).sort(byStart);
}

/** Looks for a title, an id or an access code in every deployment. One that doesn't answer hides no other. */
export async function searchEvents(searchTerm: string): Promise<FoundEvent[]> {
  const answers = await Promise.allSettled(
    getSystemConfig().searchEnvironment.map(async (environment) => {
      const { eventSearchResults } = await ask<{ eventSearchResults: EventSearchResult[] }>(
        environment,
        '/events/search?isFullSearch=true',
        { searchTerm, limit: MOST_RESULTS },
      );
      return eventSearchResults.map((event) => ({ ...event, environment }));
    }),
  );
  const found = answers.flatMap((answer) => (answer.status === 'fulfilled' ? answer.value : []));
  const failure = answers.find((answer) => answer.status === 'rejected');
  if (failure && found.length === 0) throw failure.reason;
  return found.sort(byStart);
}
