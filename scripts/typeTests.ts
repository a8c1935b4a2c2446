// Code with mistakes that must not compile. It never runs: the compiler reports an error wherever it accepts a
// mistake.
import { track } from '@/account/analytics';
import { useNavigation } from '@/components/navigationHooks';
import { useLocale } from '@/localization/LocaleContext';
import { keyFromData } from '@/localization/textKey';
import { NavigationActions } from '@/navigation/navigationActions';
import { navigate } from '@/navigation/navigationRef';
import { type MissingInUrl, useNavigationParams } from '@/navigation/useNavigationParams';
import { useScreenViewTracking } from '@/shared/tracking/screenTime';

export function useTextKeys(goalName: string) {
  const { translate } = useLocale();
  translate(keyFromData(goalName));
  // @ts-expect-error: no such key
  translate('Universal-Cancle');
  // @ts-expect-error: the string may not be a key
  translate(goalName);
}

export function useRoutes() {
  const navigation = useNavigation();
  navigation.navigate('SessionDetail', { sessionId: 'S1' });
  navigation.navigate('Messages');
  // @ts-expect-error: no such route
  navigation.navigate('SesionDetail', { sessionId: 'S1' });
  // @ts-expect-error: no such parameter
  navigation.navigate('SessionDetail', { sessionId: 'S1', backToHom: true });
  // @ts-expect-error: `sessionId` is missing
  navigate('SessionDetail');
  // @ts-expect-error: another navigator's screen
  navigate('LoginNavigator', { screen: 'Events' });
  navigate('EventNavigator', {
    screen: 'Me',
    // @ts-expect-error: another route's parameter
    params: { screen: 'SessionDetail', params: { speakerId: 'S1' } },
  });
  // @ts-expect-error: no such parameter
  NavigationActions.openAttendees('E1', { factOrign: 'guide' });
}

export function useRouteParameters(missingInUrl: MissingInUrl) {
  missingInUrl satisfies never;
  useNavigationParams('SessionDetail').sessionId satisfies string;
  useNavigationParams('TimeSettings').startTime satisfies string;
  // @ts-expect-error: no such parameter
  useNavigationParams('SessionDetail').sesionId;
  // @ts-expect-error: `url` is missing if a link has opened the screen
  useNavigationParams('WebView').url satisfies string;
  // @ts-expect-error: `hideInfo` is a string if a link has opened the screen
  useNavigationParams('DigitalBadge').hideInfo satisfies boolean | undefined;
}

export function useFacts(sessionId: string | undefined) {
  track({ id: 'open_scanner', entity_id: sessionId ?? null });
  useScreenViewTracking({ id: 'attendee_list_viewed', factOrigin: 'Community' });
  // @ts-expect-error: no such fact
  track({ id: 'open_scaner', entity_id: 'S1' });
  // @ts-expect-error: another fact's attribute
  track({ id: 'open_scanner', entity_id: 'S1', message: '' });
  // @ts-expect-error: an undefined attribute would not be sent
  track({ id: 'open_scanner', entity_id: sessionId });
  // @ts-expect-error: the speaker's id is missing
  useScreenViewTracking({ id: 'speaker_detail_screen_viewed' });
}
