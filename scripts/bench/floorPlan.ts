import { spreadTwoFingers } from '../../e2e/support/pinch';
import { mapTestIds } from '../../src/screens/maps/testIds';
import { addressOf, type BenchPhone, download, onBenchPhone, withExport } from './benchPhone';
import {
  AS_ON_PHONES,
  FIRST_VISIT,
  FLINGING,
  judge,
  measureLastStep,
  ROUNDS,
  untilSplashHasGone,
} from './budgets';
import { measureMainThread } from './mainThread';
import type { Finding } from './measuring';

const PINS = 500;
const COLUMNS = 25;

export const floorPlanMeasurements = [
  withExport('a crowded floor plan', () =>
    onBenchPhone({ sessions: 50, documents: 1000 }, AS_ON_PHONES, measureFloorPlan),
  ),
];

async function measureFloorPlan(phone: BenchPhone): Promise<Finding[]> {
  const { app, event, world } = phone;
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
  await download(phone);

  const row = () => app.page.getByTestId(`${mapTestIds.LIST}-item-hall-0`);
  async function toList() {
    await app.page.goto(addressOf(event, 'more/floorPlans'));
    await row().waitFor();
    await untilSplashHasGone(app);
  }
  async function toPlan() {
    await row().click();
    await app.page.getByTestId(`${mapTestIds.MAP}-marker-booth-${PINS - 1}`).waitFor();
  }
  const opening = await measureLastStep(phone, [toList, toPlan], ROUNDS);
  const pinching = await measureMainThread(app.page, () => spreadTwoFingers(app, { x: 195, y: 420 }));
  return [
    judge('first visit of 500 pins', opening, FIRST_VISIT),
    judge('pinching 500 pins', pinching, FLINGING),
  ];
}
