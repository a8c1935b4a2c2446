import { act, fireEvent, screen } from '@testing-library/react-native';
import { setAppActive } from '@/platform/shell/appState.node';
import { MockOfflineState, mockNetInfoState } from '@/services/network';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { Avatar } from './Avatar';

test('initials are shown until the photo has loaded, also when a loaded photo changes', () => {
  const ada = (photo: string) => (
    <Avatar
      firstName="Ada"
      lastName="Lovelace"
      profileImage={`https://pictures.example/${photo}`}
      contactItemStyle={{}}
      testID="ada"
    />
  );
  const initials = () => screen.queryByText('AL', { includeHiddenElements: true });
  const { rerender } = renderWithTheme(ada('first.png'));
  expect(initials()).toBeTruthy();
  fireEvent(screen.getByTestId('ada-image', { includeHiddenElements: true }), 'load', { nativeEvent: {} });
  expect(initials()).toBeNull();
  rerender(ada('second.png'));
  expect(initials()).toBeTruthy();
});

test('only a photo that failed to load is loaded again when the phone is back online or the user returns to the app', () => {
  renderWithTheme(
    <Avatar profileImage="https://pictures.example/ada.png" contactItemStyle={{}} testID="ada" />,
  );
  const photo = () => screen.getByTestId('ada-image', { includeHiddenElements: true });
  const goOnline = () => {
    act(() => mockNetInfoState(MockOfflineState));
    act(() => mockNetInfoState(null));
  };
  const returnToApp = () => act(() => setAppActive(true));
  for (const tryAgain of [goOnline, returnToApp]) {
    const failed = photo();
    tryAgain();
    expect(photo()).not.toBe(failed);
  }
  const loaded = photo();
  fireEvent(loaded, 'load', { nativeEvent: {} });
  goOnline();
  returnToApp();
  expect(photo()).toBe(loaded);
});
