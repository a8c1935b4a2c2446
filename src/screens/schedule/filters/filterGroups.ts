/*
 * Maps the filter settings of an event to the groups that the app can show and to the keys under
 * which selections are stored. Standard groups have fixed keys and their own routes, while other
 * settings are treated as custom fields and stored under their name. The same mapping decides
 * which options to load, which groups the menu lists and which stored selections are out of date,
 * so these stay in step.
 */
import type { FilterOption } from '@/components/filters/useSelection';
import type { Translate } from '@/localization/translate';
import { getFilterOptions, type ScheduleFilters } from '@/shared/sessions/scheduleFilters';

const StandardFilters = {
  Category: 'CATEGORY',
  Speakers: 'SPEAKERS',
  Location: 'LOCATION',
  Recommended: 'RECOMMENDED',
} as const;

/** The standard groups by their keys in the stored filters. */
export const STANDARD_GROUPS = {
  category: {
    name: StandardFilters.Category,
    title: 'Schedule-Filters-Labels-Category',
    route: 'ScheduleCategoryFilter',
  },
  speakers: {
    name: StandardFilters.Speakers,
    title: 'Schedule-Filters-Labels-Speakers',
    route: 'ScheduleSpeakerFilter',
  },
  locations: {
    name: StandardFilters.Location,
    title: 'Schedule-Filters-Labels-Locations',
    route: 'ScheduleLocationFilter',
  },
} as const;

export type StandardGroup = keyof typeof STANDARD_GROUPS;

const STANDARD_KEYS: StandardGroup[] = ['category', 'speakers', 'locations'];

/** A filter that the organiser has enabled. */
export interface FilterSetting {
  id: string;
  name: string;
  filterName: string;
}

/**
 * Groups appear in the order of settings. Custom fields carry plain texts, which getCustomOptions
 * turns into options with ids.
 */
export interface AvailableFilters {
  settings: readonly FilterSetting[];
  options: Record<StandardGroup, readonly FilterOption[]>;
  customFields: readonly { id: string; options: readonly string[] }[];
}

/**
 * Undefined for custom fields and also for the recommended setting, so callers that build groups
 * or sources filter the latter out first.
 */
const standardKeyOf = ({ name }: FilterSetting) =>
  STANDARD_KEYS.find((key) => STANDARD_GROUPS[key].name === name);

/** Returns what has to be loaded for the options of these settings. */
export const getOptionSources = (settings: readonly FilterSetting[]): (StandardGroup | 'customFields')[] =>
  settings
    .filter(({ name }) => name !== StandardFilters.Recommended)
    .map((setting) => standardKeyOf(setting) ?? 'customFields');

/**
 * The field id is part of the option id, so the text "Beginner" in two fields yields two different
 * ids. An unknown field gives an empty list.
 */
export const getCustomOptions = (
  customFields: AvailableFilters['customFields'],
  fieldId: string,
): FilterOption[] =>
  customFields
    .find(({ id }) => id === fieldId)
    ?.options.map((text) => ({ id: `${text}-${fieldId}`, text })) ?? [];

/** Returns the filters that have options. `key` is their key in the stored filters. */
export const getAvailableFilterGroups = (
  { settings, options, customFields }: AvailableFilters,
  translate: Translate,
) =>
  settings
    .filter(({ name }) => name !== StandardFilters.Recommended)
    .map((setting) => {
      const key = standardKeyOf(setting);
      if (key) {
        const { title, route } = STANDARD_GROUPS[key];
        return { id: key, key, text: translate(title), route, options: options[key], setting };
      }
      // A custom field is looked up by its id but stored under its name, so the two must not be
      // swapped.
      const { id, name, filterName } = setting;
      const route = 'ScheduleCustomFilter' as const;
      return { id, key: name, text: filterName, route, options: getCustomOptions(customFields, id), setting };
    })
    .filter((group) => group.options.length > 0);

/**
 * Returns the filters after clearing those that the event no longer offers, or undefined if there is nothing to clear.
 */
export function clearUnavailableFilters(
  filters: ScheduleFilters,
  settings: readonly FilterSetting[],
): ScheduleFilters | undefined {
  // Withdrawn keys are emptied, not removed. With only CATEGORY offered, { category: [c], Track:
  // [t] } becomes { category: [c], Track: [] }. Keys that are already empty are skipped, so a
  // second pass returns undefined.
  const offered = settings.map((setting) => standardKeyOf(setting) ?? setting.name);
  const withdrawn = Object.keys(filters).filter(
    (key) => !offered.includes(key) && getFilterOptions(filters[key]).length > 0,
  );
  return withdrawn.length > 0 ? { ...filters, ...emptyFilters(withdrawn) } : undefined;
}

export const emptyFilters = (keys: readonly string[]): ScheduleFilters =>
  Object.fromEntries(keys.map((key) => [key, []]));
