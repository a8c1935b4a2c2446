import { useFocusEffect } from '@react-navigation/native';
import { type ComponentType, useCallback } from 'react';
import { useNavigation } from '@/components/navigationAccessors';
import { ApolloLoadingScreen } from '@/components/screen/stateScreens';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { afterDialog } from '@/shared/alerts/afterDialog';
import { standInFor } from '@/shared/gates/standInFor';
import { useAuthorizedRoles } from '@/shared/people/roles';

/** Takes away a page that covers the event's tabs: once a login has ended, the next one opens over the tabs only. */
function Leaving() {
  const navigation = useNavigation();
  useFocusEffect(
    useCallback(() => afterDialog(() => navigation.isFocused() && navigation.goBack()), [navigation]),
  );
  return <ApolloLoadingScreen />;
}

/** Keeps a screen for those who moderate the session of its route. */
export const forModerators = (Screen: ComponentType, ForOthers: ComponentType = Leaving): ComponentType =>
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
