import type { ValueOf } from './valueOf';

export const DisplayCodeType = {
  LocationCode: 'LocationCode',
  SessionCode: 'SessionCode',
  SessionOrLocationCode: 'SessionOrLocationCode',
} as const;
export type DisplayCodeType = ValueOf<typeof DisplayCodeType>;

export const FilterType = { Custom: 'Custom', Standard: 'Standard' } as const;
export type FilterType = ValueOf<typeof FilterType>;

export const SessionStatus = { Active: 'Active', Cancelled: 'Cancelled', Closed: 'Closed' } as const;
export type SessionStatus = ValueOf<typeof SessionStatus>;

export const SortDirection = { Asc: 'ASC', Desc: 'DESC' } as const;
export type SortDirection = ValueOf<typeof SortDirection>;

export const SpeakerSortBy = {
  Company: 'COMPANY',
  FirstName: 'FIRST_NAME',
  LastName: 'LAST_NAME',
  Order: 'ORDER',
  Title: 'TITLE',
} as const;
export type SpeakerSortBy = ValueOf<typeof SpeakerSortBy>;

export const StandardFilterTypes = {
  Category: 'CATEGORY',
  Location: 'LOCATION',
  Recommended: 'RECOMMENDED',
  Speakers: 'SPEAKERS',
} as const;
export type StandardFilterTypes = ValueOf<typeof StandardFilterTypes>;
