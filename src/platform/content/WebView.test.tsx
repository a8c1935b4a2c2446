import { fireEvent, render, screen } from '@testing-library/react-native';
import { WebView } from './WebView';

const PAGE_APPEARS = ['loadStart', {}] as const;
const LOAD_STARTS = ['loadProgress', { progress: 0.1 }] as const;
const LOAD_ENDS = ['loadProgress', { progress: 1 }] as const;

test.each([
  ['a file that Android downloads', true, [LOAD_STARTS, LOAD_ENDS]],
  ['a page', false, [LOAD_STARTS, PAGE_APPEARS, LOAD_ENDS]],
  ['a page that Android reports late', false, [LOAD_STARTS, LOAD_ENDS, PAGE_APPEARS]],
  ['a page with a file', false, [LOAD_STARTS, PAGE_APPEARS, LOAD_ENDS, LOAD_STARTS, LOAD_ENDS]],
  ['a page that is loaded again', false, [LOAD_STARTS, LOAD_ENDS, LOAD_STARTS]],
])('whether %s leaves nothing to show: %s', (_, isEmpty, events) => {
  jest.useFakeTimers();
  const onNoPage = jest.fn();
  const unused = { onResponse: jest.fn(), onLoad: jest.fn(), onError: jest.fn(), onHttpError: jest.fn() };
  render(<WebView uri="https://a.b" onNoPage={onNoPage} {...unused} />);
  for (const [name, nativeEvent] of events)
    fireEvent(screen.UNSAFE_getByType('WebView' as never), name, { nativeEvent });
  jest.advanceTimersByTime(10_000);
  jest.useRealTimers();
  expect(onNoPage).toHaveBeenCalledTimes(isEmpty ? 1 : 0);
});
