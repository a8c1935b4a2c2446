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
])('a scroll that ends at %d puts the other tabs at %d', (offset, position) => {
  const { tabs, first, second } = setUp();
  tabs.attach(1, second);
  tabs.follow(offset);
  tabs.alignOthers();
  expect(second.mock.calls).toEqual([[position]]);
  expect(first).not.toHaveBeenCalled();
});

test('a tab that is created later starts where the header stands, and the one left keeps its place', () => {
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

test('the header opens over a tab that has no list, or loses it', () => {
  const { tabs, expandHeader, detachFirst } = setUp();
  tabs.settle();
  expect(expandHeader).not.toHaveBeenCalled();
  detachFirst();
  tabs.activate(1);
  tabs.settle();
  expect(expandHeader).toHaveBeenCalledTimes(2);
});
