import { act, fireEvent, screen } from '@testing-library/react-native';
import { setAppActive } from '@/platform/shell/appState.node';
import { MockOfflineState, mockNetInfoState } from '@/services/network';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { Avatar } from './Avatar';

test('initials stand in for every photo that has not loaded, also after another one did', () => {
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

test('a photo that could not load is asked for again when the network or people return, and only such a one', () => {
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
