/*
 * Loads the languages of the open event and lets the attendee switch to one of them. The list gets
 * the current `locale` as its selection, and a press passes the chosen language to
 * `updateSelectedLocale`. Nothing is selected here in advance, so the mark stays where it is until
 * `locale` itself changes.
 */
import { useApolloClient } from '@apollo/client/react';
import { WhiteBackgroundThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { BelowHeader } from '@/components/screen/bodies';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_EVENT_LOCALES } from '@/graphql/operations/locales';
import { updateSelectedLocale } from '@/graphql/updateSelectedLocale';
import { useLocale } from '@/localization/LocaleContext';
import { toLoadable } from '@/services/loadable';
import { useFailureAlert } from '@/shared/alerts/useFailureAlert';
import { LanguageList } from './LanguageList';

export function LanguageSettingsScreen() {
  const client = useApolloClient();
  const { environment, eventId } = useEventContext();
  const { translate, locale } = useLocale();
  const showFailure = useFailureAlert();
  // Languages in the cache can be shown at once, while the request brings the current ones.
  const query = useQuery(GET_EVENT_LOCALES, { variables: { eventId }, fetchPolicy: 'cache-and-network' });

  // A response without an event gives an empty list, not a failure.
  return (
    <WhiteBackgroundThemeProvider>
      <LoadableScreen
        title={translate('Profile-Language-Settings')}
        state={toLoadable(query, ({ event }) => event?.eventLocales ?? [])}
      >
        {(eventLocales, { headerHeight }) => (
          <BelowHeader headerHeight={headerHeight}>
            <LanguageList
              eventLocales={eventLocales}
              selectedLocale={locale}
              onPress={(chosen) =>
                updateSelectedLocale(client, environment, eventId, chosen).catch(showFailure)
              }
            />
          </BelowHeader>
        )}
      </LoadableScreen>
    </WhiteBackgroundThemeProvider>
  );
}
