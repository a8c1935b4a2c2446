import { useFocusEffect } from '@react-navigation/native';
import { type ComponentType, useCallback } from 'react';
import { useNavigation } from '@/components/navigationHooks';
import { ApolloLoadingScreen } from '@/components/screen/stateScreens';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { runAfterDialogCloses } from '@/shared/alerts/runAfterDialogCloses';
import { hoistScreenStatics } from '@/shared/gates/hoistScreenStatics';
import { useAuthorizedRoles } from '@/shared/people/roles';

/** Takes away a page that covers the event's tabs: once a login has ended, the next one opens over the tabs only. */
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

/** Keeps a screen for those who moderate the session of its route. */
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
