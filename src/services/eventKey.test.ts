import { assertEventKey } from './eventKey';

test.each([
  ['production', 'E1', true],
  ['production-eu', '7b1d6a52-0c43-4e8f-9a27-5d2f6c90e31b', true],
  ['mars', 'E1', false],
  ['constructor', 'E1', false],
  ['production', '', false],
  ['production', '..', false],
  ['production', './E1', false],
  ['production', '..\\E1', false],
])('environment %s and event id %j are valid: %s', (environment, eventId, isValid) => {
  const check = expect(() => assertEventKey(environment, eventId));
  if (isValid) check.not.toThrow();
  else check.toThrow();
});
