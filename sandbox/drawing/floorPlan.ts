import { escapeText } from '../markup';
import { createSeed, pickPalette } from './seed';

const FLOOR_PLAN_WIDTH = 1600;
const FLOOR_PLAN_HEIGHT = 1200;

/** A room or booth. Its place counts in pixels of the plan from the top left corner, y downwards. */
export interface Room {
  name: string;
  x: number;
  y: number;
}

const WIDEST_ROOM = 300;
/** Between the picture's edge and the inside of the outer wall. */
const WALL = 60;

export function drawFloorPlan(name: string, rooms: Room[]): string {
  const { light, warm, main, deep } = pickPalette(createSeed(name));
  const drawn = rooms.map((room, index) => {
    const width = Math.min(WIDEST_ROOM, spaceAround(room, rooms) * 0.86);
    const height = width * 0.7;
    const fontSize = Math.min(30, (width * 1.6) / Math.max(room.name.length, 6));
    return `<g transform="translate(${room.x} ${room.y})">
      <rect x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}" rx="14" fill="${index % 3 ? light : warm}" stroke="${deep}" stroke-width="5"/>
      <text y="${height / 2 - 16}" text-anchor="middle" font-size="${fontSize}" fill="${deep}">${escapeText(room.name)}</text>
    </g>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${FLOOR_PLAN_WIDTH} ${FLOOR_PLAN_HEIGHT}">
    <rect width="1600" height="1200" fill="#F3F4F2"/>
    <path d="M660 1150H50V50H1550V1150H940" fill="#fff" stroke="${deep}" stroke-width="14" stroke-linecap="round" stroke-linejoin="round"/>
    <path d="M680 1150H920" stroke="${main}" stroke-width="8" stroke-dasharray="24 16"/>
    ${drawn.join('')}
  </svg>`;
}

/** How wide the room can be before it meets another one or the outer wall; rooms are 10 wide and 7 high. */
function spaceAround(room: Room, rooms: Room[]): number {
  const toOthers = rooms
    .filter((other) => other !== room)
    .map((other) => Math.max(Math.abs(other.x - room.x), Math.abs(other.y - room.y) / 0.7));
  const toSides = Math.min(room.x, FLOOR_PLAN_WIDTH - room.x) - WALL;
  const toFrontAndBack = Math.min(room.y, FLOOR_PLAN_HEIGHT - room.y) - WALL;
  return Math.max(60, Math.min(2 * toSides, (2 * toFrontAndBack) / 0.7, ...toOthers));
}
