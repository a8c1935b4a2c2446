import { useFocusEffect } from '@react-navigation/native';
import { type ComponentType, useCallback } from 'react';
import { useNavigation } from '@/components/navigationHooks';
import { ApolloLoadingScreen } from '@/components/screen/stateScreens';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { runAfterDialogCloses } from '@/shared/alerts/runAfterDialogCloses';
import { hoistScreenStatics } from '@/shared/gates/hoistScreenStatics';
import { useAuthorizedRoles } from '@/shared/people/roles';

/**
 * Closes a screen that covers the event's tabs. When a login has ended, the next login opens over the tabs only, so
 * moderators couldn't log in again from this screen.
 */
function Leaving() {
  const navigation = useNavigation();
  useFocusEffect(
    useCallback(
      () => runAfterDialogCloses(() => navigation.isFocused() && navigation.goBack()),
      [navigation],
    ),
  );
  return <ApolloLoadingScreen />;
}

/**
 * Shows the screen only to moderators of the session in the route's params. Other users see `ForOthers`, by default a
 * screen that closes itself.
 */
export const withModeratorAccess = (
  Screen: ComponentType,
  ForOthers: ComponentType = Leaving,
): ComponentType =>
  hoistScreenStatics(Screen, 'ForModerators', () => {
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
