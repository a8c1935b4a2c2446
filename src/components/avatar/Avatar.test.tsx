import { act, fireEvent, screen } from '@testing-library/react-native';
import { MockOfflineState, mockNetInfoState } from '@/services/network';
import { showThemed } from '@/testing/showThemed';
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
  const { rerender } = showThemed(ada('first.png'));
  expect(initials()).toBeTruthy();
  fireEvent(screen.getByTestId('ada-image', { includeHiddenElements: true }), 'load', { nativeEvent: {} });
  expect(initials()).toBeNull();
  rerender(ada('second.png'));
  expect(initials()).toBeTruthy();
});

test('a photo that could not load is asked for again when the network returns, and only such a one', () => {
  mockNetInfoState(MockOfflineState);
  showThemed(<Avatar profileImage="https://pictures.example/ada.png" contactItemStyle={{}} testID="ada" />);
  const photo = () => screen.getByTestId('ada-image', { includeHiddenElements: true });
  const failed = photo();
  act(() => mockNetInfoState(null));
  const loaded = photo();
  expect(loaded).not.toBe(failed);
  fireEvent(loaded, 'load', { nativeEvent: {} });
  act(() => mockNetInfoState(MockOfflineState));
  act(() => mockNetInfoState(null));
  expect(photo()).toBe(loaded);
});
