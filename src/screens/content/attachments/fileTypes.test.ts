import { getViewerKind } from './fileTypes';

test.each([
  ['PDF', 'android', 'pdf'],
  ['docx', 'android', undefined],
  ['jpeg', 'android', 'web'],
  ['pptx', 'ios', 'web'],
  ['zip', 'ios', undefined],
  [null, 'ios', undefined],
] as const)('%s on %s is viewed as %s', (extension, system, kind) => {
  expect(getViewerKind(extension, system)).toBe(kind);
});
