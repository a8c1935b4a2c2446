import type { DemoEvent } from '../events/types';
import { HttpError, json, readJson, type Service, type ServiceRequest } from '../service';
import { containsWords, fold } from '../textSearch';
import { getEvent, type World } from '../world';

/** What the app of no single organiser sends in place of an app id. */
const NO_APP = '00000000-0000-0000-0000-000000000000';
/** In bytes; the search states the download in megabytes. */
const AVERAGE_DOCUMENT_BYTES = 1000;

/** Finds events by text, by access code and by id, and lists those of one organiser's app. */
export function createEventSearchService(world: World): Service {
  /** Left out of an organiser's list, and found only by searching. */
  const hidden = new Set(world.events.filter(({ access }) => access.accessCode).map(({ id }) => id));

  const eventsOf = (request: ServiceRequest, appId = NO_APP) =>
    world.events.filter(
      (event) =>
        event.environment === request.query.get('environment') &&
        (appId === NO_APP || appId === appIdOf(event)),
    );

  function appIdOf({ environment, id }: DemoEvent): unknown {
    return world.documents.find(environment, 'EventMobileSettings', id)?.appId;
  }

  function search(request: ServiceRequest) {
    const { searchTerm = '', limit = 100, appId } = readJson<SearchForm>(request);
    const term = fold(searchTerm);
    const isFullSearch = request.query.get('isFullSearch') === 'true';
    const from = request.query.get('fromDate');
    const to = request.query.get('toDate');

    const inTime = eventsOf(request, appId).filter(
      ({ summary }) => (!from || summary.endDate >= from) && (!to || summary.endDate < to),
    );
    const behindCode = inTime.filter(({ access }) => access.accessCode && fold(access.accessCode) === term);
    const found =
      behindCode.length > 0 ? behindCode : inTime.filter((event) => matches(event, term, isFullSearch));
    return json({
      eventSearchResults: found.slice(0, limit).map(describe),
      isExactMatch: behindCode.length > 0,
      isDemoEvent: found[0]?.isDemoEvent === true,
    });
  }

  return {
    name: 'event-search',
    routes: {
      'POST /tarnel/v1/events/search': search,
      'POST /tarnel/v1/events/search/list': (request) => {
        const { appId } = readJson<SearchForm>(request);
        const events = eventsOf(request, appId);
        const visible = events.filter(({ id }) => !hidden.has(id));
        return json({
          hasExceededMaxDisplayCount: false,
          hasHiddenEvents: visible.length < events.length,
          visibleEventList: visible.map(describe),
        });
      },
      'GET /tarnel/v1/events/search/:eventId': ({ params, query }) =>
        json(describe(getEvent(world, params.eventId, query.get('environment')))),
    },
    actions: {
      'toggle-hidden': {
        label: 'Hide an event from a branded app’s list, or list it again',
        fields: { eventId: 'the id of an event' },
        run({ eventId }) {
          const id = String(eventId);
          if (!world.events.some((event) => event.id === id))
            throw new HttpError(404, { message: 'No such event.' });
          if (!hidden.delete(id)) hidden.add(id);
          return { isHidden: hidden.has(id) };
        },
      },
    },
  };
}

interface SearchForm {
  searchTerm: string;
  limit: number;
  appId: string;
}

/** While somebody types, titles alone are searched; on request also places and descriptions. */
function matches({ summary }: DemoEvent, term: string, isFullSearch: boolean): boolean {
  const { title, description, location = '', city = '' } = summary;
  return (
    term !== '' && containsWords(isFullSearch ? [title, location, city, description].join(' ') : title, term)
  );
}

function describe({ id, summary, access, documents }: DemoEvent) {
  return {
    id,
    ...summary,
    downloadSize: Math.ceil((documents.length * AVERAGE_DOCUMENT_BYTES) / 1_000_000),
    isLoginRequired: access.isLoginRequired,
    isAccessCodeRequired: access.accessCode !== undefined,
  };
}
