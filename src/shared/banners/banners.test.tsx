/*
 * Tests which banners a page shows. One test mounts the hook and changes the stored settings
 * underneath it. The others pass built responses straight to `findBannersToShow`, covering the
 * match of the page, the order, incomplete banners, button destinations and visibility times.
 */
import { waitFor } from '@testing-library/react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import { createTestEvent } from '../../../sandbox/testEvent';
import type { Banner, BannerPlacement } from './bannerPlacements';
import { type BannerResponse, findBannersToShow } from './findBannersToShow';
import { useBannerSettings } from './useBannerSettings';

/**
 * The start has no milliseconds, but the end has. Compared as text, "08:00:00Z" would sort after
 * "08:00:00.000Z", so the case at the exact start passes only if the dates are parsed.
 */
const EVENT = { startDate: '2030-05-01T08:00:00Z', endDate: '2030-05-02T16:00:00.000Z' };
const LIST = 'EXHIBITOR_LIST';

/** Creates a complete banner, changed by `fields`. */
const textBanner = (bannerId: string, fields: Partial<Banner> = {}): Banner => ({
  bannerId,
  template: 'TEXT_AND_COLOR',
  title: 'Seven stamps',
  ...fields,
});

/**
 * Lists the placements in reverse and starts `placementOrder` with an id that has no placement. A
 * test therefore passes only if the order comes from `placementOrder` and unknown ids are skipped.
 */
const createResponse = (
  banners: Banner[],
  placement: Omit<BannerPlacement, 'banner'> = { visibility: 'ALWAYS_VISIBLE' },
  locationId: string | null = null,
): BannerResponse => ({
  exhibitorBanners: {
    allBanners: banners,
    bannerCarouselPlacementSettings: [
      {
        location: LIST,
        locationId,
        placementOrder: ['placement of none', ...banners.map(({ bannerId }) => `placement of ${bannerId}`)],
        placements: banners
          .map(({ bannerId }) => ({ placementId: `placement of ${bannerId}`, bannerId, ...placement }))
          .reverse(),
      },
    ],
  },
  event: EVENT,
});

// Undoes the fixed clock of the visibility cases, so that it can't leak into other tests.
afterEach(() => jest.useRealTimers());

describe('on the phone', () => {
  const event = createTestEvent();
  const phone = setUpPhone(event);
  // The placement of banner "a" stays whatever `pageBanners` is. With null, it refers to a banner
  // that no longer exists.
  const change = (pageBanners: object | null) =>
    phone.context.eventDatabase.updateDocument('EventAppConfig', event.id, {
      pageBanners,
      pageBannerPages: {
        list: {
          id: 'list',
          location: LIST,
          locationId: '',
          placementOrder: ['top'],
          placements: { top: { placementId: 'top', bannerId: 'a', visibility: 'ALWAYS_VISIBLE' } },
        },
      },
    });

  test('a banner disappears as soon as the organiser removes it', async () => {
    await change({ a: textBanner('a') });
    const { result } = await phone.renderHook(() => useBannerSettings(event.id, LIST, null));
    await waitFor(() => expect(result.current).toMatchObject([{ title: 'Seven stamps' }]));
    // Nothing here refetches or renders again: the change has to reach the mounted hook by itself.
    await change(null);
    await waitFor(() => expect(result.current).toEqual([]));
  });
});

test('only the banners of the requested page are returned, in the order of their placements', () => {
  const inset: Banner = {
    bannerId: 'b',
    template: 'INSET_IMAGE',
    imageAsset: { assetUriOptimized: 'b.png' },
  };
  const banners = [inset, textBanner('a')];
  // The response lists the placement of "a" first, but "b" comes first in `placementOrder`. The
  // inset banner is returned with the full image template.
  expect(findBannersToShow(createResponse(banners), LIST, null)).toEqual([
    { ...inset, template: 'FULL_IMAGE' },
    textBanner('a'),
  ]);
  // Settings for one hall don't apply to the page without a location id, even though the location
  // is the same.
  expect(findBannersToShow(createResponse(banners, undefined, 'hall 1'), LIST, null)).toEqual([]);
});

const button = { buttonText: 'Go', buttonDestinationType: 'PLEXA_PAGE' };

// Each case changes one complete text banner. "SPEAKERS" fails because it is neither a known event
// page nor shaped like a custom page's id, while the id in mixed case passes because the pattern
// ignores case.
test.each<[string, Partial<Banner>, boolean]>([
  ['no title', { title: '' }, false],
  ['no picture', { template: 'FULL_IMAGE' }, false],
  ['a button to nowhere', { buttonText: 'Go' }, false],
  ['a button to a page of the event', { ...button, buttonDestination: 'SPONSORS' }, true],
  ['a button to no page', { ...button, buttonDestination: 'SPEAKERS' }, false],
  [
    'a button to a custom page',
    { ...button, buttonDestination: '0A1b2c3d-0000-4000-8000-00000000000F' },
    true,
  ],
])('a banner with %s', (_name, fields, isShown) => {
  expect(findBannersToShow(createResponse([textBanner('a', fields)]), LIST, null)).toHaveLength(
    isShown ? 1 : 0,
  );
});

// Both ends of a period count as inside it: the banner is hidden a millisecond before the start,
// and shown at the exact start and end. Custom times replace the event's dates, so that banner
// shows on 1 April and not during the event. An unknown visibility hides the banner.
test.each([
  ['EVENT_DATES', '2030-05-01T07:59:59.999Z', false],
  ['EVENT_DATES', '2030-05-01T08:00:00.000Z', true],
  ['EVENT_DATES', '2030-05-02T16:00:00.000Z', true],
  ['CUSTOM_TIMES', '2030-05-01T08:00:00.000Z', false],
  ['CUSTOM_TIMES', '2030-04-01T12:00:00.000Z', true],
  ['HIDDEN', '2030-05-01T08:00:00.000Z', false],
])('a banner with the visibility %s is shown at %s: %s', (visibility, now, isShown) => {
  // The clock must be set before the call, since the filter reads the current time as it runs.
  jest.useFakeTimers({ now: new Date(now) });
  const activeTimes = [{ startTime: '2030-04-01T00:00:00.000Z', endTime: '2030-04-02T00:00:00.000Z' }];
  const banners = findBannersToShow(
    createResponse([textBanner('a')], { visibility, activeTimes }),
    LIST,
    null,
  );
  expect(banners).toHaveLength(isShown ? 1 : 0);
});
