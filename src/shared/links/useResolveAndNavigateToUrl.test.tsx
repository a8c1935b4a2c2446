import { ApolloProvider } from '@apollo/client/react';
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { EventContext } from '@/database/eventContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { getLoginCallbacksForId } from './loginCallbackRegistry';
import { useResolveAndNavigateToUrl } from './useResolveAndNavigateToUrl';

const event = createTestEvent();
let phone: TestPhone;

beforeAll(async () => {
  phone = await openOnTestPhone(event);
});

afterAll(() => phone.switchOff());

const wrapper = ({ children }: { children: ReactNode }) => (
  <ApolloProvider client={phone.client}>
    <EventContext value={phone.context}>{children}</EventContext>
  </ApolloProvider>
);

const card = { cardId: 'c1', cardType: 'Link', name: 'Win', linkType: 'External' };

test('a link with the details of the attendee opens once somebody has logged in', async () => {
  const openLogin = jest.spyOn(NavigationActions, 'openLogin').mockImplementation();
  const opened = new Promise((resolve) => {
    jest
      .spyOn(NavigationActions, 'openUrlInWebView')
      .mockImplementation((url, title) => resolve([url, title]));
  });
  const { result } = renderHook(() => useResolveAndNavigateToUrl(false, event.environment), { wrapper });

  result.current({ ...card, type: 'Dynamic', url: 'https://a.example/%7B%5BFIRST%20NAME%5D%7D' });
  const loginSessionId = openLogin.mock.calls[0]?.[2]?.loginSessionId ?? 0;
  expect(NavigationActions.openUrlInWebView).not.toHaveBeenCalled();

  await phone.logIn(ada);
  getLoginCallbacksForId(loginSessionId).onLoginSuccess?.();
  expect(await opened).toEqual(['https://a.example/Ada', 'Win']);
});
