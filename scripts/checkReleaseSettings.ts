import describeApp from '../app.config.js';
import { findSettingMistakes } from './findSettingMistakes';

/** Aborts the build of a release if settings that it needs are missing or malformed. */
export function checkReleaseSettings(): void {
  const mistakes = findSettingMistakes(describeApp({ config: {} }).extra.buildSettings);
  if (mistakes.length === 0) return;
  const list = mistakes.map((mistake) => `  EXPO_PUBLIC_${mistake}`).join('\n');
  console.error(
    `This release needs other settings, in the file .env.local:\n${list}\n` +
      'Or name one sandbox for all services, but not in the stores: EXPO_PUBLIC_SANDBOX_URL',
  );
  process.exit(1);
}
