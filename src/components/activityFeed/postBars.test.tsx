/*
 * Checks that the header's and the footer's buttons can all be disabled together.
 */
import { screen } from '@testing-library/react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { PostFooter, PostHeader } from './postBars';

test('all buttons above and below a post can be disabled', () => {
  renderWithTheme(
    <>
      <PostHeader title="New post" action="Post" isNavigationEnabled={false} />
      <PostFooter isEnabledVideo={false} />
    </>,
  );
  // Two flags suffice, because the send and photo buttons are disabled by default.
  expect(screen.getAllByRole('button', { disabled: true })).toHaveLength(4);
});
