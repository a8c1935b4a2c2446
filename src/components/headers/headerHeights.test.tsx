import { memo } from 'react';
import { calculateAnimatedHeaderHeight, getHeaderComponentHeight } from './headerHeights';

const Strip = Object.assign(() => null, { headerProps: { height: 71 } });
const Rows = Object.assign((_: { count: number }) => null, {
  headerProps: { height: ({ count }: { count: number }) => count * 40 },
});
const Memoized = memo(Strip);

test.each([
  [{}, 80, 60],
  [{ subtitle: 'Hall 2' }, 132, 60],
  [{ subtitle: 'Hall 2', headerImage: 'photo' }, 200, 60],
  [{ headerTop: <Strip /> }, 151, 60],
  [{ footer: { footerComp: <Strip /> } }, 151, 71],
  [{ footer: { footerComp: <Strip />, showTitle: true } }, 151, 131],
  [{ footer: { showTitle: true } }, 80, 60],
])('calculates the heights of header %#', (header, overallHeight, collapsedHeaderHeight) => {
  expect(calculateAnimatedHeaderHeight(header)).toMatchObject({ overallHeight, collapsedHeaderHeight });
});

test('a part of a header can declare its height inside `memo`, or as a function of its properties', () => {
  expect(getHeaderComponentHeight(<Memoized />)).toBe(71);
  expect(getHeaderComponentHeight(<Rows count={2} />)).toBe(80);
});
