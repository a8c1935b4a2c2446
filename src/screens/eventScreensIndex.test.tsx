import { buildAccessPolicies } from '@/account/accessPolicies';
import { eventScreens } from './eventScreensIndex';

test('every screen that an event can lock stands behind the access check', () => {
  const policies = buildAccessPolicies({
    isScheduleLoginRequired: true,
    isSpeakerLoginRequired: true,
    isExhibitorLoginRequired: true,
  });
  const lockable = [...policies.values()].flatMap(({ routes = [] }) => routes);
  const unguarded = Object.entries(eventScreens)
    .filter(
      ([route, getScreen]) =>
        lockable.includes(route) && !getScreen().displayName?.includes('WithAccessCheck'),
    )
    .map(([route]) => route);
  expect(unguarded).toEqual([]);
});
