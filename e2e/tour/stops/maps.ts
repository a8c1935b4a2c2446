/*
 * Visits the venue map, the floor plans with their pins, and the searchable list of locations.
 * Stops on a plan press a pin by the name of its room or booth, then wait for the tooltip before
 * they go on. The booth's name comes from the sandbox's data, so it follows a change there.
 */
import { exhibitors } from '../../../sandbox/events/fernlight/exhibitors';
import { fernlightId } from '../../../sandbox/events/fernlight/forum';
import type { App } from '../../support/app';
import type { Stops } from '../stop';

const plan = (key: string) => `more/floorPlans/${fernlightId('floor plan', key)}`;
/**
 * Extends the path of the ground floor's plan, so both stops for locations search that floor.
 */
const locations = `${plan('ground')}/locationEntitiesSearch`;

/** Presses a pin, and waits for its tooltip, which appears once the pin has grown. */
async function pressPin(app: App, name: string) {
  // Takes the first match, as Playwright refuses to click when a locator finds several.
  const pin = app.page.getByRole('button', { name: `Tap on ${name}` }).first();
  await pin.click();
  // Looks for the name only within the pin's parent, so the same name elsewhere on the screen
  // doesn't end the wait.
  await pin.locator('..').getByText(name).waitFor();
}

export const stops: Stops = {
  'venue map': { at: 'more/venue', shows: 'Open floor plan' },
  'floor plans': { at: 'more/floorPlans', shows: 'Upper floor' },
  room: { at: plan('ground'), act: (app) => pressPin(app, 'Great Hall'), shows: 'View sessions' },
  'sessions of a room': {
    at: plan('upper'),
    async act(app) {
      await pressPin(app, 'Studio Moss');
      await app.press('Expand session list');
      // A trial click waits until the row is visible, still and uncovered, but doesn't press it.
      // The list is thus fully expanded, and the session stays closed.
      await app.sessionRow().first().click({ trial: true });
    },
    shows: 'Studio Moss',
  },
  booth: {
    at: plan('market'),
    act: (app) => pressPin(app, exhibitors.skerryLine.name),
    shows: 'View exhibitor',
  },
  'kinds of pins': {
    at: plan('ground'),
    // The dialog has to be open before a type can be chosen in it.
    async act(app) {
      await app.press('Open filters');
      await app.press('Filter location pins by SESSION');
    },
    shows: 'Filter by location type',
  },
  'no floor plan': { at: 'more/floorPlans/unknown', shows: 'No floor plans yet' },
  locations: { at: locations, shows: 'Sorted by name' },
  'filter of locations': {
    at: locations,
    // Opens the filter without choosing anything, so the list isn't narrowed.
    act: (app) => app.page.getByTestId('chip-locationFilters').click(),
    shows: 'View locations',
  },
};
