import { track } from '@/account/analytics';
import { withScheme } from '@/components/links/openLink';
import { ApolloErrorScreen } from '@/components/screen/stateScreens';
import { WeblinksScreenView } from '@/components/webView/WeblinksScreenView';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { localGql } from '@/services/gql';
import { isWebUrl } from '@/services/urls/webUrls';
import { openUrl } from '@/shared/links/openUrl';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { useLogEntity } from '@/shared/tracking/useLogEntity';
import { withLogin } from './withExhibitorAccess';

const GET_EXHIBITOR_WEBLINKS = localGql(`
  query getExhibitorWeblinks($eventId: ID!, $entityId: ID!) {
    event(eventId: $eventId) @client {
      id
      entity: exhibitor(id: $entityId) @client {
        id eventSponsor featured
        links @client { id weblinkId name url }
      }
    }
  }
`);

function Weblinks() {
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const {
    exhibitorId = '',
    entityId = exhibitorId,
    entityType = 'exhibitor',
  } = useNavigationParams('Weblinks');
  const query = useQuery(GET_EXHIBITOR_WEBLINKS, {
    variables: { eventId, entityId },
    fetchPolicy: 'cache-and-network',
  });
  const exhibitor = query.data?.event?.entity;
  const refresh = () => query.refetch();
  useRefetch(refresh, query.loading);
  useLogEntity({ exhibitor: { id: entityId } }, 'View Exhibitor Weblink Screen');

  if (query.error && !exhibitor)
    return <ApolloErrorScreen headerProps={{ title: translate('Links-ScreenTitle') }} onRefresh={refresh} />;
  return (
    <WeblinksScreenView
      links={
        exhibitor?.links.map(({ id, name, url, weblinkId }) => ({
          id,
          name,
          url: url ?? '',
          weblinkId: weblinkId ?? id,
        })) ?? []
      }
      onRefresh={refresh}
      onPress={({ url, weblinkId = '', name }) => {
        track(
          {
            id: 'weblink_viewed',
            weblink_url: url,
            weblink_id: weblinkId,
            weblink_name: name,
            entity_id: entityId,
            entity_type: entityType,
            featuredExhibitor: exhibitor?.featured ?? false,
            sponsoredExhibitor: exhibitor?.eventSponsor ?? false,
          },
          eventId,
        );
        const webUrl = withScheme(url);
        if (isWebUrl(webUrl)) NavigationActions.openUrlInWebView(webUrl, name);
        else openUrl(webUrl);
      }}
    />
  );
}

export const WeblinksScreen = withLogin(Weblinks, 'Links-ScreenTitle');
