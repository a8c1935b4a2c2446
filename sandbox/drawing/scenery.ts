/*
 * Fills an SVG of any given size with an abstract picture that depends on the name and the size.
 * The name seeds a random sequence, which picks the palette, then one of three drawing functions,
 * and then goes on inside that function through the shared Canvas. Each function returns only
 * shapes, and drawScenery puts them over a gradient that it draws itself.
 */
import { createSeededRandom, type DrawingPalette, pickPalette, type SeededRandom } from './seededRandom';

interface Canvas {
  width: number;
  height: number;
  colors: DrawingPalette;
  random: SeededRandom;
}

export function drawScenery(name: string, width: number, height: number): string {
  const random = createSeededRandom(name);
  const colors = pickPalette(random);
  // The three functions take the same Canvas, so a further style needs only an entry here. A
  // longer list also changes which style existing names get.
  const draw = random.pick([drawHills, drawTiles, drawRipples]);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">
    <defs><linearGradient id="sky" x1="0" y1="0" x2=".4" y2="1">
      <stop offset="0" stop-color="${colors.main}"/><stop offset="1" stop-color="${colors.warm}"/>
    </linearGradient></defs>
    <rect width="${width}" height="${height}" fill="url(#sky)"/>
    ${draw({ width, height, colors, random })}
  </svg>`;
}

function drawHills({ width, height, colors, random }: Canvas): string {
  // The sun and the slopes scale with the shorter side, so that they keep their proportions in
  // very wide or very tall pictures.
  const size = Math.min(width, height);
  const sun = `<circle cx="${random.between(width * 0.2, width * 0.8)}" cy="${height * 0.42}" r="${size * 0.16}" fill="${colors.light}"/>`;
  // The hills go from the farthest to the nearest. Each later one starts lower and is painted over
  // those before it, and the last is opaque.
  const hills = [0.5, 0.62, 0.76].map((level, index) => {
    const fill = [colors.main, colors.deep, colors.deep][index];
    // SVG's y axis points down, so negative values raise the slope. With a size of 400 the result
    // is between -56 and 40, and each call gives a new one.
    const rise = () => random.between(-0.14 * size, 0.1 * size);
    const top = height * level;
    return `<path d="M0 ${top}C${width * 0.25} ${top + rise() * 2},${width * 0.4} ${top + rise()},${width * 0.55} ${top}S${width * 0.85} ${top + rise() * 2},${width} ${top + rise()}V${height}H0z" fill="${fill}" opacity="${[0.55, 0.6, 1][index]}"/>`;
  });
  return sun + hills.join('');
}

/** Draws a grid of quarter circles with random rotations. */
function drawTiles({ width, height, colors, random }: Canvas): string {
  // The longer side is split into eight. A picture of 800 by 400 gets tiles of 100, in 8 columns
  // and 4 rows. Tiles that cross the right or bottom edge are cut off by the view box.
  const side = Math.ceil(Math.max(width, height) / 8);
  const tiles: string[] = [];
  for (let x = 0; x < width; x += side) {
    for (let y = 0; y < height; y += side) {
      const [background, shape] = random.pick([
        [colors.deep, colors.warm],
        [colors.main, colors.light],
        [colors.deep, colors.main],
        [colors.warm, colors.deep],
      ]);
      const turn = random.pick([0, 90, 180, 270]);
      // The tile turns around its own centre and so stays in its cell. The background is one unit
      // larger than the cell to cover gaps between neighbours.
      tiles.push(`<g transform="translate(${x} ${y}) rotate(${turn} ${side / 2} ${side / 2})">
        <rect width="${side + 1}" height="${side + 1}" fill="${background}" shape-rendering="crispEdges"/>
        <path d="M0 0h${side}a${side} ${side} 0 0 1-${side} ${side}z" fill="${shape}"/></g>`);
    }
  }
  return tiles.join('');
}

function drawRipples({ width, height, colors, random }: Canvas): string {
  const x = random.between(width * 0.1, width * 0.9);
  const y = random.between(height * 0.55, height);
  // The largest circle comes first, because each one covers the middle of those before it and
  // leaves a ring visible. For a width of 800 and a smaller height, the radii go from 600 down to
  // 72.
  const rings = [1, 0.82, 0.66, 0.51, 0.37, 0.24, 0.12].map((part, index) => {
    const fill = [colors.deep, colors.main, colors.warm, colors.light][index % 4];
    return `<circle cx="${x}" cy="${y}" r="${Math.max(width, height) * 0.75 * part}" fill="${fill}"/>`;
  });
  return rings.join('');
}
