import { buildAccessPolicies } from '@/account/accessPolicies';
import { eventScreens } from './eventScreensIndex';

test('every screen that an event can lock is wrapped in the access check', () => {
  const policies = buildAccessPolicies({
    isScheduleLoginRequired: true,
    isSpeakerLoginRequired: true,
    isExhibitorLoginRequired: true,
  });
  const lockable = [...policies.values()].flatMap(({ routes = [] }) => routes);
  const unguarded = Object.entries(eventScreens)
    .filter(
      ([route, { screen }]) => lockable.includes(route) && !screen().displayName?.includes('WithAccessCheck'),
    )
    .map(([route]) => route);
  // Each of its tabs has a check of its own.
  expect(unguarded).toEqual(['Schedule']);
});

test('the table is sorted, so that additions by two developers seldom conflict', () => {
  expect(Object.keys(eventScreens)).toEqual(Object.keys(eventScreens).sort());
});
