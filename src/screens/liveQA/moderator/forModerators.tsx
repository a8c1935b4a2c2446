import type { ComponentType } from 'react';
import { ApolloErrorScreen, ApolloLoadingScreen } from '@/components/screen/stateScreens';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { standInFor } from '@/shared/gates/standInFor';
import { useAuthorizedRoles } from '@/shared/people/roles';

/** Keeps a screen for those who moderate the session of its route. */
export const forModerators = (
  Screen: ComponentType,
  ForOthers: ComponentType = ApolloErrorScreen,
): ComponentType =>
  standInFor(Screen, 'ForModerators', () => {
    const { sessionId } = useNavigationParams(
      'LiveQAAttendee',
      'LiveQAModerator',
      'WriteAnswer',
      'TimeSettings',
    );
    const { canModerate, loading } = useAuthorizedRoles();
    if (canModerate(sessionId)) return <Screen />;
    return loading ? <ApolloLoadingScreen /> : <ForOthers />;
  });
