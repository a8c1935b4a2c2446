import { fireEvent, screen } from '@testing-library/react-native';
import { createStackNavigator } from '@/app/navigators/createStackNavigator';
import { getRouteMap } from '@/app/navigators/getRouteMap';
import { setUpPhone } from '@/testing/setUpPhone';
import { createSandboxClient } from '../../../e2e/support/sandboxClient';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { requestLoginCode } from './session/requestLoginCode';
import { loginTestIds } from './testIds';

const { CODE_CHALLENGE_VERIFICATION_CODE_TEXT_BOX, CODE_CHALLENGE_VERIFY, NAME_CHALLENGE_TITLE } =
  loginTestIds;
const phone = setUpPhone(createTestEvent());
const sandbox = createSandboxClient(() => phone.sandbox.url);
const LoginStack = createStackNavigator(
  getRouteMap(['LoginNameChallenge', 'LoginCodeChallenge', 'LoginSuccess']),
);

async function enterCode(params: object, code: string) {
  await phone.renderScreen(LoginStack, { params: { screen: 'LoginCodeChallenge', params } });
  fireEvent.changeText(await screen.findByTestId(CODE_CHALLENGE_VERIFICATION_CODE_TEXT_BOX), code);
  fireEvent.press(await screen.findByTestId(CODE_CHALLENGE_VERIFY));
}

test('a code still logs in if the first response after its acceptance is lost', async () => {
  const params = await requestLoginCode(phone.client, phone.context, ada, 'en-US');
  phone.sandbox.faults.set('graphql', { dropsResponses: true, times: 1 });
  await enterCode(params, await sandbox.readLoginCode(ada.email));
  await screen.findByText('Success!');
});

test('the login starts again if the service no longer knows the attempt that the code belongs to', async () => {
  await enterCode({ userSessionId: 'expired', codeVerifier: 'verifier', state: 'state' }, '123456');
  fireEvent.press(await screen.findByText('Go to login'));
  await screen.findByTestId(NAME_CHALLENGE_TITLE);
});
