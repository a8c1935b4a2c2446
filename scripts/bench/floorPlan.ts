/*
 * Measures the opening of a floor plan with 500 pins, and then a pinch on it. The plan is made
 * from the event's own exhibitors and saved to the world before the download is measured, so that
 * the phone finds it in its list. The opening is measured over several rounds of going to the list
 * and tapping its first row. The pinch is measured once, on the plan that is still open after
 * them.
 */
import { pinchToZoomIn } from '../../e2e/support/pinchToZoomIn';
import { mapTestIds } from '../../src/screens/maps/testIds';
import { type BenchPhone, getEventPath, measureDownload, requireExport, withBenchPhone } from './benchPhone';
import {
  compareWithBudget,
  FIRST_VISIT,
  FLINGING,
  measureLastStep,
  PHONE_SPEED_SWITCHES,
  ROUNDS,
  waitForSplashToDisappear,
} from './budgets';
import { measureMainThread } from './mainThread';
import type { Measurement } from './measurement';

const PINS = 500;
const COLUMNS = 25;

export const floorPlanMeasurements = [
  requireExport('a crowded floor plan', () =>
    withBenchPhone({ sessions: 50, documents: 1000 }, PHONE_SPEED_SWITCHES, measureFloorPlan),
  ),
];

async function measureFloorPlan(phone: BenchPhone): Promise<Measurement[]> {
  const { app, event, world } = phone;
  // Each exhibitor becomes one pin, in rows of 25 that are 50 units apart. The last one, index
  // 499, is in column 24 and row 19, at x 1400 and y -1050.
  const exhibitors = event.documents.filter(({ type }) => type === 'Exhibitor').slice(0, PINS);
  world.documents.save(event, {
    type: 'InteractiveFloorPlan',
    id: 'hall',
    eventId: event.id,
    name: 'Hall',
    isVisible: true,
    image: { url: `${world.origin}/pictures/floorplans/market.png` },
    markers: exhibitors.map(({ id, name }, index) => ({
      id: `booth-${index}`,
      location: { id, name, type: 'EXHIBITOR' },
      coordinates: { x: 200 + (index % COLUMNS) * 50, y: -100 - Math.floor(index / COLUMNS) * 50 },
    })),
  });
  await measureDownload(phone);

  const row = () => app.page.getByTestId(`${mapTestIds.LIST}-item-hall-0`);
  async function toList() {
    await app.page.goto(getEventPath(event, 'more/floorPlans'));
    await row().waitFor();
    await waitForSplashToDisappear(app);
  }
  // Waits for the last pin, booth-499, so the event needs at least 500 exhibitors. With fewer,
  // this would time out.
  async function toPlan() {
    await row().click();
    await app.page.getByTestId(`${mapTestIds.MAP}-marker-booth-${PINS - 1}`).waitFor();
  }
  const opening = await measureLastStep(phone, [toList, toPlan], ROUNDS);
  const pinching = await measureMainThread(app.page, () => pinchToZoomIn(app, { x: 195, y: 420 }));
  return [
    compareWithBudget('first visit of 500 pins', opening, FIRST_VISIT),
    compareWithBudget('pinching 500 pins', pinching, FLINGING),
  ];
}
