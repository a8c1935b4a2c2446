/*
 * Pins down the exact wording and shape of the differences, and that surplus fields and elements
 * don't count.
 */
import { expectObjectContaining } from './expectObjectContaining';

// A row holds the actual value, the expected value and the difference. The difference has the
// shape of the expected value but keeps only the parts that fail.
test.each([
  [[], [{ type: 'A' }], [{ type: `'type' is not set but is expected to be '"A"'` }]],
  [{ event: { id: 'b' } }, { event: { id: 'a' } }, { event: { id: "'id' has value of 'b' not 'a'" } }],
  [[1, 3], [1, 2], ["'3' is not '2'"]],
  [{}, [], ['expected array but found something else']],
])('%j does not contain %j', (actual, expected, difference) => {
  expect(() => expectObjectContaining({ actual, expected })).toThrow(
    `Object does not match.\n${JSON.stringify(difference, null, 2)}`,
  );
});

test('additional fields and elements are ignored', () => {
  expect(() =>
    expectObjectContaining({ actual: [{ id: 1, name: 'a' }, 2], expected: [{ id: 1 }] }),
  ).not.toThrow();
});
