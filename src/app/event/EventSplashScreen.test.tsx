import { act, fireEvent, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { StyleSheet, Text } from 'react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { EventSplashScreen } from './EventSplashScreen';

const open = (source: string) =>
  renderWithTheme(
    <EventSplashScreen
      isPreviewDownloaded
      splashImageSource={source}
      renderLoading={() => <Text>loading</Text>}
      renderContent={({ splashVisible, loadingVisible }) =>
        loadingVisible ? null : <Text>{splashVisible ? 'splash' : 'event'}</Text>
      }
    />,
  );
const wait = (duration: number) => act(() => jest.advanceTimersByTime(duration));
const shown = () => screen.getByText(/loading|splash|event/).props.children;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the splash image of an event is shown for 3 seconds, and never again', () => {
  open('https://pictures.example/splash.png');
  const picture = screen.UNSAFE_getByType(Image);
  const getBackgroundColor = () => StyleSheet.flatten(picture.props.style).backgroundColor;
  wait(500);
  expect(getBackgroundColor()).toBeUndefined();
  fireEvent(picture, 'load');
  expect(getBackgroundColor()).toBeDefined();
  wait(1_400);
  expect(shown()).toBe('loading');
  wait(200);
  expect(shown()).toBe('splash');
  wait(3_000);
  expect(shown()).toBe('event');
  fireEvent(picture, 'load');
  wait(3_000);
  expect(shown()).toBe('event');
});

test('a splash image that loads too slowly is skipped', () => {
  open('https://pictures.example/slow.png');
  wait(4_900);
  expect(shown()).toBe('loading');
  wait(200);
  expect(shown()).toBe('event');
});
