// Runs the tour through the exported app: `npm run tour`, or `npm run tour -- schedule session --looks dark,de+320`.
import { parseArgs } from 'node:util';
import { environment, run } from './setup.mjs';

const { values, positionals: features } = parseArgs({
  options: { looks: { type: 'string', default: 'own,320,dark' } },
  allowPositionals: true,
});

console.log('The screenshots go to test-results/tour/<look>, with their contact sheets: sheet-1.png, ...');
run('npx', ['jest', '--config', 'e2e/jest.config.js', 'e2e/tour/tour.test.ts'], {
  env: { ...environment, TOUR_LOOKS: values.looks.replaceAll(',', ' '), TOUR_FEATURES: features.join(' ') },
});
