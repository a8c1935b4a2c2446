import { programme } from '../../../sandbox/events/fernlight/programme';
import type { App } from '../../support/app';
import type { Stops } from '../stop';

/** Creates a stop that opens the list of all sessions, then presses the elements with these test identifiers. */
const behind = (shows: string, ...testIds: string[]) => ({
  at: 'schedule/schedule',
  async act(app: App) {
    // A real click would first scroll the tab into view, which may also scroll the tabs' pages sideways.
    await app.page.getByTestId('all-sessions-tab').dispatchEvent('click');
    for (const testId of testIds) await app.page.getByTestId(testId).click();
  },
  shows,
});

const group = (name: string, shows: string) => behind(shows, 'chip-other', `menu-test-parent-item-${name}`);

export const stops: Stops = {
  'all sessions': behind(programme.busNetwork.name),
  'time zone': behind('Adjust time zone?', 'timezone-banner-adjust-button'),
  'filter by date': behind('View sessions', 'chip-date'),
  'filter by time': behind('Afternoon', 'chip-time'),
  filters: behind('Category', 'chip-other'),
  'filter by category': group('Category', 'All filters'),
  'filter by speaker': group('Speakers', 'All filters'),
  'filter by location': group('Location', 'All filters'),
  'filter by level': group('Level', 'Deep dive'),
  search: {
    at: 'schedule/scheduleSearch',
    act: (app) => app.page.getByTestId('search-input-text-input').fill('bus'),
    shows: programme.busNetwork.name,
  },
  'no conflicts': { at: 'schedule/conflicts', shows: "You don't have any overlapping sessions" },
  'no available sessions': { at: 'schedule/availableSessions', shows: 'Something went wrong' },
};
