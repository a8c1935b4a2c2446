import { spawnSync } from 'node:child_process';
import { copyFileSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';

const ALLOWED = '';

/** A file, the module that it imports, and a part of the linter's message about that. */
const planted = [
  ['src/graphql/a.ts', '@/components', 'stands above'],
  ['src/graphql/b.ts', '@/components/buttons/Button', 'stands above'],
  ['src/graphql/c.ts', '../components', 'through @/'],
  ['src/graphql/d.ts', '@/theme', ALLOWED],
  ['src/components/a.ts', '@apollo/client/react', 'read no data'],
  ['src/components/b.ts', '@/database/eventContext', 'read no data'],
  ['src/components/c.ts', '@/services/http', 'read no data'],
  ['src/screens/brandNew/a.ts', '../login/loginSession', "don't import each other"],
  ['src/screens/brandNew/b.ts', '@/screens/login/loginSession', 'by relative path'],
  ['src/screens/brandNew/cards/a.ts', '../../login/loginSession', "don't import each other"],
  ['src/screens/brandNew/cards/b.ts', '../rules', ALLOWED],
  ['src/screens/index.ts', './login/LoginScreen', ALLOWED],
  ['src/screens/brandNew/c.ts', '@/testing/testPhone', 'for tests only'],
  ['src/app/a.ts', '../testing/testPhone', 'for tests only'],
  ['src/app/b.ts', '../../sandbox/server', 'for tests only'],
  ['src/app/a.test.ts', '@/testing/testPhone', ALLOWED],
  ['src/testing/a.ts', '@/app/App', ALLOWED],
  ['src/helpers/a.ts', '@/app/App', 'is no layer'],
] as const;

const repository = join(__dirname, '..');
const project = mkdtempSync(join(tmpdir(), 'layers-'));
let findings: string[];

beforeAll(() => {
  for (const file of ['biome.json', 'biome.imports.json'])
    copyFileSync(join(repository, file), join(project, file));
  for (const [file, source] of planted) {
    mkdirSync(dirname(join(project, file)), { recursive: true });
    writeFileSync(join(project, file), `export { anything } from '${source}';\n`);
  }
  const options = ['--vcs-enabled=false', '--reporter=github', '--max-diagnostics=none'];
  const biome = join(repository, 'node_modules/.bin/biome');
  findings = spawnSync(biome, ['lint', ...options, 'src'], { cwd: project, encoding: 'utf8' }).stdout.split(
    '\n',
  );
});

afterAll(() => rmSync(project, { recursive: true }));

test.each(planted)('%s imports %s: %s', (file, _, objection) => {
  expect(findings.filter((line) => line.includes(`${file},`))).toEqual(
    objection === ALLOWED ? [] : [expect.stringContaining(objection)],
  );
});
