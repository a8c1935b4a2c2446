// Declares what Hermes supports of newer language versions. tsconfig.json can't include these versions as a whole,
// since Hermes lacks the rest.

interface ReadonlyArray<T> {
  findLast(predicate: (value: T, index: number) => unknown): T | undefined;
}

interface Array<T> {
  findLast(predicate: (value: T, index: number) => unknown): T | undefined;
}
