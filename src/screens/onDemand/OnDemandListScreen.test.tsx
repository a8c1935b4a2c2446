/*
 * Runs the on-demand screen and its hook against a simulated phone and server, covering the login
 * prompt, retrying, paging and date formatting. Failures are made by setting a fault for
 * `graphql`, which lasts until the test replaces it with an empty one.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { LocaleProvider } from '@/localization/LocaleContext';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { OnDemandListItem } from './OnDemandListItem';
import { OnDemandListScreen } from './OnDemandListScreen';
import { useOnDemandCatalog } from './useOnDemandCatalog';

/**
 * With 30 recordings to a page, 45 make one full page and one of 15. Each lasts 3,725,000 ms, or 1
 * hour, 2 minutes and 5 seconds.
 */
const videos = Array.from({ length: 45 }, (_, index) => ({
  id: `video-${index}`,
  displayName: `Film ${index}`,
  duration: 3_725_000,
  thumbnail: '',
  sessionId: 'opening',
}));
const phone = setUpPhone(createTestEvent({ videos }));

const open = () => phone.renderScreen(OnDemandListScreen, { route: 'OnDemand' });

test("users who aren't logged in are asked to log in", async () => {
  await open();
  expect(await screen.findByText('Log in to view videos.')).toBeOnTheScreen();
});

test('a failed load can be retried, and the recordings are then listed with their durations', async () => {
  await phone.logIn(ada);
  phone.sandbox.faults.set('graphql', { status: 400 });
  await open();
  const retry = await screen.findByText('Try again');
  // The fault has to go before the press, or the retry would fail as well.
  phone.sandbox.faults.set('graphql', {});
  fireEvent.press(retry);
  expect(await screen.findByLabelText(/Film 0, Duration: 1 hour.*2 minutes.*5 seconds/)).toBeOnTheScreen();
  expect(screen.getByTestId('on-demand-list-item-0-duration')).toHaveTextContent('01:02:05');
});

test('paging continues after a failed page, and loads each page once', async () => {
  await phone.logIn(ada);
  const { result } = await phone.renderHook(useOnDemandCatalog);
  // `toMatchObject` compares the length of arrays too, so a page that was appended twice fails
  // here.
  const expectRows = (count: number, nextPage: string) =>
    waitFor(() =>
      expect(result.current).toMatchObject({
        state: { value: videos.slice(0, count).map(({ id }) => ({ id })) },
        nextPage,
      }),
    );
  await expectRows(30, 'more');

  phone.sandbox.faults.set('graphql', { status: 400 });
  result.current.loadMore();
  await expectRows(30, 'failed');

  phone.sandbox.faults.set('graphql', {});
  // The second call comes before the first has finished and must be ignored. Otherwise the last 15
  // rows would be added twice.
  result.current.loadMore();
  result.current.loadMore();
  // A short page doesn't end the list, so the status is still `more`. The next request returns no
  // rows, and that ends it.
  await expectRows(45, 'more');
  result.current.loadMore();
  await expectRows(45, 'none');
});

test.each([
  ['en-US', 'Friday, 12/25/2026'],
  ['fi-FI', /25\.12\.2026$/],
])("a recording's date is formatted for %s", (locale, day) => {
  // At this time it is already 26 December in Auckland, so the expected 25th proves that the
  // device's time zone is used.
  renderWithTheme(
    <LocaleProvider localeFormattingKey={locale} deviceTimezone="UTC" selectedTimezone="Pacific/Auckland">
      <OnDemandListItem testId="film" title="Film" date="2026-12-25T20:00:00Z" duration={0} thumbnailUrl="" />
    </LocaleProvider>,
  );
  expect(screen.getByText(day)).toBeOnTheScreen();
});
