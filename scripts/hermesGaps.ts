// This code never runs. Each line has to remain a type error, since Hermes lacks these features: they would work in
// Node and in browsers, but crash on phones.
// If a package's types include a newer `lib`, the compiler accepts the features everywhere, and reports an error
// here.
export const hermesGaps = () => [
  // @ts-expect-error
  [].toSorted,
  // @ts-expect-error
  Array.fromAsync,
  // @ts-expect-error
  Object.groupBy,
  // @ts-expect-error
  Promise.withResolvers,
  // @ts-expect-error
  FinalizationRegistry,
  // @ts-expect-error
  Intl.ListFormat,
  // @ts-expect-error
  Intl.Segmenter,
];
