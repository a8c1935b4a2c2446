/*
 * Picks one page out of an event's app config by the id in the navigation parameters and shows it,
 * or an empty body if the config has no such page. The query result is reduced to a loadable
 * state, and the title, back button and style key are all derived from that state, so they have no
 * page to go by until it is ready. Pulling to refresh runs the same query again in both cases.
 */
import { EmptyBody } from '@/components/screen/bodies';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { localGql } from '@/services/gql';
import { toLoadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { PageVisibilityGuard } from '@/shared/contentVisibility/PageVisibilityGuard';
import { useBackToHomeScreen } from '@/shared/event/useBackToHomeScreen';
import { TrackView } from '@/shared/tracking/screenTime';
import { useLogError } from '@/shared/tracking/useLogError';
import { CustomPageScreenView } from './CustomPageScreenView';

/**
 * The customPages field is selected without subfields, so the whole map of pages arrives and the
 * screen has to pick its own page in code.
 */
const GET_CUSTOM_PAGES = localGql(`
  query getCustomPages($eventId: ID!, $locale: String) {
    event(eventId: $eventId, locale: $locale) @client {
      appConfig(locale: $locale) @client { id customPages }
    }
  }
`);

const logger = new Logger('CustomPageScreen');

/** Shows a page that the organiser has written. */
export function CustomPageScreen() {
  const { eventId } = useEventContext();
  const { customPageId } = useNavigationParams('CustomPage');
  const { locale, translate } = useLocale();
  const query = useQuery(GET_CUSTOM_PAGES, { variables: { eventId, locale } });
  useLogError(logger, 'Error loading CustomPageScreen', query.error);

  const state = toLoadable(query, ({ event }) => {
    const pages = event?.appConfig?.customPages ?? {};
    // The id comes from navigation, so only own keys count: an id such as "constructor" would
    // otherwise find a member inherited from Object.prototype. An unknown id gives undefined in a
    // ready state, not an error.
    return Object.hasOwn(pages, customPageId) ? pages[customPageId] : undefined;
  });
  const page = state.is === 'ready' ? state.value : undefined;
  const backToHome = useBackToHomeScreen(page?.pageId);
  // Must include the ready check, because page is also undefined while loading or after an error,
  // when the title for a missing page would be wrong.
  const isMissing = state.is === 'ready' && !page;
  const refresh = () => query.refetch();

  return (
    <LoadableScreen
      state={state}
      title={isMissing ? translate('CustomPage-Empty-PageHeader') : page?.name}
      headerLeft={backToHome}
      styleOverrideKey={page?.pageId}
    >
      {(customPage, bindings) =>
        customPage ? (
          <TrackView fact={{ id: 'custom_page_viewed', entity_name: customPage.name }}>
            <PageVisibilityGuard type={customPageId}>
              <CustomPageScreenView {...bindings} customPage={customPage} onRefresh={refresh} />
            </PageVisibilityGuard>
          </TrackView>
        ) : (
          <EmptyBody
            {...bindings}
            illustrationKey="documents"
            subtitle={translate('CustomPage-Empty-Subtitle')}
            onRefresh={refresh}
          />
        )
      }
    </LoadableScreen>
  );
}
