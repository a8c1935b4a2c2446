/*
 * Renders an empty state and a banner and sends them layout events by hand, since the test
 * renderer lays nothing out itself. The tests then check what the components do with a layout:
 * which text goes to screen readers, and which height the banner reports.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import * as accessibility from '@/platform/device/accessibility';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { EmptyStateFull } from './EmptyStateFull';
import { PushNotificationsBanner } from './PushNotificationsBanner';

const layOut = (testID: string, height: number) =>
  fireEvent(screen.getByTestId(testID), 'layout', { nativeEvent: { layout: { height } } });

test.each([
  [{ title: 'No sessions', subtitle: 'Come back later' }, 'No sessions, Come back later'],
  [{ title: '', subtitle: 'Come back later' }, 'Come back later'],
])('an empty state with %j is announced to screen readers at each layout', (texts, spoken) => {
  // The reset keeps announcements from the previous row out of this row's count.
  const announce = jest.spyOn(accessibility, 'announce').mockReset();
  renderWithTheme(<EmptyStateFull {...texts} testID="empty" />);
  layOut('empty', 400);
  layOut('empty', 300);
  expect(announce.mock.calls).toEqual([[spoken], [spoken]]);
});

test.each([
  [undefined, 1, []],
  ['Not now', 2, [[240]]],
])('with the second button "%s", a banner has %i buttons', (cancelButtonText, buttons, heights) => {
  const setBannerHeight = jest.fn();
  renderWithTheme(
    <PushNotificationsBanner
      headerText="Stay up to date"
      bodyText="Allow notifications."
      okButtonText="Allow"
      onOkClickAction={async () => undefined}
      cancelButtonText={cancelButtonText}
      setBannerHeight={setBannerHeight}
    />,
  );
  layOut('notifications-banner', 240);
  expect(screen.getAllByRole('button')).toHaveLength(buttons);
  // Each inner list holds the arguments of one call. Without a second button, the layout of 240
  // leads to no call at all.
  expect(setBannerHeight.mock.calls).toEqual(heights);
});
