import { NavigationActions } from '@/navigation/navigationActions';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { getLoginCallbacksForId } from './loginCallbackRegistry';
import { useResolveAndNavigateToUrl } from './useResolveAndNavigateToUrl';

const event = createTestEvent();
const phone = setUpPhone(event);

const card = { cardId: 'c1', cardType: 'Link', name: 'Win', linkType: 'External' };

test("a link with the attendee's data opens only after a login", async () => {
  const openLogin = jest.spyOn(NavigationActions, 'openLogin').mockImplementation();
  const opened = new Promise((resolve) => {
    jest
      .spyOn(NavigationActions, 'openUrlInWebView')
      .mockImplementation((url, title) => resolve([url, title]));
  });
  const { result } = await phone.renderHook(() => useResolveAndNavigateToUrl(false, event.environment));

  result.current({ ...card, type: 'Dynamic', url: 'https://a.example/%7B%5BFIRST%20NAME%5D%7D' });
  const loginSessionId = openLogin.mock.calls[0]?.[2]?.loginSessionId ?? 0;
  expect(NavigationActions.openUrlInWebView).not.toHaveBeenCalled();

  await phone.logIn(ada);
  getLoginCallbacksForId(loginSessionId).onLoginSuccess?.();
  expect(await opened).toEqual(['https://a.example/Ada', 'Win']);
});
