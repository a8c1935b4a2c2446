// Draws the icons of the app, its splash screen and its notifications. Run `node scripts/appIcon.mjs` after a change.
import { readFileSync, writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';

const { expo } = JSON.parse(readFileSync(new URL('../app.json', import.meta.url), 'utf8'));
const { backgroundColor } = expo.android.adaptiveIcon;

// A "Z" that is also a route to a destination. Its centre is that of the canvas, which measures 100 x 100.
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
// Android crops the app's icon and that of the splash screen to a circle of about 60% of the canvas.
draw('mark', { scale: 0.72 });
// Android uses only the shape of a notification's icon, and draws it on a canvas of 24 x 24.
draw('notification', { scale: 1.6 });
