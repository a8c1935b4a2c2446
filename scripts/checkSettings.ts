import describeApp from '../app.config.js';
import { findSettingMistakes } from './findSettingMistakes';

/**
 * Reports missing and malformed settings of a build for the real services. Aborts the build if it is a release.
 * Developers may not have all settings yet.
 */
export function checkSettings(): void {
  const mistakes = findSettingMistakes(describeApp({ config: {} }).extra.buildSettings);
  if (mistakes.length === 0) return;
  const list = mistakes.map((mistake) => `  EXPO_PUBLIC_${mistake}`).join('\n');
  console.error(
    `This build needs other settings, in the file .env.local:\n${list}\n` +
      'Or, if the build is not for the stores, name one sandbox for all services: EXPO_PUBLIC_SANDBOX_URL',
  );
  if (process.env.NODE_ENV === 'production') process.exit(1);
}
