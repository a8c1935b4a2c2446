import { act, render } from '@testing-library/react-native';
import { useVideoPlayer } from 'expo-video';
import { AppState } from 'react-native';
import type { VideoPlayerProps } from './VideoPlayerProps';

// The extension selects the module for phones. Without it, tests import the one for Node.js.
const { VideoPlayer } = jest.requireActual<typeof import('./VideoPlayer')>('./VideoPlayer.tsx');

jest.mock('expo-video', () => ({ useVideoPlayer: jest.fn(), VideoView: () => null }));

const listeners: Record<string, (event: object) => void> = {};
const player = {
  isLive: true,
  status: 'loading',
  addListener: (name: string, listener: (event: object) => void) => {
    listeners[name] = listener;
    return { remove: () => undefined };
  },
  play: jest.fn(),
  pause: jest.fn(),
  seekBy: jest.fn(),
};
const emit = (name: string, event: object) => act(() => listeners[name]?.(event));
const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

const callbacks = {
  onStateChange: jest.fn(),
  onProgress: jest.fn(),
  onSeek: jest.fn(),
  onInterrupted: jest.fn(),
  onResumed: jest.fn(),
  onError: jest.fn(),
};

function open() {
  const draw = (changes?: Partial<VideoPlayerProps>) => (
    <VideoPlayer streamUrl="https://a.b/live.m3u8" paused={false} muted {...callbacks} {...changes} />
  );
  const { rerender } = render(draw());
  return { setPaused: (paused: boolean) => rerender(draw({ paused })) };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(useVideoPlayer).mockReturnValue(player as never);
});
afterEach(() => jest.useRealTimers());

test('a stream that plays counts as playing, even if its status stays "loading"', () => {
  open();
  emit('statusChange', { status: 'readyToPlay' });
  emit('playingChange', { isPlaying: true });
  emit('statusChange', { status: 'loading' });
  expect(callbacks.onStateChange).toHaveBeenLastCalledWith('Playing');
  emit('playingChange', { isPlaying: false });
  expect(callbacks.onStateChange).toHaveBeenLastCalledWith('Buffering');
});

test('a stream has 30 seconds to start, without the time for which it is paused', () => {
  const { setPaused } = open();
  pass(20_000);
  setPaused(true);
  pass(60_000);
  setPaused(false);
  pass(20_000);
  expect(callbacks.onError).not.toHaveBeenCalled();
  pass(10_000);
  expect(callbacks.onError).toHaveBeenCalledTimes(1);
});

test('a live stream continues live after a pause, and follows headphones that start it', () => {
  AppState.currentState = 'active';
  const { setPaused } = open();
  emit('statusChange', { status: 'readyToPlay' });
  setPaused(true);
  // The player may still report that it plays.
  emit('playingChange', { isPlaying: true });
  expect(callbacks.onResumed).not.toHaveBeenCalled();
  pass(60_000);
  emit('playingChange', { isPlaying: true });
  expect(callbacks.onResumed).toHaveBeenCalledTimes(1);
  setPaused(false);
  expect(player.seekBy.mock.calls).toEqual([[60]]);
});
