import type { Translate } from '@/localization/translate';
import type { AttendeeSortKey } from '@/shared/attendeeSearch/useAttendeeListLabels';
import { formatPerson } from '@/shared/people/formatPerson';
import type { Recommendation } from '@/shared/people/useAttendeeRecommendations';

type Listed = Pick<Recommendation, 'id' | 'profilePicture' | AttendeeSortKey>;

const lower = (text: string | null) => text?.toLowerCase() ?? '';

const compareTexts = (one: string | null, other: string | null) => lower(one).localeCompare(lower(other));

/**
 * Returns the recommended attendees that match the search text, sorted by `sortKey`. Those without a value for it come
 * last.
 */
export function toRecommendationRows(
  recommendations: readonly Listed[],
  sortKey: AttendeeSortKey,
  searchText: string,
  translate: Translate,
) {
  const nameOf = (person: Listed, sortBy: string) => formatPerson.fullName({ person, sortBy, translate });
  const isFound = (person: Listed) =>
    [person.title, person.company, nameOf(person, 'firstName'), nameOf(person, 'lastName')].some((text) =>
      lower(text).includes(lower(searchText)),
    );
  return recommendations
    .filter(isFound)
    .sort(
      (one, other) =>
        Number(!one[sortKey]) - Number(!other[sortKey]) ||
        compareTexts(one[sortKey], other[sortKey]) ||
        compareTexts(one.firstName, other.firstName),
    )
    .map((person) => ({
      ...person,
      firstName: person.firstName ?? '',
      lastName: person.lastName ?? '',
      profileImage: person.profilePicture ?? undefined,
      listItemText: nameOf(person, sortKey),
      listItemTextOptional1: person.title ?? undefined,
      listItemTextOptional2: person.company ?? undefined,
    }));
}
