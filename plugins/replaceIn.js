/**
 * Replaces code in a generated file. Throws if Expo's template no longer contains the expected code: otherwise the
 * project would build, but the app wouldn't start.
 */
module.exports = (file, expected, replacement) => {
  if (file.contents.includes(replacement)) return;
  if (!file.contents.includes(expected)) throw new Error(`${file.path} no longer has: ${expected}`);
  file.contents = file.contents.replace(expected, replacement);
};
