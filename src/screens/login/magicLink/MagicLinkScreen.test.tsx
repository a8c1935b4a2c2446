import { act, screen, waitFor } from '@testing-library/react-native';
import { createStackNavigator } from '@/app/navigators/createStackNavigator';
import { getRouteMap } from '@/app/navigators/getRouteMap';
import { NavigationActions } from '@/navigation/navigationActions';
import { navigationRef } from '@/navigation/navigationRef';
import { setUpPhone } from '@/testing/setUpPhone';
import { createSandboxClient } from '../../../../e2e/support/sandboxClient';
import { ada, createTestEvent } from '../../../../sandbox/testEvent';

const event = createTestEvent();
const phone = setUpPhone(event);
const sandbox = createSandboxClient(() => phone.sandbox.url);

test('a login link that has failed logs in when it is pressed again', async () => {
  jest.spyOn(NavigationActions, 'openEvent').mockReturnValue();
  const url = await sandbox.mailMagicLink(event.id, ada.id);
  const params = Object.fromEntries(new URLSearchParams(url.split('?')[1]));
  phone.sandbox.faults.set('login', { cut: true });
  const Navigator = createStackNavigator(getRouteMap(['MagicLink']));
  await phone.renderScreen(Navigator, { params: { screen: 'MagicLink', params } });
  await screen.findByText('Email link expired');

  phone.sandbox.faults.restoreAll();
  act(() => navigationRef.navigate('MagicLink', { ...params }));
  await waitFor(() => expect(phone.sandbox.world.logins.of(ada.id)).toHaveLength(1));
});
