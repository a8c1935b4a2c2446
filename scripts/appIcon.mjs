// Draws the app's icon, and those of its splash screen and its notifications. After a change here: node scripts/appIcon.mjs
import { readFileSync, writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';

const { expo } = JSON.parse(readFileSync(new URL('../app.json', import.meta.url), 'utf8'));
const { backgroundColor } = expo.android.adaptiveIcon;

// A Z as the way to a place, around the middle of a field of 100 by 100.
const MARK = `
  <path d="M-20-21H20L-20 21H4" fill="none" stroke="#fff" stroke-width="10" stroke-linecap="round" stroke-linejoin="round"/>
  <circle cx="19.5" cy="21" r="7" fill="#ffb547"/>`;

function draw(name, { scale, background = 'none' }) {
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="1024" height="1024" viewBox="-50 -50 100 100">
    <rect x="-50" y="-50" width="100" height="100" fill="${background}"/>
    <g transform="scale(${scale})">${MARK}</g>
  </svg>`;
  writeFileSync(new URL(`../assets/${name}.png`, import.meta.url), new Resvg(drawing).render().asPng());
}

draw('icon', { scale: 1, background: backgroundColor });
// Android cuts its icons and its splash picture to a circle of about six tenths of the field.
draw('mark', { scale: 0.72 });
// Android draws only its shape, in a field of 24 by 24.
draw('notification', { scale: 1.6 });
