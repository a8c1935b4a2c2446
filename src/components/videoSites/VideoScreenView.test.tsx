import { act, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { EmbeddedPlayer } from './EmbeddedPlayer';
import { VideoScreenView } from './VideoScreenView';

jest.mock('@/platform/device/operatingSystem', () => ({ operatingSystem: 'android' }));

test('on Android, a video stops when the user leaves the app, and waits for a press after the return', () => {
  const listeners = jest.spyOn(AppState, 'addEventListener').mock.calls;
  const report = (state: 'background' | 'active') =>
    act(() => {
      for (const [, listener] of listeners) listener(state);
    });
  const findPlayer = () => screen.UNSAFE_queryByType(EmbeddedPlayer)?.props;
  renderWithTheme(<VideoScreenView src="https://youtu.be/abc" />);
  expect(findPlayer()).toMatchObject({ autoplay: true });
  report('background');
  expect(findPlayer()).toBeUndefined();
  report('active');
  expect(findPlayer()).toMatchObject({ autoplay: false });
});
