/*
 * Loads the filter settings of an event together with the options behind them and presents both as
 * one loadable value. The settings come first, since they decide which of the option queries run
 * at all. The results are combined only once every needed query has data. The paged queries share
 * one result shape through aliases, so the same conversion serves categories, speakers and
 * locations.
 */
import { useMemo } from 'react';
import type { FilterOption } from '@/components/filters/useSelection';
import { useEventContext } from '@/database/eventContext';
import { PAGE_INFO_FRAGMENT } from '@/database/paging/pagination';
import { useQuery } from '@/graphql/client';
import {
  CATEGORY_FRAGMENT,
  GET_SESSION_CUSTOM_FIELDS,
  GET_SESSION_FILTERS,
} from '@/graphql/operations/sessionFilters';
import { useLocale } from '@/localization/LocaleContext';
import type { Translate } from '@/localization/translate';
import { localGql } from '@/services/gql';
import { type Loadable, toLoadable } from '@/services/loadable';
import { formatPerson, type Person } from '@/shared/people/formatPerson';
import { type AvailableFilters, getOptionSources, type StandardGroup } from './filterGroups';

export const OPTIONS_PAGE_SIZE = 300;

export const GET_EVENT_CATEGORIES = localGql(
  `
  query getEventCategories($eventId: ID!, $limit: Int, $cursor: String, $locale: String) {
    event(eventId: $eventId) @client {
      id
      page: categoriesPaginated(limit: $limit, cursor: $cursor, locale: $locale) @client {
        id
        items: categories { ...CategoryFields }
        pageInfo { ...PageInfoFields }
      }
    }
  }
`,
  [CATEGORY_FRAGMENT, PAGE_INFO_FRAGMENT],
);

export const GET_EVENT_SPEAKERS = localGql(
  `
  query getEventSpeakersForFilter($eventId: ID!, $limit: Int, $cursor: String, $locale: String) {
    event(eventId: $eventId) @client {
      id
      page: speakersPaginated(limit: $limit, cursor: $cursor, locale: $locale) @client {
        id
        items: speakers { id firstName lastName }
        pageInfo { ...PageInfoFields }
      }
    }
  }
`,
  [PAGE_INFO_FRAGMENT],
);

/**
 * Takes no locale, unlike the other two, and asks only for locations that have sessions.
 */
export const GET_EVENT_LOCATIONS = localGql(
  `
  query getEventLocationsForFilter($eventId: ID!, $limit: Int, $cursor: String) {
    event(eventId: $eventId) @client {
      id
      page: locations(limit: $limit, cursor: $cursor, hasSessions: true) @client {
        id
        items: locations { id name }
        pageInfo { ...PageInfoFields }
      }
    }
  }
`,
  [PAGE_INFO_FRAGMENT],
);

/** A category, a location or a speaker. */
type Choosable = { id: string; name?: string | null } & Person;

/**
 * The aliases page and items in the queries above produce this shape. A query without them would
 * not work with toOptions.
 */
export interface OptionsQueryResult {
  event: { page: { items: Choosable[]; pageInfo: { cursor: string | null; hasNextPage: boolean } } } | null;
}

/**
 * The speaker query doesn't select name, so the presence of that field tells speakers from the
 * rest. A null name becomes an empty text, and a null event gives no options.
 */
export const toOptions = ({ event }: OptionsQueryResult, translate: Translate): FilterOption[] =>
  event?.page.items.map((item) => ({
    id: item.id,
    text: 'name' in item ? (item.name ?? '') : formatPerson.fullName({ person: item, translate }),
  })) ?? [];

const fetchPolicy = 'cache-and-network';

/**
 * The combined id joins both parts with an underscore, so event e1 and type r2 give e1_r2. Without
 * a registration type it is null.
 */
export function useCustomFields(regType: string | null | undefined, skip = false) {
  const { eventId } = useEventContext();
  const eventIdAndRegTypeId = regType ? `${eventId}_${regType}` : null;
  return useQuery(GET_SESSION_CUSTOM_FIELDS, {
    variables: { eventId, eventIdAndRegTypeId },
    fetchPolicy,
    skip,
  });
}

/** Returns the filters that the organiser has enabled, with up to `limit` options for each of the standard ones. */
export function useAvailableFilters(
  regType: string | null | undefined,
  limit: number,
): Loadable<AvailableFilters> {
  const { eventId } = useEventContext();
  const { locale, translate } = useLocale();
  const settings = useQuery(GET_SESSION_FILTERS, { variables: { eventId, locale }, fetchPolicy });
  const switchedOn = settings.data?.event?.sessionFilters.settings;
  // Empty until the settings arrive, so the four option queries are skipped during the first load.
  // Afterwards only the sources that the settings need are queried.
  const sources = getOptionSources(switchedOn ?? []);
  const ask = (group: StandardGroup) => ({ fetchPolicy, skip: !sources.includes(group) }) as const;
  const categories = useQuery(GET_EVENT_CATEGORIES, {
    variables: { eventId, locale, limit },
    ...ask('category'),
  });
  const speakers = useQuery(GET_EVENT_SPEAKERS, {
    variables: { eventId, locale, limit },
    ...ask('speakers'),
  });
  const locations = useQuery(GET_EVENT_LOCATIONS, { variables: { eventId, limit }, ...ask('locations') });
  const fields = useCustomFields(regType, !sources.includes('customFields'));

  // The keys must match the names that getOptionSources returns, because hasLoaded looks the
  // queries up by them.
  const queries = { category: categories, speakers, locations, customFields: fields };
  // True for an empty list of sources, which is why the memo below also checks that the settings
  // themselves are there.
  const hasLoaded = sources.every((source) => queries[source].data);

  // Stays undefined while a needed source is missing, so callers never get a partial offer. Groups
  // that aren't switched on have an empty list. The memo keeps the object stable between renders
  // until a result or the translation changes.
  const data = useMemo((): AvailableFilters | undefined => {
    if (!switchedOn || !hasLoaded) return;
    const optionsIn = (result?: OptionsQueryResult) => (result ? toOptions(result, translate) : []);
    return {
      settings: switchedOn,
      customFields: fields.data?.event?.sessionCustomFields.customFields ?? [],
      options: {
        category: optionsIn(categories.data),
        speakers: optionsIn(speakers.data),
        locations: optionsIn(locations.data),
      },
    };
  }, [switchedOn, hasLoaded, categories.data, speakers.data, locations.data, fields.data, translate]);

  // Only queries with an error are fetched again, so a retry leaves the successful ones alone. The
  // first error in this order is the one reported.
  const failed = [settings, categories, speakers, locations, fields].filter(({ error }) => error);
  const refetch = () => Promise.all(failed.map((query) => query.refetch()));
  return toLoadable({ data, error: failed[0]?.error, refetch }, (offer) => offer);
}
