import { fireEvent, screen } from '@testing-library/react-native';
import { createStackNavigator } from '@/app/navigators/createStackNavigator';
import { getRouteMap } from '@/app/navigators/getRouteMap';
import { setUpPhone } from '@/testing/setUpPhone';
import { createTestEvent } from '../../../sandbox/testEvent';
import { loginTestIds } from './testIds';

const { CODE_CHALLENGE_VERIFICATION_CODE_TEXT_BOX, CODE_CHALLENGE_VERIFY, NAME_CHALLENGE_TITLE } =
  loginTestIds;
const phone = setUpPhone(createTestEvent());
const LoginStack = createStackNavigator(getRouteMap(['LoginNameChallenge', 'LoginCodeChallenge']));

test('the login starts again if the service no longer knows the attempt that the code belongs to', async () => {
  const params = { userSessionId: 'expired', codeVerifier: 'verifier', state: 'state' };
  await phone.renderScreen(LoginStack, { params: { screen: 'LoginCodeChallenge', params } });
  fireEvent.changeText(await screen.findByTestId(CODE_CHALLENGE_VERIFICATION_CODE_TEXT_BOX), '123456');
  fireEvent.press(await screen.findByTestId(CODE_CHALLENGE_VERIFY));
  fireEvent.press(await screen.findByText('Go to login'));
  await screen.findByTestId(NAME_CHALLENGE_TITLE);
});
