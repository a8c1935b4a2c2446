import { useApolloClient } from '@apollo/client/react';
import { StackActions, useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { type ScreenNavigation, useNavigation } from '@/components/navigationHooks';
import { LoadingScreen } from '@/components/spinners/LoadingScreen';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { usePubNub } from '@/shared/announcements/PubNubProvider';
import { useStylesContext } from '@/theme';
import { onNotificationScreenHandler } from './onNotificationScreenHandler';

/**
 * Removes this screen, unless a destination has already replaced it. The user returns to the screen below, which may
 * contain unsaved input, or to the event guide if there is none. The selected tab stays the same.
 */
function removeScreen(navigation: ScreenNavigation, source: string): void {
  const { key: target, routes } = navigation.getState();
  const position = routes.findIndex(({ key }) => key === source);
  if (position < 0) return;
  navigation.dispatch({
    ...(position > 0 ? StackActions.pop() : StackActions.replace('EventGuide')),
    source,
    target,
  });
}

/** Shows a spinner until the destination of a tapped notification opens. */
export function NotificationClickHandlerScreen() {
  const { notification } = useNavigationParams('NotificationClickHandler');
  const { spinner } = useStylesContext().styles.screens.notificationClickHandlerScreen.loading;
  const client = useApolloClient();
  const { pubNubManager } = usePubNub();
  const navigation = useNavigation();
  const { key } = useRoute();
  const isFocused = useIsFocused();
  const handled = useRef<unknown>(null);

  useEffect(() => {
    if (!isFocused || handled.current === notification) return;
    handled.current = notification;
    const isLatest = () => handled.current === notification;
    const isAwaited = () => isLatest() && navigation.isFocused();
    // A link can only pass text to this screen, not an object, and must not make the app process an announcement.
    const handling =
      pubNubManager && typeof notification === 'object'
        ? onNotificationScreenHandler(client, pubNubManager, notification, isAwaited)
        : Promise.resolve();
    void handling.then(() => isLatest() && removeScreen(navigation, key));
  }, [client, pubNubManager, notification, isFocused, navigation, key]);

  return <LoadingScreen styles={{ spinner }} />;
}
