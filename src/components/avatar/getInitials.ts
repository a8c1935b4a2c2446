import type { Translate } from '@/localization/translate';

interface PersonName {
  firstName?: string | null;
  lastName?: string | null;
}

/** Returns the first character in upper case, even if it takes two UTF-16 code units. */
export const initial = (text?: string | null): string => [...(text ?? '')][0]?.toUpperCase() ?? '';

/** Returns a person's initials as the user's language arranges them. */
export const getInitials = (person: PersonName | null | undefined, translate: Translate): string =>
  translate('Universal-Initial', {
    firstNameInitial: initial(person?.firstName),
    lastNameInitial: initial(person?.lastName),
  }).trim();
