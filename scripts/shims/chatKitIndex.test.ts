import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const SOURCES = 'src';

/** Returns the names in import or export lists, except for types. */
const namesIn = (text: string, lists: RegExp): string[] =>
  [...text.matchAll(lists)].flatMap(([, names = '']) => names.match(/(?<!type )\b\w+(?=\s*(,|$))/g) ?? []);

test('the bundle contains everything that the app imports from the chat kit', () => {
  const used = readdirSync(SOURCES, { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .map((file) => readFileSync(join(SOURCES, file), 'utf8'))
    .flatMap((text) => namesIn(text, /import \{([^}]*)\} from 'stream-chat-expo'/g));
  const bundled = namesIn(readFileSync('scripts/shims/chatKitIndex.js', 'utf8'), /export \{([^}]*)\}/g);
  expect(used).toContain('ChannelList');
  expect(bundled).toEqual(expect.arrayContaining(used));
});
