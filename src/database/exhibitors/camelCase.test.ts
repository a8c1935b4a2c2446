/*
 * Checks insertion around the single capital of sessionName, including positions beyond it on
 * either side.
 */
import { insertIntoCamelCase } from './camelCase';

test.each([
  [undefined, 'sessionFirstName'],
  [-1, 'sessionNameFirst'],
  [5, 'sessionNameFirst'],
  [0, 'firstSessionName'],
  [-5, 'firstSessionName'],
])('a word is inserted at position %p of a name', (position, name) => {
  expect(insertIntoCamelCase('sessionName', 'first', position)).toBe(name);
});
