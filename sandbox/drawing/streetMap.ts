/*
 * Draws an invented street map as SVG, seeded by the text of a point. The coordinates in that text
 * are not interpreted. Blocks, a river-like curve and two main roads lie in a group that is
 * rotated at random around the centre, while the pin is outside that group and stays upright.
 */
import { createSeededRandom } from './seededRandom';

const BLOCK = 56;

/** Draws a map of invented streets with a pin in the middle. The same point always gives the same map. */
export function drawStreetMap(point: string, width: number, height: number, pinColor: string): string {
  const random = createSeededRandom(point);
  // The grid reaches this far from the centre in each direction, so that no rotation bares a
  // corner. At 600 by 400 the corners are about 361 away and the reach is 600.
  const reach = Math.max(width, height);
  const blocks: string[] = [];
  for (let x = -reach; x < reach; x += BLOCK) {
    for (let y = -reach; y < reach; y += BLOCK) {
      // The first colour is listed twice and so gets two blocks in six.
      const fill = random.pick(['#E8E6E1', '#E8E6E1', '#E2DFD8', '#ECEAE5', '#F3E9D6', '#CDE6C7']);
      // A margin of 3 on each side leaves white streets 6 wide between the blocks.
      blocks.push(
        `<rect x="${x + 3}" y="${y + 3}" width="${BLOCK - 6}" height="${BLOCK - 6}" rx="3" fill="${fill}"/>`,
      );
    }
  }
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
    <rect width="${width}" height="${height}" fill="#FFFFFF"/>
    <g transform="translate(${width / 2} ${height / 2})">
      <g transform="rotate(${random.between(-35, 35)})" fill="none">
        ${blocks.join('')}
        <path d="M${-reach} 130Q-120 40 0 84T${reach} 50" stroke="#A9D3EE" stroke-width="30"/>
        <path d="M${-BLOCK} ${-reach}V${reach}M${-reach} ${-BLOCK}H${reach}" stroke="#FBDD8C" stroke-width="8"/>
      </g>
      <path d="M0 0C-4-10-13-16-13-26a13 13 0 0 1 26 0C13-16 4-10 0 0z" fill="${pinColor}" stroke="#FFFFFF" stroke-width="1.5"/>
      <circle cy="-26" r="4.5" fill="#FFFFFF"/>
    </g>
  </svg>`;
}
