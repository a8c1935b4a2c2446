/*
 * Checks that the handler from `useExternalLinkTapped` reports a tap and then opens the page, with
 * a mocked `track` and a stub as the registered opener.
 */
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { EventContext } from '@/database/eventContext';
import type { EventContextValue } from '@/database/eventDatabase';
import { setWebViewOpener, useExternalLinkTapped } from './externalLinks';
import { track } from './track';

jest.mock('./track', () => ({ track: jest.fn() }));

const wrapper = ({ children }: { children: ReactNode }) => (
  <EventContext value={{ eventId: 'E1' } as EventContextValue}>{children}</EventContext>
);

test.each([
  ['Your choices', 'Your choices'],
  ['', 'https://example.com'],
])('a tap on a link titled %j is reported, and opens the page with the title %j', (title, shownAs) => {
  const open = jest.fn();
  // Has to come before the tap, because the handler throws while no opener is registered.
  setWebViewOpener(open);
  const names = { eventName: 'ccpa_link_tapped', entityId: 'ccpaLink' } as const;
  const { result } = renderHook(() => useExternalLinkTapped('https://example.com', title, names), {
    wrapper,
  });

  result.current();

  expect(open).toHaveBeenCalledWith('https://example.com', shownAs);
  expect(track).toHaveBeenLastCalledWith(
    {
      id: 'ccpa_link_tapped',
      entity_id: 'ccpaLink',
      url: 'https://example.com',
      activity_id: expect.any(String),
    },
    'E1',
  );
});
