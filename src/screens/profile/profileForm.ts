import type { EditableSocialLink } from '@/components/forms/SocialMediaFormInput';
import type { PlannerSettings } from '@/components/profile/editing/cardFields';
import type { Profile } from './profileQueries';

export const MAX_HEADLINE_LENGTH = 220;

/** The profile's field for each type of link. */
const URL_FIELDS = {
  facebook: 'facebookUrl',
  twitter: 'twitterUrl',
  linkedin: 'linkedInUrl',
  link: 'websiteUrl',
} as const;
const LINK_KINDS = ['facebook', 'twitter', 'linkedin', 'link'] as const;

export type LinkUrls = Partial<Record<(typeof URL_FIELDS)[EditableSocialLink['type']], string | null>>;

export const toSocialLinks = (
  urls: LinkUrls,
  kinds: readonly EditableSocialLink['type'][],
  disabled: boolean,
): EditableSocialLink[] =>
  kinds.map((type) => {
    const url = urls[URL_FIELDS[type]] ?? '';
    return { type, url, attached: url !== '', accessibilityLabel: url || type, disabled };
  });

/**
 * Returns the links as fields of the profile. Types that aren't among the links are left out, so that the service
 * doesn't change them.
 */
export const toLinkUrls = (links: readonly EditableSocialLink[]): LinkUrls =>
  Object.fromEntries(links.map(({ type, url }) => [URL_FIELDS[type], url.trim()]));

export type AddressValues = Partial<
  Record<'country' | 'countryCode' | 'region' | 'regionCode' | 'regionName' | 'city', string | null>
>;

type TextName =
  | 'prefix'
  | 'firstName'
  | 'lastName'
  | 'designation'
  | 'pronoun'
  | 'title'
  | 'company'
  | 'biography';

export interface ProfileValues extends AddressValues, Partial<Record<TextName, string | null>> {
  visibility: number;
  socialMediaLinks: EditableSocialLink[];
}

export function toFormValues(profile: Profile, plannerSettings?: PlannerSettings): ProfileValues {
  const { prefix, firstName, lastName, designation, title, company, biography, visibility } = profile;
  const { country, countryCode, region, regionCode, city } = profile.address ?? {};
  const areLinksLocked = plannerSettings?.socialMedia?.readOnly === true;
  return {
    ...{ prefix, firstName, lastName, designation, title, company, biography, visibility },
    ...{ country, countryCode, region, regionCode, regionName: region, city },
    socialMediaLinks: toSocialLinks(profile, LINK_KINDS, areLinksLocked).filter(
      ({ attached }) => attached || !areLinksLocked,
    ),
  };
}

/** Trims all texts, since spaces alone would count as a company or a headline. */
const trimTexts = <Values extends object>(values: Values): Values =>
  Object.fromEntries(
    Object.entries(values).map(([name, value]) => [name, typeof value === 'string' ? value.trim() : value]),
  ) as Values;

/**
 * Converts the form's values to the service's input, which identifies countries and regions by their codes. Only
 * regions that the service doesn't list are sent by name.
 */
export function toProfileInput(values: ProfileValues) {
  const { socialMediaLinks, country, countryCode, region, regionCode, regionName, city, ...others } = values;
  return {
    ...trimTexts(others),
    ...toLinkUrls(socialMediaLinks),
    address: trimTexts({
      countryCode: countryCode ?? '',
      regionCode: regionCode ?? '',
      regionName: regionName ?? '',
      city: city ?? '',
    }),
  };
}

export type ProfileInput = Partial<ReturnType<typeof toProfileInput>>;

/**
 * Returns the values that differ from `known`. Only these are saved, since another phone may have changed the others.
 * The address counts as a single value.
 */
export function findChanges<Values extends object>(values: Values, known: Partial<Values>): Partial<Values> {
  const changes: Partial<Values> = { ...values };
  for (const name of Object.keys(values) as (keyof Values)[]) {
    if (JSON.stringify(values[name]) === JSON.stringify(known[name])) delete changes[name];
  }
  return changes;
}

const COUNTED_GROUPS = ['fullName', 'company', 'headline', 'socialMedia', 'title'];

export function summarizeRules(plannerSettings?: PlannerSettings) {
  const groups = COUNTED_GROUPS.map((name) => plannerSettings?.[name]).filter(
    (group) => group?.enabled === true,
  );
  const locked = groups.filter((group) => group?.readOnly).length;
  return { allFieldsReadOnly: locked > 0 && locked === groups.length, allFieldsAreEditable: locked === 0 };
}

/** Returns which sections the editor shows. A read-only section is shown only if it isn't empty. */
export function getShownSections(
  profile: Profile,
  plannerSettings: PlannerSettings | undefined,
  isGuest: boolean,
) {
  function shows(group: string, isOnByDefault: boolean, stored: (string | null | undefined)[]): boolean {
    const { enabled, readOnly } = plannerSettings?.[group] ?? {};
    return !isGuest && (enabled ?? isOnByDefault) && (!readOnly || stored.some(Boolean));
  }
  const { country, region, city } = profile.address ?? {};
  return {
    headline: shows('headline', true, [profile.biography]),
    address: shows('location', false, [country, region, city]),
    socialLinks: shows(
      'socialMedia',
      true,
      Object.values(URL_FIELDS).map((field) => profile[field]),
    ),
  };
}
