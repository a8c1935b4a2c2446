/*
 * Connects the on-demand list to the app: it gathers the event, the network status and the paged
 * catalogue, and hands them to a view that has no access to them itself. Users who may not see the
 * recordings get a login prompt in its place. Both variants share one wrapper, so the page's
 * visibility rules and its theme are the same for each.
 */
import type { ReactNode } from 'react';
import { WhiteBackgroundThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { EmptyBody } from '@/components/screen/bodies';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNetInfo } from '@/services/network';
import { PageVisibilityGuard } from '@/shared/contentVisibility/PageVisibilityGuard';
import { DEFAULT_CONTENT_TYPES } from '@/shared/contentVisibility/visibilityRules';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { useScreenLock } from '@/shared/useScreenLock';
import { OnDemandListView } from './OnDemandListView';
import { onDemandTestIds } from './testIds';
import { useOnDemandCatalog } from './useOnDemandCatalog';

/**
 * Wraps the locked variant too, so an organiser's choice to hide the page also applies to users
 * who aren't logged in.
 */
function OnDemandPage({ children }: { children: ReactNode }) {
  return (
    <PageVisibilityGuard type={DEFAULT_CONTENT_TYPES.ON_DEMAND}>
      <WhiteBackgroundThemeProvider>{children}</WhiteBackgroundThemeProvider>
    </PageVisibilityGuard>
  );
}

/**
 * The catalogue is loaded by this component's hook, so nothing is requested while the locked
 * variant is shown instead.
 */
function OnDemandList() {
  const { eventId, environment } = useEventContext();
  const { translate } = useLocale();
  // The view below gets a strict boolean: only `true` counts as online, so a status that isn't
  // known yet counts as offline.
  const { isInternetReachable } = useNetInfo();
  const { state, nextPage, loadMore } = useOnDemandCatalog();
  useScreenLock('OnDemandListScreen');

  const searchButton = (
    <HeaderButton
      iconName="search_medium"
      accessibilityLabel={translate('Universal-Search')}
      testID={onDemandTestIds.SEARCH_BUTTON}
    />
  );
  return (
    <OnDemandPage>
      <OnDemandListView
        headerProps={{ title: translate('OnDemandList-Title'), headerRight: searchButton }}
        isOnline={isInternetReachable === true}
        state={state}
        nextPage={nextPage}
        onLoadMore={loadMore}
        onPressOnDemandCard={(sessionId) =>
          NavigationActions.openSessionDetail(environment, eventId, sessionId)
        }
      />
    </OnDemandPage>
  );
}

/**
 * Needs no catalogue and no network status, as its text is fixed.
 */
function LockedOnDemand() {
  const { eventId, environment } = useEventContext();
  const { translate } = useLocale();
  return (
    <OnDemandPage>
      <AnimatedScreen title={translate('OnDemandList-Title')}>
        {(bindings) => (
          <EmptyBody
            {...bindings}
            testID={onDemandTestIds.LOGIN_STATE}
            illustrationKey="locked_placeholder"
            title={translate('Universal-Login-Title')}
            subtitle={translate('OnDemandList-LoginPrompt-Body')}
            action={{
              label: translate('OnDemandList-LoginPrompt-Link'),
              // Opens the login for the current event, so the user logs in to the event whose
              // recordings were asked for.
              onPress: () => NavigationActions.openLogin(environment, eventId),
            }}
          />
        )}
      </AnimatedScreen>
    </OnDemandPage>
  );
}

/**
 * The check chooses between the two components before either is mounted, so the hooks of
 * `OnDemandList` can assume a user who passed it.
 */
export const OnDemandListScreen = withAccessCheck(OnDemandList, 'LockedOnDemand', LockedOnDemand);
