/*
 * Turns a name into a repeatable sequence of choices for the drawings. A hash of the name gives
 * the starting state, and each call of between or pick moves it on by one step. The results
 * therefore depend on the order and number of calls, and not only on the name.
 */
import { createHash } from 'node:crypto';

/** Random choices that are always the same for the same name. */
export interface SeededRandom {
  between(low: number, high: number): number;
  pick<Item>(items: readonly [Item, ...Item[]]): Item;
}

export function createSeededRandom(name: string): SeededRandom {
  let state = createHash('sha256').update(name).digest().readUInt32LE(0);
  const next = () => {
    // Math.imul keeps the low 32 bits of the product, and the shift makes the sum unsigned. The
    // state stays below 2 ** 32, so next returns at least 0 and less than 1.
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return state / 2 ** 32;
  };
  return {
    // Returns whole numbers when rounding, with both ends possible: between(18, 30) gives 24 for a
    // random value of 0.5.
    between: (low, high) => Math.round(low + next() * (high - low)),
    // The index is below the length. An item that is false is returned as it is, since ?? replaces
    // only null and undefined.
    pick: (items) => items[Math.floor(next() * items.length)] ?? items[0],
  };
}

export interface DrawingPalette {
  light: string;
  warm: string;
  main: string;
  deep: string;
}

const palettes: [DrawingPalette, ...DrawingPalette[]] = [
  { light: '#FDE8C9', warm: '#F6A55A', main: '#2F7F79', deep: '#123F46' },
  { light: '#E4F1EC', warm: '#F2C14E', main: '#3E8E6B', deep: '#17403A' },
  { light: '#FBE3DF', warm: '#F08A7B', main: '#8A4B8F', deep: '#36214F' },
  { light: '#E3ECFB', warm: '#FFB88A', main: '#4A6FC4', deep: '#1D2C5E' },
  { light: '#F9EFD7', warm: '#E8735A', main: '#B23A57', deep: '#4C1737' },
  { light: '#E6F4F8', warm: '#FFD07A', main: '#2C8FB0', deep: '#0F3C57' },
];

export function pickPalette(random: SeededRandom): DrawingPalette {
  return random.pick(palettes);
}
