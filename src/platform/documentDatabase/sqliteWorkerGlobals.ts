Object.assign(globalThis, {
  // Expo 57 compiles `import.meta` to this global, which only exists in pages. SQLite reads its URL, but then loads its
  // file from the URL that it is given. Remove when Expo defines the global in workers, too.
  __ExpoImportMetaRegistry: { url: globalThis.location.href },
  // Hides SQLite's warning at every start that one kind of file access is unavailable. The app doesn't use it.
  sqlite3ApiConfig: { warn: () => undefined },
});
