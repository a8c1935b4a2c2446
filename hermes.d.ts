// What Hermes has of those parts of the language that tsconfig.json leaves out because it lacks the rest.

interface ReadonlyArray<T> {
  findLast(predicate: (value: T, index: number) => unknown): T | undefined;
}

interface Array<T> {
  findLast(predicate: (value: T, index: number) => unknown): T | undefined;
}
