import { MoodThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { BelowHeader } from '@/components/screen/bodies';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_EVENT_LOCALES } from '@/graphql/operations/locales';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { isNotificationsVisible } from '@/replication/announcements/pubNubManager';
import { localGql } from '@/services/gql';
import { toLoadable } from '@/services/loadable';
import { useAccountActions } from './account/useAccountActions';
import { type EventLocale, getLanguageName } from './language/getLanguageName';
import { SettingsScreenView } from './SettingsScreenView';

const GET_SETTINGS_SCREEN_DATA = localGql(`
  query getSettingsScreenData($eventId: ID!) {
    event(eventId: $eventId) @client {
      id
      user @client { id attendeeId }
    }
  }
`);

export function SettingsScreen() {
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const settings = useQuery(GET_SETTINGS_SCREEN_DATA, { variables: { eventId } });
  const locales = useQuery(GET_EVENT_LOCALES, { variables: { eventId } });
  const account = useAccountActions();

  const { eventLocales = [], selectedLocale } = locales.data?.event ?? {};
  const isSelected = ({ cultureCode }: EventLocale) => cultureCode === selectedLocale?.cultureCode;
  // Undefined if the event no longer offers the selected language.
  const language = eventLocales.find(isSelected);
  const state = toLoadable(settings, ({ event }) => Boolean(event?.user.attendeeId));

  return (
    <MoodThemeProvider>
      <LoadableScreen
        title={translate('Profile-Menu-Settings')}
        state={locales.loading && !locales.data ? { is: 'loading' } : state}
      >
        {(isLoggedIn, { headerHeight }) => (
          <BelowHeader headerHeight={headerHeight}>
            <SettingsScreenView
              isLoggedIn={isLoggedIn}
              displayNotificationsSettings={isNotificationsVisible()}
              isMultiLingual={eventLocales.some((offered) => !isSelected(offered))}
              selectedLocale={language && getLanguageName(language, translate)}
              onClickPrivacy={NavigationActions.openPrivacy}
              onClickNotifications={NavigationActions.openNotifications}
              onClickLanguage={NavigationActions.openLanguageSettings}
              onClickTimezone={NavigationActions.openTimezoneAdjustment}
              onPressLogOut={account.askToLogOut}
              onRequestAccountDeletion={account.askToDelete}
            />
          </BelowHeader>
        )}
      </LoadableScreen>
      {account.overlays}
    </MoodThemeProvider>
  );
}
