export const MAXIMUM_INTERESTS_TO_DISPLAY_COLLAPSED = 24;
export const MAXIMUM_INTERESTS_TO_DISPLAY_EXPANDED_DEFAULT = 100;

export interface InterestEntry {
  id: string;
  text: string;
  /** Whether the user who views the profile has the same interest. */
  commonInterest?: boolean;
  /** Whether the interest is selected. Undefined where interests are only shown. */
  selectedInterest?: boolean;
}

export interface InterestTag {
  id: string;
  contentTagText: string;
}

const InterestType = {
  COMMON: 'common',
  NOT_COMMON: 'notCommon',
  SELECTED: 'selected',
  NOT_SELECTED: 'notSelected',
} as const;

export function getInterestType({ commonInterest, selectedInterest }: InterestEntry) {
  if (selectedInterest !== undefined)
    return selectedInterest ? InterestType.SELECTED : InterestType.NOT_SELECTED;
  return commonInterest ? InterestType.COMMON : InterestType.NOT_COMMON;
}

function byText(one: InterestEntry, other: InterestEntry): number {
  const [first, second] = [one.text.toLowerCase(), other.text.toLowerCase()];
  return Number(first > second) - Number(first < second);
}

/** Sorts the common interests before the others, and both groups by their text. */
export const sortInterests = (interests: readonly InterestEntry[]): InterestEntry[] =>
  [...interests].sort(
    (one, other) => Number(!one.commonInterest) - Number(!other.commonInterest) || byText(one, other),
  );

export function getInterestsWithAttendeeChoices(
  interests: readonly InterestTag[] = [],
  attendeeInterests: readonly { id: string }[] = [],
): InterestEntry[] {
  const chosen = new Set(attendeeInterests.map(({ id }) => id));
  return interests.map((tag) => ({ ...tag, text: tag.contentTagText, selectedInterest: chosen.has(tag.id) }));
}
