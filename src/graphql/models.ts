import type { StoredDocument } from '@/platform/documents/types';

/** A record as the GraphQL client takes it. */
export type Model<Fields = Record<string, unknown>> = Fields & { __typename: string };

/** Replication's own fields, which no screen asks for. */
export const syncGatewayFields = ['channels', 'version'];

/** A field that is null overrides its default; one that is absent doesn't. */
export function getModel<Fields = Record<string, unknown>>(
  document: object | null | undefined,
  defaults: object,
  typename: string,
  excludedKeys: readonly string[] = [],
): Model<Fields> {
  const fields = Object.entries(document ?? {}).filter(
    ([key, value]) => value !== undefined && !excludedKeys.includes(key),
  );
  // Lists make thousands of these, and spreading several large records into one takes ten times as long.
  return Object.assign({}, defaults, Object.fromEntries(fields), { __typename: typename }) as Model<Fields>;
}

export const getIdsForDocs = (documents?: StoredDocument[] | null): string[] =>
  (documents ?? []).flatMap(({ id }) => id || []);

type Mapper = (document?: object | null) => Model;

const mapperTo =
  (typename: string, getDefaults: () => object): Mapper =>
  (document) =>
    getModel(document, getDefaults(), typename);

export const getSpeaker = mapperTo('Speaker', () => ({
  code: null,
  firstName: null,
  lastName: null,
  biography: null,
  company: null,
  designation: null,
  emailAddress: null,
  facebookProfile: null,
  linkedInProfile: null,
  order: null,
  prefix: null,
  title: null,
  twitterProfile: null,
  profileImage: null,
  isFeaturedSpeaker: false,
  relatedWebsites: [],
  attachmentCount: 0,
}));

export const getSessionCheckIn = mapperTo('SessionCheckIn', () => ({
  id: '',
  checkInRequired: false,
  isEnabled: false,
  minutesBeforeEnd: null,
  minutesBeforeStart: null,
}));

export const getAttachment = mapperTo('Attachment', () => ({
  id: null,
  alternateText: null,
  assetType: null,
  attachmentId: null,
  createdDate: null,
  extension: null,
  fileName: null,
  fileSize: null,
  fileUri: null,
  lastModifiedDate: null,
  thumbnailImageUri: null,
}));

export const getCategory = mapperTo('Category', () => ({ name: '' }));

export const getLocation = mapperTo('Location', () => ({ name: '', code: '', id: '', hasSessions: false }));

export const getSponsorshipLevel = mapperTo('SponsorshipLevel', () => ({ id: null, name: null, rank: null }));

export const getExhibitorCustomFields = mapperTo('ExhibitorQuestion', () => ({
  id: '',
  choices: [],
  filterLabel: '',
}));

const getMarkerLocation = mapperTo('FloorPlanMarkerLocation', () => ({ id: null, name: null }));

const getCoordinates = mapperTo('Coordinates', () => ({ x: 0, y: 0 }));

export const getFloorPlanMarkerFields = (marker: { location?: object; coordinates?: object }): Model =>
  getModel(
    {
      ...marker,
      location: getMarkerLocation(marker.location),
      coordinates: getCoordinates(marker.coordinates),
    },
    { name: null, description: null },
    'FloorPlanMarker',
  );

export const getFloorPlanImageFields = mapperTo('FloorPlanImage', () => ({
  name: null,
  url: null,
  urlOptimized: null,
}));

export const getLocationEntityFields = mapperTo('FloorPlanLocationEntity', () => ({
  name: null,
  locationName: null,
}));

export const getSessionFilterFields = mapperTo('SessionFilter', () => ({
  filterName: '',
  name: '',
  order: 0,
  id: '',
}));

export const getSessionCustomFields = mapperTo('SessionCustomField', () => ({
  options: null,
  id: '',
  type: '',
}));
