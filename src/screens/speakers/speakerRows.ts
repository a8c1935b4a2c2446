import { formatSectionListData } from '@/components/contacts/formatSectionListData';
import type { Translate } from '@/localization/translate';
import { formatPerson } from '@/shared/people/formatPerson';
import type { ListedSpeaker } from './speakerOperations';

export const SORT_PARAMS = {
  priority: ['order', 'lastName'],
  firstName: ['firstName', 'lastName'],
  lastName: ['lastName', 'firstName'],
  company: ['company', 'firstName'],
  title: ['title', 'firstName'],
};

export type SpeakerSortKey = keyof typeof SORT_PARAMS;

const SORT_TEXTS = [
  ['priority', 'Priority'],
  ['firstName', 'FirstName'],
  ['lastName', 'LastName'],
  ['company', 'Company'],
  ['title', 'Title'],
] as const;

export const getSpeakerSortOptions = (translate: Translate) =>
  SORT_TEXTS.map(([key, name]) => ({
    key,
    label: translate(`Universal-${name}`),
    listLabel: translate(`Universal-SortBy-${name}`),
  }));

const toRow = (person: ListedSpeaker, sortBy: SpeakerSortKey, translate: Translate) => ({
  ...person,
  firstName: person.firstName ?? undefined,
  lastName: person.lastName ?? undefined,
  profileImage: person.profileImage ?? undefined,
  listItemText: formatPerson.fullName({ person, sortBy, translate }),
  listItemTextOptional1: person.title ?? undefined,
  listItemTextOptional2: person.company ?? undefined,
  listItemBadgeOptional: person.isFeaturedSpeaker ? translate('SpeakerList-Filters-Featured') : undefined,
});

/**
 * Returns a function that divides speakers into sections. The function remembers the rows that it has created, so that
 * loading another page of speakers creates only the rows of that page.
 */
export function createSpeakerSectioner(sortBy: SpeakerSortKey, translate: Translate) {
  const rows = new WeakMap<ListedSpeaker, ReturnType<typeof toRow>>();
  function rowOf(speaker: ListedSpeaker) {
    const row = rows.get(speaker) ?? toRow(speaker, sortBy, translate);
    rows.set(speaker, row);
    return row;
  }
  // In the organiser's own order, the speakers aren't grouped by letter, but form one section.
  return (speakers: readonly ListedSpeaker[]) =>
    formatSectionListData(speakers.map(rowOf), sortBy === 'priority' ? undefined : sortBy);
}
