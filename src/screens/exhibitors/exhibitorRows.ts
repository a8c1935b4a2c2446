/*
 * Turns exhibitors from the local queries into rows and sections for the lists. `toRow` adapts an
 * exhibitor to the fields that the shared contact list code expects; the exported functions then
 * group the rows by sort key, by sponsorship level or by membership in a category. The input is
 * left unchanged, and grouping relies on the order in which the query returned it.
 */
import {
  formatMultiLevelContactListData,
  formatSectionListData,
  withItemHeaders,
} from '@/components/contacts/formatSectionListData';
import type { TextKey } from '@/localization/textKey';
import type { Translate } from '@/localization/translate';
import type { ListedExhibitor } from './exhibitorOperations';

/**
 * `satisfies` checks the options but keeps the type a pair, so `options[0]` is known to exist
 * where it serves as a fallback.
 */
export const getExhibitorSortOptions = (translate: Translate) =>
  [
    {
      key: 'name',
      sortParams: ['name'],
      label: translate('Universal-Name'),
      listLabel: translate('Universal-SortBy-Name'),
    },
    {
      key: 'location',
      sortParams: ['location', 'name'],
      label: translate('Universal-Location'),
      listLabel: translate('Universal-SortBy-Location'),
    },
  ] satisfies [ExhibitorSortOption, ExhibitorSortOption];

export interface ExhibitorSortOption {
  key: 'name' | 'location';
  sortParams: string[];
  label: string;
  listLabel: string;
}

type Sponsorship = Pick<ListedExhibitor, 'sponsorshipLevelName' | 'eventSponsor'>;

/**
 * The level name wins over the general label. `||` also skips an empty name: a sponsor with the
 * level "" is shown with `sponsorLabel`, and an exhibitor that isn't a sponsor gets undefined.
 */
export const describeSponsorship = (
  { sponsorshipLevelName, eventSponsor }: Sponsorship,
  sponsorLabel: string,
) => sponsorshipLevelName || (eventSponsor ? sponsorLabel : undefined);

/** Returns the row of an exhibitor. Without `sponsorLabel`, the row doesn't mention sponsorship. */
function toRow(exhibitor: ListedExhibitor, sponsorLabel?: string) {
  // Only the first two words are kept: "Spoke Works Ltd" gives "Spoke" and "Works". The full name
  // is still in `listItemText`. A null name leaves both undefined.
  const [firstName, lastName] = exhibitor.name?.split(' ') ?? [];
  return {
    ...exhibitor,
    listItemText: exhibitor.name ?? '',
    listItemTextOptional1: exhibitor.location ?? undefined,
    listItemTextOptional2: sponsorLabel && describeSponsorship(exhibitor, sponsorLabel),
    firstName,
    lastName,
    profileImage: exhibitor.profileImage ?? undefined,
  };
}

export const formatExhibitorListData = (
  exhibitors: readonly ListedExhibitor[],
  key: ExhibitorSortOption['key'],
  sponsorLabel: string,
) =>
  formatSectionListData(
    exhibitors.map((exhibitor) => toRow(exhibitor, sponsorLabel)),
    key,
  );

/**
 * `toRow` is wrapped in a function because `map` would otherwise pass the index as `sponsorLabel`.
 * The label is left out since the section titles already tell the level.
 */
export const toSponsorSections = (sponsors: readonly ListedExhibitor[], defaultTitle: string) =>
  formatMultiLevelContactListData(
    sponsors.map((sponsor) => toRow(sponsor)),
    'sponsorshipLevelName',
    defaultTitle,
    'name',
  );

/**
 * Returns the results of a search. If it was started in a category, the category's exhibitors and the others are in
 * separate sections.
 */
export function toSearchSections(
  found: readonly ListedExhibitor[],
  idsInCategory: readonly string[] | undefined,
  translate: Translate,
) {
  const sponsorLabel = translate('ExhibitorDetail-Sponsored');
  const rows = found.map((exhibitor) => toRow(exhibitor, sponsorLabel));
  // Only undefined means that no category was chosen. An empty array goes on to the sections
  // below, where each result counts as outside the category.
  if (!idsInCategory) return [{ data: withItemHeaders(rows, 'name') }];

  const ids = new Set(idsInCategory);
  // The number of results is part of the title, so it must come from the filtered rows. Headings
  // are computed for each section separately and start again in the second one.
  const section = (title: TextKey, members: typeof rows) => ({
    title: translate(title, { result: members.length }),
    data: withItemHeaders(members, 'name'),
  });
  const inside = section(
    'ExhibitorSearch-Category-Contains-Results',
    rows.filter(({ id }) => ids.has(id)),
  );
  const outside = section(
    'ExhibitorSearch-OtherCategories-Contains-Results',
    rows.filter(({ id }) => !ids.has(id)),
  );
  // The category's own section stays even with 0 results, so the user learns that the matches are
  // elsewhere. The other section is dropped when empty.
  return outside.data.length > 0 ? [inside, outside] : [inside];
}
