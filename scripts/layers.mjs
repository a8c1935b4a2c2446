// Defines which folders may import which others. Writes the linter's rules to biome.imports.json, which biome.json
// extends.
// Run `node scripts/layers.mjs` after a change.
import { execFileSync } from 'node:child_process';
import { writeFileSync } from 'node:fs';

/** The folders of src/, from top to bottom. */
const LAYERS = [
  'app',
  'screens',
  'shared',
  'navigation',
  'components',
  'replication',
  'graphql',
  'account',
  'database',
  'theme',
  'localization',
  'services',
  'platform',
];

/** Forbids imports of the given modules and of everything inside them. */
const refuse = (modules, message) => ({ group: modules.flatMap((name) => [name, `${name}/**`]), message });

const entriesOf = (layers) => layers.map((layer) => `@/${layer}`);

const RELATIVE_ACROSS = refuse(
  LAYERS.map((layer) => `**/../${layer}`),
  'Reach other layers of src/ through @/, so that the borders stay visible.',
);

const TEST_HELPERS = refuse(
  ['**/testing', '**/sandbox', '**/e2e', '**/phones', '**/scripts', '**/*.test', '@testing-library'],
  'Test helpers and the sandbox are for tests only: the app would ship them.',
);

const DATA_ACCESS = refuse(
  [
    ...entriesOf(['replication', 'graphql', 'account', 'database']),
    '@/platform/documentDatabase',
    '@/services/gql',
    '@/services/http',
    '@apollo',
    'gql.tada',
  ],
  'Components read no data: take records, texts and callbacks as properties.',
);

function rulesOf(layer) {
  const above = LAYERS.slice(0, LAYERS.indexOf(layer));
  const upwards = refuse(
    entriesOf(above),
    `That folder stands above src/${layer}: take what you need as an argument, or offer a registration.`,
  );
  return [
    ...(above.length > 0 ? [upwards] : []),
    ...(layer === 'components' ? [DATA_ACCESS] : []),
    refuse(entriesOf([layer]), 'Inside a layer, import by relative path.'),
    TEST_HELPERS,
    RELATIVE_ACROSS,
  ];
}

const override = (includes, patterns) => ({
  includes,
  linter: { rules: { style: { noRestrictedImports: { level: 'error', options: { patterns } } } } },
});

/** Forbids imports from above the feature's own folder. The rule names no feature, so it applies to new ones, too. */
const insideFeature = (depth) =>
  override(
    [`src/screens/${'*/'.repeat(depth)}**/*`],
    [
      ...rulesOf('screens'),
      refuse(
        [Array(depth).fill('..').join('/')],
        "Features don't import each other: move what they share into src/shared.",
      ),
    ],
  );

// If several overrides match a file, the last one applies.
const overrides = [
  override(
    ['src/**'],
    [refuse(['@', '..'], 'This folder is no layer: give it its place in scripts/layers.mjs.')],
  ),
  override(['index.ts'], [TEST_HELPERS]),
  ...LAYERS.map((layer) => override([`src/${layer}/**`], rulesOf(layer))),
  ...[1, 2, 3].map(insideFeature),
  override(['src/testing/**', 'src/**/*.test.*'], [RELATIVE_ACROSS]),
];

const file = 'biome.imports.json';
const root = new URL('..', import.meta.url);
writeFileSync(new URL(file, root), JSON.stringify({ overrides }));
execFileSync('npx', ['biome', 'format', '--write', file], { cwd: root });
