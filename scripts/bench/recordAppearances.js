// Runs in the page. Records when each element with a test id first appears.
globalThis.appearances = {};
new MutationObserver(() => {
  for (const element of document.querySelectorAll('[data-testid]')) {
    globalThis.appearances[element.dataset.testid] ??= performance.now();
  }
}).observe(document, { childList: true, subtree: true });
