// Runs in the page.

/** Scrolls the list in the middle of the screen. Returns the distance that it has moved. */
globalThis.scrollList = (distance) => {
  let list = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
  while (!/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement;
  const start = list.scrollTop;
  list.scrollBy(0, distance);
  return list.scrollTop - start;
};
