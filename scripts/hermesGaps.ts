// Never run. Each line must stay an error: it would work under Node and in the browser, and crash on a phone.
// A package whose types bring in a newer `lib` makes the compiler accept it everywhere, and shows here.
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
