/** Fails where Expo's template no longer reads as expected: the shell would build, and the app not start. */
module.exports = (file, expected, replacement) => {
  if (file.contents.includes(replacement)) return;
  if (!file.contents.includes(expected)) throw new Error(`${file.path} no longer has: ${expected}`);
  file.contents = file.contents.replace(expected, replacement);
};
