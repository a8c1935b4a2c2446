/*
 * Builds a square SVG logo from a name alone. The name seeds the random choices, first the palette
 * and then one of the marks, so the same name gives the same logo. The name is escaped because it
 * goes into the markup as text.
 */
import { escapeHtml } from '../markup';
import { createSeededRandom, pickPalette } from './seededRandom';

/**
 * The marks are drawn around the origin. "A" and "B" stand for colours and are replaced together
 * with their quotes, which leaves the arc command A in the path data alone.
 */
const marks = [
  '<circle r="60" fill="A"/><path d="M0-60a60 60 0 0 1 0 120z" fill="B"/><circle r="22" fill="#fff"/>',
  '<path d="M-60 60V-60H0a60 60 0 0 1 0 120z" fill="A"/><circle cx="-4" r="30" fill="B"/>',
  '<path d="M0-66L64 44H-64z" fill="A"/><path d="M0-8L34 52H-34z" fill="B"/>',
  '<path d="M-60 0A60 60 0 0 1 0-60V0z" fill="A"/><path d="M60 0A60 60 0 0 1 0 60V0z" fill="A"/><circle cx="30" cy="-30" r="28" fill="B"/><circle cx="-30" cy="30" r="28" fill="B"/>',
  '<rect x="-60" y="-60" width="52" height="120" rx="26" fill="A"/><rect x="8" y="-60" width="52" height="52" rx="26" fill="B"/><rect x="8" y="8" width="52" height="52" rx="26" fill="A"/>',
  '<path d="M-64 10C-64-40-20-60 60-60 60 20 40 62-10 62-40 62-64 44-64 10z" fill="A"/><path d="M-44 52C-20 6 8-16 44-44" stroke="B" stroke-width="12" fill="none" stroke-linecap="round"/>',
] as const;

/** Draws a logo with the company's name below it. */
export function drawLogo(name: string): string {
  const random = createSeededRandom(name);
  const { main, warm, deep } = pickPalette(random);
  const mark = random.pick(marks).replaceAll('"A"', `"${main}"`).replaceAll('"B"', `"${warm}"`);
  // Longer names get smaller letters: 10 characters or fewer keep 64, and 20 characters get 680 /
  // 20 = 34.
  const fontSize = Math.min(64, 680 / Math.max(name.length, 1));
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 400">
    <rect width="400" height="400" fill="#fff"/>
    <g transform="translate(200 150) scale(1.25)">${mark}</g>
    <text x="200" y="320" text-anchor="middle" font-size="${fontSize}" fill="${deep}">${escapeHtml(name)}</text>
  </svg>`;
}
