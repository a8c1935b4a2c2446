/** A line of the report. */
export interface Measurement {
  what: string;
  measured: string;
  target?: string;
  isMet?: boolean;
}

/**
 * Measures the alternatives in turn, so that other load on the machine affects all of them alike. Resolves to the
 * median of each.
 */
export async function measureAlternately<Way extends string>(
  ways: Record<Way, () => Promise<number>>,
  rounds: number,
): Promise<Record<Way, number>> {
  const names = Object.keys(ways) as Way[];
  const times = Object.fromEntries(names.map((name) => [name, [] as number[]])) as Record<Way, number[]>;
  // The first round is a warm-up, and doesn't count.
  for (let round = 0; round <= rounds; round += 1) {
    for (const name of names) {
      const time = await ways[name]();
      if (round > 0) times[name].push(time);
    }
  }
  return Object.fromEntries(names.map((name) => [name, median(times[name])])) as Record<Way, number>;
}

export async function timeOnce(work: () => Promise<unknown>): Promise<number> {
  const start = performance.now();
  await work();
  return performance.now() - start;
}

export function median(values: number[]): number {
  return [...values].sort((one, other) => one - other)[Math.floor(values.length / 2)] ?? Number.NaN;
}

export const formatMilliseconds = (time: number): string => `${time.toFixed(time < 10 ? 2 : 0)} ms`;

export const compareWithLimit = (what: string, time: number, limit: number): Measurement => ({
  what,
  measured: formatMilliseconds(time),
  target: `below ${limit} ms`,
  isMet: time < limit,
});

/** `maxRatio` is the highest accepted ratio of `time` to `otherTime`, if there is a limit. */
export function compareDurations(
  what: string,
  time: number,
  other: string,
  otherTime: number,
  maxRatio?: number,
): Measurement {
  const ratio = time / otherTime;
  const times = (factor: number) =>
    factor < 0.5 ? `1/${(1 / factor).toFixed(0)}` : `${factor.toFixed(1)} times`;
  return {
    what: `${what}, against ${other}`,
    measured: `${formatMilliseconds(time)}, ${times(ratio)} the other's ${formatMilliseconds(otherTime)}`,
    ...(maxRatio !== undefined && { target: `at most ${times(maxRatio)}`, isMet: ratio <= maxRatio }),
  };
}
