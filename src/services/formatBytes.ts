const UNITS = ['B', 'KB', 'MB', 'GB', 'TB', 'PB'];
const STEP = 1024;

/** Formats a number of bytes for display, such as "2.25 MB". Returns null if it isn't finite. */
export function formatBytes(bytes: number): string | null {
  if (!Number.isFinite(bytes)) return null;
  let value = bytes;
  let unit = 0;
  while (Math.abs(value) >= STEP && unit < UNITS.length - 1) {
    value /= STEP;
    unit += 1;
  }
  return `${Math.round(value * 100) / 100} ${UNITS[unit]}`;
}
