/*
 * Brings a stored configuration up to date by running the migrations in `steps` from its own
 * version onward. `migrateConfig` passes the result of each step to the next and records the
 * version reached. A step's position in the array is the version it starts from, so a new step
 * belongs at the end: inserting or reordering would make stored configurations skip or repeat
 * work. `change` copies the records along a path instead of writing to them, which keeps the input
 * intact.
 */
import { defaultScreens } from './defaultScreens';
import { LINK_TYPES } from './linkTypes';
import { asRecord, isRecord, type PlainRecord } from './records';

type Step = (config: PlainRecord) => PlainRecord;

/** Returns a copy of the configuration with the record at `path` updated. Creates missing records on the path. */
function change(config: PlainRecord, path: string, update: Step): PlainRecord {
  // For 'theme.colors.platform', `name` is 'theme', and the recursion continues with
  // 'colors.platform' inside that record.
  const [name = '', ...rest] = path.split('.');
  // Null, text or an array at this place counts as an empty record, so the update replaces it.
  const member = asRecord(config[name]);
  return { ...config, [name]: rest.length > 0 ? change(member, rest.join('.'), update) : update(member) };
}

function pageGroupsOf(moreTab: PlainRecord, customPages: unknown): unknown[] {
  // An array is kept even if it is empty. The default group is only for a value that is neither an
  // array nor a record.
  if (Array.isArray(moreTab.pageGroups)) return moreTab.pageGroups;
  if (isRecord(moreTab.pageGroups)) return [moreTab.pageGroups];
  const pages = [...defaultScreens.map(({ pageId }) => pageId), ...Object.keys(asRecord(customPages))];
  return [{ id: '00000000-0000-0000-0000-000000000000', name: 'default', pages }];
}

function withLinkTypes(stage: PlainRecord): PlainRecord {
  // `change` stores this copy, so a stage that the settings lack becomes an empty record.
  if (!isRecord(stage.links)) return { ...stage };
  const links = Object.entries(stage.links).map(([id, link]) => [
    id,
    isRecord(link) && !link.type ? { ...link, type: LINK_TYPES.WEB } : link,
  ]);
  return { ...stage, links: Object.fromEntries(links) };
}

/** The migrations. The one at index n migrates a configuration from version n to n + 1. */
const steps: Step[] = [
  (config) => change(config, 'theme', (theme) => ({ ...theme, ...asRecord(theme.theme) })),
  (config) =>
    change(config, 'theme.colors.platform', (platform) => ({ ...platform, onLight10Grayscale: '#E1E6EA' })),
  (config) =>
    change(config, 'settings.moreTab', (moreTab) => ({
      ...moreTab,
      pageGroups: pageGroupsOf(moreTab, config.customPages),
    })),
  (config) =>
    change(config, 'settings.moreTab', (moreTab) => ({
      ...moreTab,
      showAboutInfo: moreTab.showAboutInfo ?? true,
      showEventLocation: moreTab.showEventLocation ?? true,
    })),
  (config) => change(config, 'theme.colors.platform', (platform) => ({ ...platform, gameStats: '#098529' })),
  (config) =>
    ['EventGuideBefore', 'EventGuideDuring', 'EventGuideAfter'].reduce(
      (changed, stage) => change(changed, `settings.${stage}`, withLinkTypes),
      config,
    ),
  (config) => {
    // The defaults stand before the spread, so stored values win, even null. The same order
    // protects stored features and colors below.
    const complete = { styles: {}, themeTemplate: 'gather', ...config };
    const withFeature = change(complete, 'features', (features) => ({
      MY_BADGE: { isEnabled: false },
      ...features,
    }));
    return change(withFeature, 'theme.colors', (colors) => ({
      primary: '#182261',
      secondary: '#006AE1',
      ...colors,
    }));
  },
  (config) => change(config, 'theme.colors', (colors) => ({ mood: '#FFFFFF', safeMode: false, ...colors })),
  (config) => {
    // All four blocks share one theme object. The last step copies `theme` before setting
    // `onLight`, so these blocks keep the earlier value.
    const { theme } = config;
    return { ...config, blockThemes: { primary: theme, secondary: theme, mood: theme, background: theme } };
  },
  (config) => change(config, 'theme.colors.platform', (platform) => ({ ...platform, onLight: '#000000' })),
];

/** Migrates a stored app configuration from any version to the latest. Unchanged parts are shared, not copied. */
export function migrateConfig<Config extends object>(config: Config): Config & { frameworkVersion?: unknown };
export function migrateConfig(config: PlainRecord): PlainRecord {
  const version = config.frameworkVersion || 0;
  if (typeof version !== 'number') return { ...config };
  let migrated = { ...config };
  // From version 8, the steps at 8 and 9 run and the version becomes 10. A version without a step
  // at its index changes nothing.
  for (let next = version; steps[next]; next += 1) {
    migrated = { ...(steps[next] as Step)(migrated), frameworkVersion: next + 1 };
  }
  return migrated;
}
