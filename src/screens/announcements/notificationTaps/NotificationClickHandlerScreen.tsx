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
 * Where no destination has taken the screen's place, people find what they left beneath it, which may be half written;
 * else the event guide. The tab in front stays.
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

/** Waits while a pressed notification finds its destination. */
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
    // An address can only bring a text, and nobody outside may have the app act on an announcement.
    const handling =
      pubNubManager && typeof notification === 'object'
        ? onNotificationScreenHandler(client, pubNubManager, notification, isAwaited)
        : Promise.resolve();
    void handling.then(() => isLatest() && removeScreen(navigation, key));
  }, [client, pubNubManager, notification, isFocused, navigation, key]);

  return <LoadingScreen styles={{ spinner }} />;
}
