// Draws every screen with a phone's layout: `npm run layout -- android 360x740x1.3`, or `ios 390x844x1 de+dark`.
import { environment, run } from './setup.mjs';

const [phone, window = '', look = 'own'] = process.argv.slice(2);

if (!['ios', 'android'].includes(phone) || !/^[1-9]\d*x[1-9]\d*x\d(\.\d+)?$/.test(window)) {
  console.error(
    'Name a phone, and its window with the size of its texts: npm run layout -- android 360x740x1.3',
  );
  process.exit(1);
}

const folder = `test-results/layout/${phone}-${window}-${look}`;
console.log(
  `The pictures go to ${folder}: screens-01.png, ..., and scrolled-01.png, ... with what is scrolled.`,
);
run(
  'npx',
  ['jest', '--silent', '--config', 'phones/jest.config.js', '--selectProjects', phone, '--', 'visit.test'],
  {
    env: { ...environment, PHONE_WINDOW: window, LAYOUT_LOOK: look, LAYOUT_PICTURES: folder },
  },
);
