import { LoadableFilter } from '@/components/filters/LoadableFilter';
import { CheckboxFilterScreen } from '@/components/filters/listFilterScreens';
import type { FilterOption } from '@/components/filters/useSelection';
import { ApolloErrorScreen } from '@/components/screen/stateScreens';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import {
  type ActiveExhibitorFilters,
  EXHIBITOR_CUSTOM_FIELDS_FRAGMENT,
  SPONSORSHIPLEVELS_FRAGMENT,
} from '@/graphql/operations/exhibitors';
import { useLocale } from '@/localization/LocaleContext';
import type { RouteParams } from '@/navigation/routeParams';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { localGql } from '@/services/gql';
import { toLoadable } from '@/services/loadable';
import { usePaginatedData } from '@/shared/refetch/usePaginatedData';
import { getQuestionTitle, setCustomFieldFilter, withDefaultFilters } from './exhibitorFilterValues';
import { useFilterScreenActions } from './useSaveExhibitorFilters';

const GET_SPONSORSHIPLEVELS = localGql(
  `
  query getSponsorshipLevels($eventId: String!, $cursor: String, $locale: String) {
    event(eventId: $eventId) @client {
      id
      sponsorshipLevelsPaginated(limit: 300, cursor: $cursor, locale: $locale) @client {
        id
        paginatedData: sponsorshipLevels { ...SponsorshiplevelFields }
        pageInfo { id __typename cursor hasNextPage }
      }
    }
  }
`,
  [SPONSORSHIPLEVELS_FRAGMENT],
);

const GET_CUSTOM_FIELD = localGql(
  `
  query getExhibitorCustomField($eventId: String!, $customFieldId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      id
      exhibitorCustomFieldsById(customFieldId: $customFieldId, locale: $locale) @client { ...ExhibitorCustomFields }
    }
  }
`,
  [EXHIBITOR_CUSTOM_FIELDS_FRAGMENT],
);

interface GroupProps {
  route: Partial<RouteParams['VirtualBoothFilter']>;
  title: string;
  options: readonly FilterOption[];
  chosenIds: readonly string[];
  toGroup: (chosen: readonly FilterOption[]) => Partial<ActiveExhibitorFilters>;
  getNextPage?: () => void;
}

function GroupFilter({ route, title, options, chosenIds, toGroup, getNextPage }: GroupProps) {
  const { close, viewResults } = useFilterScreenActions();
  if (options.length === 0) return <ApolloErrorScreen />;

  const { selectedValues, filterCount, backToAllFilters } = route;
  const toFilters = (chosen: readonly FilterOption[]) =>
    withDefaultFilters({ ...selectedValues, ...toGroup(chosen) });
  return (
    <CheckboxFilterScreen
      pageHeaderTitle={title}
      options={options}
      initialSelections={chosenIds.flatMap((chosen) => options.find(({ id }) => id === chosen) ?? [])}
      filterCount={filterCount}
      getNextPage={getNextPage}
      backToAllFilters={(chosen) => backToAllFilters?.(toFilters(chosen))}
      viewResultsLabel="Exhibitor-Filters-Modal-Button"
      onViewResults={(chosen) => viewResults(toFilters(chosen))}
      onClose={close}
    />
  );
}

const idsOf = (options: readonly FilterOption[]) => options.map(({ id }) => id);

export function SponsorshipLevelFilterScreen() {
  const route = useNavigationParams('SponsorshipLevelFilter');
  const { eventId } = useEventContext();
  const { locale, translate } = useLocale();
  const query = usePaginatedData({
    query: GET_SPONSORSHIPLEVELS,
    variables: { eventId, locale },
    getValueFromObject: (data) => data?.event?.sponsorshipLevelsPaginated,
    setValue: ({ event }, paginatedData) => ({
      event: event && {
        ...event,
        sponsorshipLevelsPaginated: { ...event.sponsorshipLevelsPaginated, paginatedData },
      },
    }),
  });
  return (
    <LoadableFilter state={toLoadable(query, () => query.paginatedData)}>
      {(levels) => (
        <GroupFilter
          route={route}
          title={translate('Exhibitor-Filters-Labels-SponsorshipLevel')}
          options={levels.map(({ id, name }) => ({ id, text: name ?? '' }))}
          chosenIds={withDefaultFilters(route.selectedValues).sponsorshipLevel}
          toGroup={(chosen) => ({ sponsorshipLevel: idsOf(chosen) })}
          getNextPage={() => query.getNextPage()}
        />
      )}
    </LoadableFilter>
  );
}

export function VirtualBoothFilterScreen() {
  const route = useNavigationParams('VirtualBoothFilter');
  const { translate } = useLocale();
  return (
    <GroupFilter
      route={route}
      title={translate('Exhibitor-Filters-Labels-VirtualBooth')}
      options={[{ id: 'hasVirtualBoothId', text: translate('Exhibitor-Filters-Labels-HasVirtualBooth') }]}
      chosenIds={idsOf(withDefaultFilters(route.selectedValues).virtualBooth)}
      toGroup={(virtualBooth) => ({ virtualBooth })}
    />
  );
}

export function CustomFieldsFilterScreen() {
  const { customFieldId = ' ', ...route } = useNavigationParams('CustomFieldsFilter');
  const { eventId } = useEventContext();
  const { locale } = useLocale();
  const query = useQuery(GET_CUSTOM_FIELD, {
    variables: { eventId, customFieldId, locale },
    fetchPolicy: 'cache-and-network',
  });
  const selection = withDefaultFilters(route.selectedValues);
  return (
    <LoadableFilter state={toLoadable(query, ({ event }) => event?.exhibitorCustomFieldsById[0])}>
      {(question) => (
        <GroupFilter
          route={route}
          title={question ? getQuestionTitle(question) : ''}
          options={
            question?.choices?.map(({ choiceId, choiceText }) => ({
              id: choiceId,
              text: choiceText ?? '',
            })) ?? []
          }
          chosenIds={selection.customFields[customFieldId] ?? []}
          toGroup={(chosen) => setCustomFieldFilter(selection, customFieldId, idsOf(chosen))}
        />
      )}
    </LoadableFilter>
  );
}
