// Writes the import rules of biome.json: a folder of src/ may import only from the folders below it.
// Run it after changing the list: node scripts/layers.mjs
import { readFileSync, writeFileSync } from 'node:fs';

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

const RELATIVE_ACROSS = LAYERS.map((layer) => `**/../${layer}/**`);

const overrideFor = (layer, index) => ({
  includes: [`src/${layer}/**`],
  linter: {
    rules: {
      style: {
        noRestrictedImports: {
          level: 'error',
          options: {
            patterns: [
              ...(index > 0
                ? [
                    {
                      group: LAYERS.slice(0, index).map((above) => `@/${above}/**`),
                      message: `That folder stands above src/${layer}: take what you need as an argument, or offer a registration.`,
                    },
                  ]
                : []),
              {
                group: [`@/${layer}/**`],
                message: 'Inside a layer, import by relative path.',
              },
              {
                group: RELATIVE_ACROSS,
                message: 'Reach other layers of src/ through @/, so that the borders stay visible.',
              },
            ],
          },
        },
      },
    },
  },
});

const file = new URL('../biome.json', import.meta.url);
const config = JSON.parse(readFileSync(file, 'utf8'));
const others = config.overrides.filter(
  (override) => !override.includes[0].startsWith('src/') || override.includes[0].includes('*.'),
);
config.overrides = [...others, ...LAYERS.map(overrideFor)];
writeFileSync(file, `${JSON.stringify(config, null, 2)}\n`);
