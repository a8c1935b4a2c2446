import { fireEvent, renderHook, screen } from '@testing-library/react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { useExclusivePlayback } from '../video/useExclusivePlayback';
import { EmbeddedPlayer } from '../videoSites/EmbeddedPlayer';
import { YouTubePlayer } from './YouTubePlayer';

test('pressing a YouTube player stops other players, and another player that starts stops the YouTube player', () => {
  const stopStream = jest.fn();
  const { rerender } = renderHook(
    ({ isPlaying }: { isPlaying: boolean }) => useExclusivePlayback(isPlaying, stopStream),
    {
      initialProps: { isPlaying: true },
    },
  );
  renderWithTheme(<YouTubePlayer videoID="abc" />);
  const findFilm = () => screen.UNSAFE_getByType(EmbeddedPlayer);
  const film = findFilm();
  fireEvent.press(film);
  expect(stopStream).toHaveBeenCalled();
  expect(findFilm()).toBe(film);

  rerender({ isPlaying: false });
  rerender({ isPlaying: true });
  expect(findFilm()).not.toBe(film);
});
