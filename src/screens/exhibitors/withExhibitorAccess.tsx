import type { ReactNode } from 'react';
import { ApolloEmptyScreen } from '@/components/screen/stateScreens';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import { NavigationActions } from '@/navigation/navigationActions';
import { PageVisibilityGuard } from '@/shared/contentVisibility/PageVisibilityGuard';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { type AuthStatus, withAuthStatus } from '@/shared/gates/withAuthStatus';

const TITLES = { exhibitors: 'ExhibitorList-Title', sponsors: 'Sponsorship-Levels-Header-Sponsors' } as const;

function ExhibitorLockedScreen({ title }: { title: TextKey }) {
  const { environment, eventId } = useEventContext();
  const { translate } = useLocale();
  return (
    <ApolloEmptyScreen
      headerProps={{ title: translate(title) }}
      illustrationKey="locked_placeholder"
      subtitle={translate('ExhibitorList-LoginPrompt-Body')}
      action={{
        label: translate('ExhibitorList-LoginPrompt-Link'),
        onPress: () => NavigationActions.openLogin(environment, eventId),
      }}
      testID="exhibitorlist-locked"
    />
  );
}

/**
 * Shows a list only to users for whom the organiser has not hidden its page. Asks for a login if the event requires
 * that for exhibitors.
 */
export function withExhibitorAccess(Screen: () => ReactNode, page: keyof typeof TITLES = 'exhibitors') {
  const guarded = (content: ReactNode) => <PageVisibilityGuard type={page}>{content}</PageVisibilityGuard>;
  return withAccessCheck<object>(
    () => guarded(<Screen />),
    'LockedExhibitors',
    () => guarded(<ExhibitorLockedScreen title={TITLES[page]} />),
  );
}

/** Shows a screen only after a login. An exhibitor's menu requires one, so links to its screens must, too. */
export const withLogin = (Screen: () => ReactNode, title: TextKey) =>
  withAuthStatus(({ isLoggedIn }: AuthStatus) =>
    isLoggedIn ? <Screen /> : <ExhibitorLockedScreen title={title} />,
  );
