// Measures the app's performance, and compares the results with their targets: `npm run bench`.
// Measures only the budgets whose names contain the given words: `npm run bench -- "500 sessions"`.
import './bench/nodeVariants';
import { browserMeasurements } from './bench/browser';
import { budgetMeasurements, measureMatchingBudgets } from './bench/budgets';
import { bundleMeasurements } from './bench/bundles';
import { clientMeasurements } from './bench/client';
import { crowdMeasurements } from './bench/crowds';
import { demoScreenMeasurements } from './bench/demoScreens';
import { documentMeasurements } from './bench/documents';
import { floorPlanMeasurements } from './bench/floorPlan';
import { listMeasurements } from './bench/lists';

const measurements = [
  ...documentMeasurements,
  ...clientMeasurements,
  ...listMeasurements,
  ...bundleMeasurements,
  ...browserMeasurements,
  ...budgetMeasurements,
  ...demoScreenMeasurements,
  ...crowdMeasurements,
  ...floorPlanMeasurements,
];

async function run(words?: string): Promise<void> {
  for (const measure of words ? [measureMatchingBudgets(words)] : measurements) {
    for (const { what, measured, target, isMet } of await measure()) {
      console.log(
        `${isMet === false ? '✗' : '✓'} ${what}: ${measured}${target ? ` (target: ${target})` : ''}`,
      );
      if (isMet === false) process.exitCode = 1;
    }
  }
}

run(process.argv[2]);
