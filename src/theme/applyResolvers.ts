import { operatingSystem } from '@/platform/device/operatingSystem';
import type { ThemeWithPlatform } from './appTheme';
import { getTextColorOnDarkOrLight, isColorLight } from './colors';
import {
  asRecord,
  copyDeep,
  getOwnProperty,
  isRecord,
  mergeDeep,
  type PlainRecord,
  safeEntries,
} from './records';
import type { StyleReference } from './styleReferences';
import { isColor } from './tokens/color';
import { applyColorManipulations, type ColorManipulations } from './tokens/manipulations';

/** A configuration whose style tables still contain references. */
export interface UnresolvedConfig {
  theme: ThemeWithPlatform & { text: unknown };
  defaultStyles: unknown;
  styles: unknown;
}

export class UnresolvedReferenceError extends Error {
  override name = 'UnresolvedReferenceError';
  /** Path to the reference in the configuration, as a list of property names. */
  slot: string[] = [];
}

class MissingMemberError extends UnresolvedReferenceError {}

type Resolver = (reference: PlainRecord, slot: string[], config: UnresolvedConfig) => unknown;

function readPath(config: UnresolvedConfig, path: unknown): unknown {
  let value: unknown = config;
  for (const segment of String(path).split('.')) {
    value = getOwnProperty(value, segment);
    if (value === undefined) {
      throw new MissingMemberError(`${path} failed to resolve a value at element ${segment}`);
    }
  }
  return value;
}

function cannotResolve(record: unknown): never {
  throw new UnresolvedReferenceError(`could not resolve ${JSON.stringify(record)} in config`);
}

const resolvePlatform: Resolver = (reference) => {
  const choices = [reference[operatingSystem], reference.web, reference.ios, reference.android];
  return getOwnProperty(choices.find(isRecord), 'value');
};

/**
 * Returns the background color that `ref` or `value` gives. If the referenced slot still contains a reference itself,
 * because it comes later in the tables, follows that one, too.
 */
function readBackground({ value, ref }: PlainRecord, config: UnresolvedConfig): unknown {
  const background = value ?? readPath(config, ref);
  if (!isRecord(background)) return background;
  return background.value ?? (background.ref ? readPath(config, background.ref) : undefined);
}

const resolveColor: Resolver = (reference, _slot, config) => {
  const { value, ref, context } = reference;
  const manipulations: ColorManipulations = reference;
  const base = value ?? (ref ? readPath(config, ref) : undefined);
  if (isColor(base)) return applyColorManipulations(base, manipulations);
  if (base !== undefined || !isRecord(context)) return cannotResolve(reference);

  const background = readBackground(context, config);
  const { colorType } = context;
  if ((colorType !== 'text' && colorType !== 'icon' && colorType !== 'error') || !isColor(background)) {
    return cannotResolve(context);
  }
  const { opacity, lightness } = manipulations;
  const isOnDark = !isColorLight(background);
  return getTextColorOnDarkOrLight(config.theme, isOnDark, opacity, colorType === 'error', lightness);
};

const resolveTextStyle: Resolver = ({ type: _, key, ...overrides }, _slot, config) => {
  const textStyle = getOwnProperty(config.theme.text, String(key));
  return isRecord(textStyle) ? { ...textStyle, ...overrides } : overrides;
};

/** Returns the paths of all references in the overrides. Each path starts with a dot. */
const slotsWithReferences = (overrides: PlainRecord): string[] =>
  safeEntries(overrides).flatMap(([name, member]) => {
    if (!isRecord(member)) return [];
    return member.type ? [`.${name}`] : slotsWithReferences(member).map((slot) => `.${name}${slot}`);
  });

/**
 * Changes the paths of references inside a copied table. For example, `card.icon` refers to `card.text`, and `box` is a
 * copy of `card` with another reference in `text`. Then `box.icon` has to refer to `box.text`. `newPaths` has the new
 * path for each old one.
 */
function redirect(table: unknown, newPaths: Map<unknown, string>): void {
  if (typeof table !== 'object' || table === null) return;
  for (const member of Object.values(table)) redirect(member, newPaths);
  if (!isRecord(table) || !table.type) return;
  for (const source of [table, table.context].filter(isRecord)) {
    const newPath = newPaths.get(source.ref);
    if (newPath) source.ref = newPath;
  }
}

const resolveOverride: Resolver = (reference, slot, config) => {
  const { value, ref } = reference;
  if (value !== undefined && value !== null) return value;
  if (!ref) return cannotResolve(reference);
  const copy = copyDeep(readPath(config, ref));
  const overrides = asRecord(reference.overrides);
  // `ref` may also point to a single value. Merging would replace it by the empty overrides.
  if (Object.keys(overrides).length === 0) return copy;
  const slotPath = slot.join('.');
  redirect(
    copy,
    new Map(slotsWithReferences(overrides).map((path) => [`${ref}${path}`, `${slotPath}${path}`])),
  );
  return mergeDeep(copy, overrides);
};

/** Reference types in the order of their resolution. Values of one type may contain references of the next. */
const passes: [StyleReference['type'], Resolver][] = [
  ['platform', resolvePlatform],
  ['override', resolveOverride],
  ['color', resolveColor],
  ['textStyle', resolveTextStyle],
];

/**
 * Replaces all style references in the configuration by their values, in place. If a reference has no value, uses the
 * result of `replaceUnresolved`, or throws an error if that isn't given.
 */
export function applyResolvers(
  config: UnresolvedConfig,
  replaceUnresolved?: (error: UnresolvedReferenceError) => unknown,
): void {
  const slot: string[] = [];

  const resolveOrReplace = (reference: PlainRecord, resolve: Resolver): unknown => {
    try {
      return resolve(reference, slot, config);
    } catch (error) {
      if (!(error instanceof UnresolvedReferenceError)) throw error;
      error.slot = [...slot];
      if (replaceUnresolved) return replaceUnresolved(error);
      if (error instanceof MissingMemberError) error.message += ` in ${JSON.stringify(config)}`;
      throw error;
    }
  };

  const walk = (parent: PlainRecord, names: string[], type: string, resolve: Resolver): void => {
    for (const name of names) {
      const value = parent[name];
      if (typeof value !== 'object' || value === null) continue;
      slot.push(name);
      const member = value as PlainRecord;
      if (member.type === type) parent[name] = resolveOrReplace(member, resolve);
      else walk(member, Object.keys(member), type, resolve);
      slot.pop();
    }
  };

  for (const [type, resolve] of passes) {
    walk(config as unknown as PlainRecord, ['theme', 'defaultStyles', 'styles'], type, resolve);
  }
}
