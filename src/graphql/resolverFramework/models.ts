/** A record with the `__typename` that Apollo Client needs. */
export type Model<Fields = Record<string, unknown>> = Fields & { __typename: string };

/** Fields of stored documents that only replication needs. */
export const syncGatewayFields = ['channels', 'version'];

/** Drops index signatures, which promise no particular field. */
type Declared<Fields> = { [Key in keyof Fields as string extends Key ? never : Key]: Fields[Key] };

type WithDefaults<Document, Defaults, Typename> = Omit<Declared<Document>, keyof Defaults | '__typename'> & {
  [Key in keyof Defaults]:
    | Defaults[Key]
    | (Key extends keyof Declared<Document> ? Exclude<Declared<Document>[Key], undefined> : never);
} & { __typename: Typename };

/** Returns the document's fields on top of the defaults. Null overrides a default, `undefined` doesn't. */
export function getModel<Document extends object, Defaults extends object, Typename extends string>(
  document: Document | null | undefined,
  defaults: Defaults,
  typename: Typename,
  excludedKeys: readonly string[] = [],
): NoInfer<WithDefaults<Document, Defaults, Typename>> {
  const fields = Object.entries(document ?? {}).filter(
    ([key, value]) => value !== undefined && !excludedKeys.includes(key),
  );
  // Uses `Object.assign`, since lists create thousands of models: spreading several large records into one takes ten
  // times as long.
  const model = Object.assign({}, defaults, Object.fromEntries(fields), { __typename: typename });
  return model as WithDefaults<Document, Defaults, Typename>;
}

const mapperTo =
  <Defaults extends object, Typename extends string>(typename: Typename, getDefaults: () => Defaults) =>
  <Document extends object>(document?: Document | null) =>
    getModel(document, getDefaults(), typename);

export const getSpeaker = mapperTo('Speaker', () => ({
  eventId: null,
  documents: null,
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

export const getFloorPlanMarkerFields = <Marker extends object, MarkerLocation extends object>(
  marker: Marker & { location?: MarkerLocation | null; coordinates?: object },
) => ({
  ...getModel(marker, { name: null, description: null }, 'FloorPlanMarker'),
  location: getMarkerLocation(marker.location),
  coordinates: getCoordinates(marker.coordinates),
});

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
