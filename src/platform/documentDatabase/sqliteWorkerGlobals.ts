Object.assign(globalThis, {
  // Expo writes `import.meta` as this global, but installs it in pages only. SQLite reads the address in it and
  // then uses the one that it is given. Remove when Expo's workers have the global.
  __ExpoImportMetaRegistry: { url: globalThis.location.href },
  // SQLite warns at every start that it can't have a kind of file access that nobody asks for.
  sqlite3ApiConfig: { warn: () => undefined },
});
