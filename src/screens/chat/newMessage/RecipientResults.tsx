import { ContactList } from '@/components/contacts/ContactList';
import { EmptyBody, ErrorBody } from '@/components/screen/bodies';
import { useLocale } from '@/localization/LocaleContext';
import type { AttendeeRow } from '@/shared/attendeeSearch/attendeeRows';
import type { RecipientSearch } from './useRecipientSearch';

interface Props {
  term: string;
  search: RecipientSearch;
  onSelect: (attendee: AttendeeRow) => void;
  testID: string;
}

/** The attendees that a search has found, or a notice if it found none or failed. */
export function RecipientResults({ term, search, onSelect, testID }: Props) {
  const { translate } = useLocale();
  const { searchTerm, sections, hasFailed, isEmpty, refetch } = search;
  if (hasFailed) return <ErrorBody headerHeight={0} onRefresh={refetch} />;
  if (isEmpty) {
    const subtitle = translate('Universal-Filter-NoResult', { text: term });
    return <EmptyBody headerHeight={0} illustrationKey="search_placeholder" subtitle={subtitle} />;
  }
  return (
    <ContactList
      // A new `key` scrolls back to the top for each search.
      key={searchTerm}
      headerHeight={0}
      data={sections}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      onItemPress={(id) => {
        const attendee = sections.flatMap(({ data }) => data).find((row) => row.id === id);
        if (attendee) onSelect(attendee);
      }}
      testID={`${testID}-list`}
    />
  );
}
