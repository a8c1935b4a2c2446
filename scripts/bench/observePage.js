// Runs in the page. Notes what people would feel: blocks of the main thread, and when things appear.
globalThis.longTasks = [];
new PerformanceObserver((list) => {
  for (const { duration } of list.getEntries()) globalThis.longTasks.push(duration);
}).observe({ type: 'longtask', buffered: true });

globalThis.appearances = {};
new MutationObserver(() => {
  for (const element of document.querySelectorAll('[data-testid]')) {
    globalThis.appearances[element.dataset.testid] ??= performance.now();
  }
}).observe(document, { childList: true, subtree: true });

/** Moves the list in the middle of the screen, and answers how far it went. */
globalThis.scrollList = (distance) => {
  let list = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
  while (!/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement;
  const start = list.scrollTop;
  list.scrollBy(0, distance);
  return list.scrollTop - start;
};
