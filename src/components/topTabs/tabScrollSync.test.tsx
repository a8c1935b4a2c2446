import { createTabScrollSync } from './tabScrollSync';

function setUp() {
  const expandHeader = jest.fn();
  const tabs = createTabScrollSync(0, expandHeader);
  const [first, second] = [jest.fn(), jest.fn()];
  return { tabs, expandHeader, first, second, detachFirst: tabs.attach(0, first) };
}

test.each([
  [300, 21],
  [5, 5],
  [-40, 0],
])('when a tab stops scrolling at %d, the other tabs scroll to %d', (offset, position) => {
  const { tabs, first, second } = setUp();
  tabs.attach(1, second);
  tabs.follow(offset);
  tabs.alignOthers();
  expect(second.mock.calls).toEqual([[position]]);
  expect(first).not.toHaveBeenCalled();
});

test('a new tab scrolls to where the header is, and the previous tab keeps its position', () => {
  const { tabs, first, second } = setUp();
  tabs.follow(300);
  tabs.activate(1);
  tabs.attach(1, second);
  expect(second.mock.calls).toEqual([[21]]);
  tabs.activate(0);
  expect(first).not.toHaveBeenCalled();

  tabs.follow(0);
  tabs.activate(1);
  expect(second).toHaveBeenLastCalledWith(0);
});

test('the header expands over a tab without a list, and when the list of a tab unmounts', () => {
  const { tabs, expandHeader, detachFirst } = setUp();
  tabs.settle();
  expect(expandHeader).not.toHaveBeenCalled();
  detachFirst();
  tabs.activate(1);
  tabs.settle();
  expect(expandHeader).toHaveBeenCalledTimes(2);
});
