import { formatSectionListData } from '@/components/contacts/formatSectionListData';
import type { Translate } from '@/localization/translate';
import { formatPerson } from '@/shared/people/formatPerson';
import type { ListedSpeaker } from './speakerQueries';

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

/** The planner's own order has no letters: it is one section. */
export function toSpeakerSections(
  speakers: readonly ListedSpeaker[],
  sortBy: SpeakerSortKey,
  translate: Translate,
) {
  const featured = translate('SpeakerList-Filters-Featured');
  const rows = speakers.map((person) => ({
    ...person,
    firstName: person.firstName ?? undefined,
    lastName: person.lastName ?? undefined,
    profileImage: person.profileImage ?? undefined,
    listItemText: formatPerson.fullName({ person, sortBy, translate }),
    listItemTextOptional1: person.title ?? undefined,
    listItemTextOptional2: person.company ?? undefined,
    listItemBadgeOptional: person.isFeaturedSpeaker ? featured : undefined,
  }));
  return formatSectionListData(rows, sortBy === 'priority' ? undefined : sortBy);
}
