// Runs in the page. The first 4096 bytes of a file are the browser's own record of it.
async function damage(folder) {
  for await (const entry of folder.values()) {
    if (entry.kind === 'directory') {
      await damage(entry);
    } else {
      const file = await entry.createWritable({ keepExistingData: true });
      await file.write({ type: 'write', position: 4096, data: new Uint8Array(4096).fill(7) });
      await file.close();
    }
  }
}

globalThis.databasesAreDamaged = navigator.storage.getDirectory().then(damage);
