import { useQuery } from '@/graphql/client';
import { GET_LOCALIZED_LOCATIONS } from '@/graphql/operations/users';
import { useLocale } from '@/localization/LocaleContext';
import { type Loadable, toLoadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { useLogError } from '@/shared/tracking/useLogError';

export interface LocationOption {
  code: string;
  text: string;
}

const logger = new Logger('ProfileScreen');

function useLocations(countryCode: string | undefined, skip: boolean): Loadable<LocationOption[]> {
  const { locale } = useLocale();
  const query = useQuery(GET_LOCALIZED_LOCATIONS, {
    variables: { locale, countryCode },
    fetchPolicy: 'cache-first',
    skip,
  });
  useLogError(logger, 'Error fetching locations: ', query.error);
  if (skip) return { is: 'ready', value: [] };
  return toLoadable(query, ({ getLocalizedLocations }) =>
    (getLocalizedLocations ?? []).map(({ locationCode, locationTranslation, locationName }) => ({
      code: locationCode ?? '',
      text: locationTranslation ?? locationName ?? '',
    })),
  );
}

export const useCountries = () => useLocations(undefined, false);

/**
 * Returns the country's regions. The list is empty without a country, and for countries whose regions have to be typed.
 */
export const useRegions = (countryCode?: string | null) =>
  useLocations(countryCode ?? undefined, !countryCode);
