import type { DemoEvent } from '../events/types';
import { HttpError, json, readJson, type Service, type ServiceRequest } from '../service';
import { containsWords, fold } from '../textSearch';
import { getEvent, type World } from '../world';

/** The app id that the default app sends, which belongs to no single organiser. */
const NO_APP = '00000000-0000-0000-0000-000000000000';
/** For the estimated download size. */
const AVERAGE_DOCUMENT_BYTES = 1000;

/** Finds events by text, access code or id, and lists the events of an organiser's own app. */
export function createEventSearchService(world: World): Service {
  /** Ids of events that the list of an organiser's own app omits. Users find them only by searching. */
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

/** Searches only the title while the user types, and also places and the description in a full search. */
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
