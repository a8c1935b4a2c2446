import { Resvg } from '@resvg/resvg-js';
import { drawFloorPlan } from '../drawing/floorPlan';
import { drawLogo } from '../drawing/logo';
import { drawPortrait } from '../drawing/portrait';
import { drawScenery } from '../drawing/scenery';
import { drawStreetMap } from '../drawing/streetMap';
import { hostCities } from '../events/fernlight/hostCities';
import { HttpError, json, type Service, type ServiceRequest, type ServiceResponse } from '../service';
import type { World } from '../world';

const FONT = require.resolve('@expo-google-fonts/outfit/700Bold/Outfit_700Bold.ttf');

/**
 * Draws all pictures in the events' documents. The same URL always returns the same picture:
 * - `/pictures/people/anna-berg.png`: a portrait
 * - `/pictures/logos/blue-otter-labs.png`: a logo with the words "Blue Otter Labs"
 * - `/pictures/floorplans/ground.png`: 1600 x 1200 pixels, with a room at each marker of the floor plan
 * - `/pictures/banners/forum.png`: a wide and low landscape
 * - `/pictures/covers/forum.png`, and all other kinds: a landscape
 * - `/pictures/covers/forum-splash.png`: a landscape in portrait format, for a phone's whole screen
 *
 * `?d=256` sets the width in pixels. `/maps/api/` simulates the maps service.
 */
export function createPictureService(world: World): Service {
  const drawn = new Map<string, Buffer>();

  function respondWithPicture(draw: () => string, { params, query }: ServiceRequest): ServiceResponse {
    const width = Math.min(Number(query.get('d')) || 0, 2000);
    const cacheKey = [...Object.values(params), width].join('/');
    const picture = drawn.get(cacheKey) ?? render(draw(), width);
    drawn.set(cacheKey, picture);
    return png(picture);
  }

  function drawPicture(kind = '', file = ''): string {
    const name = file.replace(/\.\w+$/, '');
    if (kind === 'people') return drawPortrait(name);
    if (kind === 'logos') return drawLogo(toWords(name));
    if (kind === 'floorplans') return drawFloorPlan(name, findRooms(`/pictures/${kind}/${file}`));
    if (kind === 'banners') return drawScenery(name, 1600, 500);
    const subject = name.replace(/-splash$/, '');
    return subject === name ? drawScenery(name, 1600, 900) : drawScenery(subject, 900, 1600);
  }

  /**
   * Returns the rooms that a floor plan's markers name. Markers count y upwards from the top edge, so it is negative.
   */
  function findRooms(picture: string) {
    const plans = world.events.flatMap(({ documents }) =>
      documents.filter(({ type }) => type === 'InteractiveFloorPlan'),
    ) as unknown as FloorPlan[];
    const markers = plans.find(({ image }) => image?.url?.endsWith(picture))?.markers ?? [];
    return markers.map(({ location, coordinates }) => ({
      name: location?.name ?? '',
      type: location?.type,
      x: coordinates?.x ?? 0,
      y: -(coordinates?.y ?? 0),
    }));
  }

  /** Draws the logo of the exhibitor with this `profileId`. For any other id, it draws a banner. */
  function drawExhibitor(pictureId = ''): string {
    const exhibitors = world.events.flatMap(({ documents }) =>
      documents.filter(({ type }) => type === 'Exhibitor'),
    );
    const owner = exhibitors.find(({ profileId }) => profileId === pictureId);
    return owner ? drawLogo(String(owner.name)) : drawScenery(pictureId, 1600, 500);
  }

  return {
    name: 'pictures',
    routes: {
      'GET /maps/api/staticmap': renderStreetMap,
      'GET /maps/api/geocode/json': geocodeAddress,
      'GET /pictures/:kind/:file': (request) =>
        respondWithPicture(() => drawPicture(request.params.kind, request.params.file), request),
      'GET /tarnel/v1/assets/exhibitorprofile/:pictureId': (request) =>
        respondWithPicture(() => drawExhibitor(request.params.pictureId), request),
      'GET /tarnel/v1/assets/:eventId/exhibitorprofile/:pictureId': (request) =>
        respondWithPicture(() => drawExhibitor(request.params.pictureId), request),
      'GET /tarnel/v1/assets/:eventId/exhibitorcategory/:pictureId': (request) =>
        respondWithPicture(() => drawScenery(request.params.pictureId ?? '', 1600, 500), request),
    },
  };
}

const png = (body: Buffer): ServiceResponse => ({
  status: 200,
  headers: { 'Content-Type': 'image/png', 'Cache-Control': 'max-age=3600' },
  body,
});

function renderStreetMap({ query }: ServiceRequest): ServiceResponse {
  const [, width, height] = query.get('size')?.match(/^([1-9]\d{0,3})x([1-9]\d{0,3})$/) ?? [];
  const [, color, point] = query.get('markers')?.match(/^color:([a-z]+)\|(-?[\d.]+,-?[\d.]+)$/) ?? [];
  if (!width || !height || !color || !point)
    throw new HttpError(400, { message: 'Invalid size or markers.' });
  // The real service draws no side longer than 640 pixels, either.
  const side = (asked: string) => Math.min(Number(asked), 640);
  return png(render(drawStreetMap(point, side(width), side(height), color), side(width) * 2));
}

/** Finds only addresses in the cities of the Fernlight Forum, and places all of them near its venue. */
function geocodeAddress({ query }: ServiceRequest): ServiceResponse {
  const host = hostCities.find(({ city }) => query.get('address')?.includes(city));
  if (!host) return json({ status: 'ZERO_RESULTS', results: [] });
  const location = { lat: host.latitude + 0.002, lng: host.longitude - 0.003 };
  return json({ status: 'OK', results: [{ geometry: { location } }] });
}

interface FloorPlan {
  image?: { url?: string };
  markers?: { location?: { name?: string; type?: string }; coordinates?: { x: number; y: number } }[];
}

function render(drawing: string, width: number): Buffer {
  const renderer = new Resvg(drawing, {
    fitTo: width > 0 ? { mode: 'width', value: width } : { mode: 'original' },
    font: { fontFiles: [FONT], loadSystemFonts: false, defaultFontFamily: 'Outfit' },
  });
  return renderer.render().asPng();
}

/** Converts "blue-otter-labs" to "Blue Otter Labs". */
function toWords(name: string): string {
  return name.replace(/(^|-)(\p{L})/gu, (_, dash, letter) => (dash ? ' ' : '') + letter.toUpperCase());
}
