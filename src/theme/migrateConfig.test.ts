/*
 * Checks how migrateConfig brings stored configurations up to version 10. The tests cover a
 * configuration without a version, one that starts in between, versions that are left alone, and
 * single migrations, whose results are read through a path.
 */
import { migrateConfig } from './migrateConfig';
import { isRecord, type PlainRecord } from './records';

/**
 * Follows a dotted path and gives undefined as soon as a step is no record, so a missing part
 * fails the comparison instead of throwing.
 */
const at = (config: unknown, path: string): unknown =>
  path.split('.').reduce((value, name) => (isRecord(value) ? value[name] : undefined), config);

test('a configuration without a version gets all migrations', () => {
  const stored = { theme: { colors: { primary: '#123456', platform: { onLight: '#1A2026' } } } };
  const migrated = migrateConfig(stored);

  // toMatchObject ignores further properties, so defaults not listed here may change without
  // failing the test.
  expect(migrated).toMatchObject({
    frameworkVersion: 10,
    styles: {},
    themeTemplate: 'gather',
    features: { MY_BADGE: { isEnabled: false } },
    theme: {
      colors: {
        primary: '#123456',
        secondary: '#006AE1',
        mood: '#FFFFFF',
        safeMode: false,
        platform: { onLight: '#000000', onLight10Grayscale: '#E1E6EA', gameStats: '#098529' },
      },
    },
    settings: {
      moreTab: { pageGroups: [{ name: 'default' }], showAboutInfo: true, showEventLocation: true },
      EventGuideBefore: {},
      EventGuideDuring: {},
      EventGuideAfter: {},
    },
  });
  // The literal is repeated because comparing stored with itself would not reveal that the
  // migration had modified its input.
  expect(stored).toEqual({ theme: { colors: { primary: '#123456', platform: { onLight: '#1A2026' } } } });
});

test('a configuration gets only the migrations after its own version', () => {
  const platform = { onLight: '#1A2026', onLight10Grayscale: '#AAAAAA' };
  const migrated = migrateConfig({ frameworkVersion: 7, theme: { colors: { platform } } });
  // The exact comparison also shows that gameStats is not added, so that migration does not run
  // from version 7. A gray that already exists is kept, although onLight is replaced.
  expect(at(migrated, 'theme.colors.platform')).toEqual({
    onLight: '#000000',
    onLight10Grayscale: '#AAAAAA',
  });
  expect(migrated).not.toHaveProperty('settings');
});

// These are the current version, a later one, a string and a negative number.
test.each([10, 12, '5', -1])('version %j is not migrated', (frameworkVersion) => {
  const config = { frameworkVersion, theme: { colors: {} } };
  expect(migrateConfig(config)).toEqual(config);
});

const pageGroup = { id: 'a', name: 'Ours', pages: ['speakers'] };

// Each row holds a title, a configuration, the path to read and the value expected there.
test.each<[string, PlainRecord, string, unknown]>([
  [
    'wraps a single page group',
    { settings: { moreTab: { pageGroups: pageGroup } } },
    'settings.moreTab.pageGroups',
    [pageGroup],
  ],
  ['keeps page groups', { settings: { moreTab: { pageGroups: [] } } }, 'settings.moreTab.pageGroups', []],
  [
    'keeps a choice',
    { settings: { moreTab: { showAboutInfo: false } } },
    'settings.moreTab.showAboutInfo',
    false,
  ],
  [
    'gives links a type',
    { settings: { EventGuideDuring: { links: { a: { name: 'A' }, b: { type: 'Dynamic' }, c: null } } } },
    'settings.EventGuideDuring.links',
    { a: { name: 'A', type: 'WEB' }, b: { type: 'Dynamic' }, c: null },
  ],
  ['unfolds a nested theme', { theme: { theme: { text: { h1: {} } } } }, 'theme.text', { h1: {} }],
  ['replaces what is no record', { theme: 'blue', settings: 7 }, 'theme.colors.mood', '#FFFFFF'],
])('%s', (_, config, path, expected) => {
  expect(at(migrateConfig(config), path)).toEqual(expected);
});

test('custom pages are listed after the default ones', () => {
  const migrated = migrateConfig({ customPages: { a: {}, b: {} } });
  const [group] = at(migrated, 'settings.moreTab.pageGroups') as [{ pages: string[] }];
  // venueMap is the last default page, so the slice shows both the boundary and the order of the
  // custom keys.
  expect(group.pages.slice(-3)).toEqual(['venueMap', 'a', 'b']);
});
