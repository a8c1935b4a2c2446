import { useState } from 'react';
import { LoadableFilter } from '@/components/filters/LoadableFilter';
import { MultiFilterScreen } from '@/components/filters/listFilterScreens';
import { useNavigation } from '@/components/navigationHooks';
import { useEventContext } from '@/database/eventContext';
import { GET_EXHIBITOR_FILTERS } from '@/graphql/operations/exhibitors';
import { useLocale } from '@/localization/LocaleContext';
import { toLoadable } from '@/services/loadable';
import { usePaginatedData } from '@/shared/refetch/usePaginatedData';
import {
  countExhibitorFilters,
  type FilterSources,
  getQuestionTitle,
  NO_FILTERS,
  withDefaultFilters,
} from './exhibitorFilterValues';
import { useFilterScreenActions } from './useSaveExhibitorFilters';

type EventSources = NonNullable<FilterSources['event']>;

export function ExhibitorMultiFilterScreen() {
  const { eventId } = useEventContext();
  const { locale } = useLocale();
  const query = usePaginatedData({
    query: GET_EXHIBITOR_FILTERS,
    variables: { eventId, locale },
    getValueFromObject: (data) => data?.event?.exhibitorCustomFieldsPaginated,
    setValue: ({ event }, paginatedData) => ({
      event: event && {
        ...event,
        exhibitorCustomFieldsPaginated: { ...event.exhibitorCustomFieldsPaginated, paginatedData },
      },
    }),
  });
  return (
    <LoadableFilter state={toLoadable(query, ({ event }) => event)}>
      {(event) =>
        event && (
          <FilterMenu
            key={JSON.stringify(event.user.activeExhibitorFilters)}
            event={event}
            getNextPage={() => query.getNextPage()}
          />
        )
      }
    </LoadableFilter>
  );
}

function FilterMenu({ event, getNextPage }: { event: EventSources; getNextPage: () => void }) {
  const { translate } = useLocale();
  const navigation = useNavigation();
  const { close, viewResults } = useFilterScreenActions();
  const [selection, setSelection] = useState(() => withDefaultFilters(event.user.activeExhibitorFilters));

  const toGroup = (chosenInGroup: readonly unknown[]) => ({
    selectedValues: selection,
    filterCount: countExhibitorFilters(selection) - chosenInGroup.length,
    backToAllFilters: setSelection,
  });

  const { sponsorshipLevels } = event.sponsorshipLevelsPaginated;
  const levels = {
    id: 'sponsorshipLevel',
    text: translate('Exhibitor-Filters-Labels-SponsorshipLevel'),
    subMenuItems: selection.sponsorshipLevel.map(
      (chosen) => sponsorshipLevels.find(({ id }) => id === chosen)?.name ?? '',
    ),
    open: () => navigation.navigate('SponsorshipLevelFilter', toGroup(selection.sponsorshipLevel)),
  };
  const virtualBooth = {
    id: 'virtualBooth',
    text: translate('Exhibitor-Filters-Labels-VirtualBooth'),
    subMenuItems: selection.virtualBooth.map(({ text }) => text),
    open: () => navigation.navigate('VirtualBoothFilter', toGroup(selection.virtualBooth)),
  };
  const questions = event.exhibitorCustomFieldsPaginated.paginatedData.map((question) => {
    const customFieldId = question.questionId ?? question.id;
    const answers = selection.customFields[customFieldId] ?? [];
    return {
      id: customFieldId,
      text: getQuestionTitle(question),
      subMenuItems: answers.map(
        (chosen) => question.choices?.find(({ choiceId }) => choiceId === chosen)?.choiceText ?? '',
      ),
      open: () => navigation.navigate('CustomFieldsFilter', { ...toGroup(answers), customFieldId }),
    };
  });

  return (
    <MultiFilterScreen
      menuItems={[
        ...(sponsorshipLevels.length > 0 ? [levels] : []),
        ...(event.virtualBoothExhibitors.length > 0 ? [virtualBooth] : []),
        ...questions,
      ]}
      openFilter={({ open }) => open()}
      getNextPage={getNextPage}
      clearAllFilters={() => setSelection(NO_FILTERS)}
      viewResultsLabel="Exhibitor-Filters-Modal-Button"
      onViewResults={() => viewResults(selection)}
      onClose={close}
    />
  );
}
