/** Thrown if an expectation isn't met. Other errors come from the code that is being checked. */
class IntegrationTestError extends Error {
  override readonly name = 'IntegrationTestError';
}

/**
 * `typeof null` is also `'object'`, hence the second test. Arrays count as composite, so code that
 * treats them differently has to test for them first.
 */
const isComposite = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

const toJson = (value: unknown) => JSON.stringify(value, null, 2);

function compareMember(actual: unknown, key: string, expected: unknown): unknown {
  // A missing field is told apart from one that holds `undefined`, and inherited properties don't
  // count. If `actual` isn't an object at all, each expected field is reported as not set.
  if (!isComposite(actual) || !Object.hasOwn(actual, key)) {
    return `'${key}' is not set but is expected to be '${toJson(expected)}'`;
  }
  if (isComposite(expected)) return compare(actual[key], expected);
  return Object.is(actual[key], expected)
    ? undefined
    : `'${key}' has value of '${actual[key]}' not '${expected}'`;
}

/** Returns the difference, or `undefined` if there is none. */
function compare(actual: unknown, expected: unknown): unknown {
  // Elements are compared by position, so `[2, 1]` doesn't contain `[1]`. Matches are filtered
  // out, so a difference's place in the list isn't its index: `[1, 3]` against `[1, 2]` gives a
  // single entry.
  if (Array.isArray(expected)) {
    if (!Array.isArray(actual)) return ['expected array but found something else'];
    const differences = expected.map((item, index) => compare(actual[index], item)).filter(Boolean);
    return differences.length > 0 ? differences : undefined;
  }
  if (isComposite(expected)) {
    // Only expected fields are visited, which is why additional ones are ignored. It also means
    // that an expected `{}` matches any value, even `null`.
    const differences = Object.entries(expected)
      .map(([key, value]) => [key, compareMember(actual, key, value)])
      .filter(([, difference]) => difference);
    return differences.length > 0 ? Object.fromEntries(differences) : undefined;
  }
  return Object.is(actual, expected) ? undefined : `'${actual}' is not '${expected}'`;
}

interface Expectation {
  actual: unknown;
  expected: unknown;
  headline?: string;
}

export function expectObjectContaining({
  actual,
  expected,
  headline = 'Object does not match.',
}: Expectation): void {
  const difference = compare(actual, expected);
  if (difference) throw new IntegrationTestError(`${headline}\n${toJson(difference)}`);
}

/** Returns the value at a path, or `undefined` if the path doesn't exist. */
export const followPath = (value: unknown, path: string[]): unknown =>
  path.reduce((reached, key) => (isComposite(reached) ? reached[key] : undefined), value);
