import type { Translate } from '@/localization/translate';

interface PersonName {
  firstName?: string | null;
  lastName?: string | null;
}

/** The first character, which may take two code units. */
export const initial = (text?: string | null): string => [...(text ?? '')][0]?.toUpperCase() ?? '';

/** Each language decides how initials are written. */
export const getInitials = (person: PersonName | null | undefined, translate: Translate): string =>
  translate('Universal-Initial', {
    firstNameInitial: initial(person?.firstName),
    lastNameInitial: initial(person?.lastName),
  }).trim();
