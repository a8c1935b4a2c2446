import { screen } from '@testing-library/react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { Avatar } from './Avatar';
import { AvatarGroup } from './AvatarGroup';

test.each([
  ['ABCD', {}, 'ABCD'],
  ['ABCDE', {}, 'ABC+2'],
  ['ABCDEF', { totalCount: 20 }, 'ABC+17'],
  ['ABCDEF', { displayAvatarOverflowText: true }, 'ABCD+ 2 more'],
  ['AB', { totalCount: 10 }, 'AB'],
])('a group of the avatars %s with %j shows %s', (people, settings, shown) => {
  renderWithTheme(
    <AvatarGroup {...settings} testID="people">
      {[...people].map((name) => (
        <Avatar key={name} formatTextOverride={name} contactItemStyle={{}} />
      ))}
    </AvatarGroup>,
  );
  expect(screen.getByTestId('people-group-container')).toHaveTextContent(shown);
});
