/*
 * Runs the attendee search hook against a sandboxed event. The first suite takes one long list
 * through a failed page, a retry, an attendee who joins midway and a refresh; the second checks
 * how a list sorted by company is divided into sections.
 */
import { act, waitFor } from '@testing-library/react-native';
import { Logger } from '@/services/logging/logger';
import { setUpPhone } from '@/testing/setUpPhone';
import type { DemoAttendee } from '../../../sandbox/events/types';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { useAttendeeSearch } from './useAttendeeSearch';

const person = (id: string, company?: string): DemoAttendee => ({
  id,
  firstName: id,
  lastName: 'Okoro',
  email: `${id}@example.com`,
  company,
  visibility: 'Public',
});

afterEach(() => jest.restoreAllMocks());

describe('a long directory', () => {
  // The ids run from P1000 to P1109, so their alphabetical order is the order of creation. At 25 a
  // page, 110 people take five pages.
  const crowd = Array.from({ length: 110 }, (_, number) => person(`P${1000 + number}`));
  const event = createTestEvent({ attendees: [ada, ...crowd] });
  const phone = setUpPhone(event, ada);

  test('lists every attendee once, despite a failed page, a new attendee and a refresh', async () => {
    jest.spyOn(Logger.prototype, 'warn').mockImplementation();
    const { result } = await phone.renderHook(() => useAttendeeSearch({ sortOption: { key: 'firstName' } }));
    const ids = () => result.current.formattedData.flatMap(({ data }) => data.map(({ id }) => id));
    // Calls the function twice at once, so the list must cope with two requests for the same page.
    const loadMore = () => act(() => Promise.all([result.current.onLoadMore(), result.current.onLoadMore()]));
    async function loadAll() {
      while (result.current.hasNextPage) await loadMore();
    }
    await waitFor(() => expect(ids()).toHaveLength(25));

    phone.sandbox.faults.set('graphql', { status: 400 });
    await loadMore();
    // The failure of a later page is reported apart from `error`, which belongs to the first
    // page's query.
    expect(result.current).toMatchObject({ hasPageFailed: true, error: undefined });
    phone.sandbox.faults.restoreAll();

    // "Abel" sorts before the P ids and so belongs on the first page, which is already loaded. He
    // is absent until the refresh.
    event.attendees.push(person('Abel'));
    await loadAll();
    expect(ids()).toEqual(crowd.map(({ id }) => id));

    await act(() => result.current.refetch());
    await waitFor(() => expect(ids()).toHaveLength(25));
    await loadAll();
    expect(ids()).toEqual(['Abel', ...crowd.map(({ id }) => id)]);
  });
});

describe('sorted by company', () => {
  const attendees = [
    ada,
    person('Ben'),
    person('Cleo', '3 Mills'),
    person('Dev', 'elm'),
    person('Eve', 'Fir'),
  ];
  // Ben has no company and gives "- -", "3 Mills" gives "#", and "elm" gives a capital "E". Eve is
  // the current user, so no "F" section appears.
  const phone = setUpPhone(createTestEvent({ attendees }), ada);

  test('lists digits under "#", missing companies last, and the current user not at all', async () => {
    const { result } = await phone.renderHook(() =>
      useAttendeeSearch({ sortOption: { key: 'company' }, currentUserId: 'Eve' }),
    );
    await waitFor(() =>
      expect(result.current.formattedData.map(({ title }) => title)).toEqual(['#', 'E', '- -']),
    );
  });
});
