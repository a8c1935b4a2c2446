import { escapeHtml } from '../markup';
import { createSeededRandom, pickPalette } from './seededRandom';

const FLOOR_PLAN_WIDTH = 1600;
const FLOOR_PLAN_HEIGHT = 1200;

/** A room or booth. `x` and `y` are the position of its centre, in pixels from the top left corner of the plan. */
export interface FloorPlanRoom {
  name: string;
  /** The type of the room's marker, which determines the furniture. */
  type?: string;
  x: number;
  y: number;
}

const MAX_ROOM_WIDTH = 440;
/** The distance from the edge of the picture to the inside of the outer wall, in pixels. */
const WALL = 60;
const SEAT = 22;

type Palette = ReturnType<typeof pickPalette>;

export function drawFloorPlan(name: string, rooms: FloorPlanRoom[]): string {
  const palette = pickPalette(createSeededRandom(name));
  const drawn = rooms.map((room) =>
    drawRoom(room, Math.min(MAX_ROOM_WIDTH, spaceAround(room, rooms) * 0.84), palette),
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${FLOOR_PLAN_WIDTH} ${FLOOR_PLAN_HEIGHT}">
    ${drawBuilding(palette)}${drawn.join('')}
  </svg>`;
}

/** Draws the outer wall with its windows, and the entrance with stairs on both sides. */
function drawBuilding({ main, deep }: Palette): string {
  const stairs = (x: number) =>
    `<rect x="${x}" y="1078" width="150" height="62" fill="#fff" stroke="${deep}" stroke-width="3"/>
    <path d="M${x} 1109h150" stroke="${deep}" stroke-width="62" stroke-dasharray="2 13"/>`;
  const plant = (x: number) =>
    `<circle cx="${x}" cy="1110" r="22" fill="#A9CFA0"/><circle cx="${x}" cy="1110" r="11" fill="#6FA368"/>`;
  return `<defs><pattern id="tiles" width="50" height="50" patternUnits="userSpaceOnUse">
      <rect width="50" height="50" fill="#FBFAF7"/><path d="M0 50V0H50" fill="none" stroke="#ECE9E1" stroke-width="2"/>
    </pattern></defs>
    <rect width="1600" height="1200" fill="#E6EFE2"/>
    <rect x="680" y="1150" width="240" height="50" fill="#DDD9CF"/>
    <path d="M680 1150H50V50H1550V1150H920" fill="url(#tiles)" stroke="${deep}" stroke-width="14"/>
    <path d="M130 50H1470M50 130V1070M1550 130V1070" stroke="#CFE8F5" stroke-width="7" stroke-dasharray="100 55"/>
    <path d="M685 1150v-80a80 80 0 0 1 80 80M915 1150v-80a80 80 0 0 0-80 80" fill="none" stroke="${deep}" stroke-width="3"/>
    <path d="M800 1135l-20 30h40z" fill="${main}"/>
    ${stairs(70)}${stairs(1380)}${[270, 620, 980, 1330].map(plant).join('')}`;
}

function drawRoom(
  { name, type, x, y }: FloorPlanRoom,
  width: number,
  { light, warm, main, deep }: Palette,
): string {
  const height = width * 0.7;
  const [left, top, bottom] = [-width / 2, -height / 2, height / 2];
  const isBooth = type === 'EXHIBITOR';
  const fontSize = Math.min(34, (width * 1.7) / Math.max(name.length, 6));
  const door = width * 0.12;
  // Booths are open to the aisle. Rooms have a door near one corner.
  const walls = isBooth
    ? `M${left} ${bottom}V${top}h${width}V${bottom}`
    : `M${left + door / 2} ${bottom}H${left}V${top}h${width}V${bottom}H${left + door * 1.5}`;
  const swing = `<path d="M${left + door / 2} ${bottom}v${door}a${door} ${door} 0 0 0 ${door} ${-door}" fill="none" stroke="${deep}" stroke-width="2"/>`;
  const stage = `<rect x="${left / 2}" y="${top + 12}" width="${width / 2}" height="${height * 0.1}" rx="5" fill="${main}"/>`;
  return `<g transform="translate(${x} ${y})">
    <rect x="${left}" y="${top}" width="${width}" height="${height}" fill="${type === 'SESSION' ? light : warm}" opacity="0.55"/>
    <path d="${walls}" fill="none" stroke="${deep}" stroke-width="${isBooth ? 4 : 8}"/>
    ${isBooth ? '' : swing}${stage}${type === 'SESSION' ? drawSeats(width, height, deep) : ''}
    <text y="${bottom - fontSize * 0.55}" text-anchor="middle" font-size="${fontSize}" fill="${deep}">${escapeHtml(name)}</text>
  </g>`;
}

/** Draws rows of seats on both sides of an aisle. */
function drawSeats(width: number, height: number, color: string): string {
  const length = Math.floor((width / 2 - 60) / SEAT) * SEAT;
  const rows = Array.from({ length: Math.floor((height * 0.5) / SEAT) }, (_, row) => {
    const y = -height * 0.27 + row * SEAT;
    return `M36 ${y}h${length}M-36 ${y}h${-length}`;
  });
  return `<path d="${rows.join('')}" stroke="${color}" opacity="0.3" stroke-width="13" stroke-dasharray="15 ${SEAT - 15}"/>`;
}

/**
 * Returns how wide the room can be, in pixels, before it touches another room or the outer wall. Rooms have a ratio
 * of 10:7.
 */
function spaceAround(room: FloorPlanRoom, rooms: FloorPlanRoom[]): number {
  const toOthers = rooms
    .filter((other) => other !== room)
    .map((other) => Math.max(Math.abs(other.x - room.x), Math.abs(other.y - room.y) / 0.7));
  const toSides = Math.min(room.x, FLOOR_PLAN_WIDTH - room.x) - WALL;
  const toFrontAndBack = Math.min(room.y, FLOOR_PLAN_HEIGHT - room.y) - WALL;
  return Math.max(60, Math.min(2 * toSides, (2 * toFrontAndBack) / 0.7, ...toOthers));
}
