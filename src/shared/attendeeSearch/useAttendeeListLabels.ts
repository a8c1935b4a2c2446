/*
 * Builds the translated sort options and button labels for an attendee list. The two name options
 * are fixed, while company and title depend on the profile settings. The result keeps its identity
 * until those settings or the translate function change, so it can serve as a dependency of other
 * hooks.
 */
import { useMemo } from 'react';
import { useLocale } from '@/localization/LocaleContext';
import { useProfileSettings } from '../people/useProfileSettings';

const SORT_TEXTS = {
  firstName: 'FirstName',
  lastName: 'LastName',
  company: 'Company',
  title: 'Title',
} as const;

export type AttendeeSortKey = keyof typeof SORT_TEXTS;

export interface AttendeeSortOption {
  key: AttendeeSortKey;
  label: string;
  listLabel: string;
}

/** Returns the sort options of an attendee list, the default first, and the accessibility labels of its buttons. */
export function useAttendeeListLabels() {
  const { translate } = useLocale();
  const { formattedProfileSettings: groups } = useProfileSettings();
  return useMemo(() => {
    const toOption = (key: AttendeeSortKey): AttendeeSortOption => ({
      key,
      label: translate(`Universal-${SORT_TEXTS[key]}`),
      listLabel: translate(`Universal-SortBy-${SORT_TEXTS[key]}`),
    });
    // A field drops out only if its setting is exactly false, so both options are offered while
    // the settings are undefined.
    const optional = (['company', 'title'] as const).filter((key) => groups?.[key]?.enabled !== false);
    return {
      sortOptions: [toOption('firstName'), toOption('lastName'), ...optional.map(toOption)] as const,
      accessibilityLabel: {
        sortButton: translate('Universal-SortItems'),
        searchButton: translate('AttendeeList-SearchAttendees'),
        searchCloseButton: translate('EventHeader-Accessibility-CloseSearch'),
      },
    };
  }, [groups, translate]);
}
