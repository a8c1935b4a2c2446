// The tour in all its looks, through the exported app: `npm run tour`, or `npm run tour -- schedule session`.
import { run } from './setup.mjs';

console.log('The screenshots go to test-results/tour, with their contact sheets: sheet-1.png, ...');
run('npx', ['jest', '--config', 'e2e/jest.config.js', 'e2e/tour/tour.test.ts'], {
  env: { TOUR_ALL_LOOKS: '1', TOUR_FEATURES: process.argv.slice(2).join(' ') },
});
