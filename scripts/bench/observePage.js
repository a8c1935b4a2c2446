// Runs in the page. Notes when things appear.
globalThis.appearances = {};
new MutationObserver(() => {
  for (const element of document.querySelectorAll('[data-testid]')) {
    globalThis.appearances[element.dataset.testid] ??= performance.now();
  }
}).observe(document, { childList: true, subtree: true });
