import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const SOURCES = 'src';

/** Without those that are only types. */
const namesIn = (text: string, lists: RegExp): string[] =>
  [...text.matchAll(lists)].flatMap(([, names = '']) => names.match(/(?<!type )\b\w+(?=\s*(,|$))/g) ?? []);

test('bundles everything that the app uses of the chat kit', () => {
  const used = readdirSync(SOURCES, { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .map((file) => readFileSync(join(SOURCES, file), 'utf8'))
    .flatMap((text) => namesIn(text, /import \{([^}]*)\} from 'stream-chat-expo'/g));
  const bundled = namesIn(readFileSync('scripts/shims/chatKitIndex.js', 'utf8'), /export \{([^}]*)\}/g);
  expect(used).toContain('ChannelList');
  expect(bundled).toEqual(expect.arrayContaining(used));
});
