import { fireEvent, screen } from '@testing-library/react-native';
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
