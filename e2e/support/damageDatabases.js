// Runs in the page. Each file of SQLite's OPFS pool begins with a header of 4096 bytes, which contains the name of
// the database.
async function damage(folder, name) {
  for await (const entry of folder.values()) {
    if (entry.kind === 'directory') {
      await damage(entry, name);
    } else {
      const record = await (await entry.getFile()).slice(0, 512).text();
      if (!record.includes(name)) continue;
      const file = await entry.createWritable({ keepExistingData: true });
      await file.write({ type: 'write', position: 4096, data: new Uint8Array(4096).fill(7) });
      await file.close();
    }
  }
}

globalThis.damageDatabases = async (name) => damage(await navigator.storage.getDirectory(), name);
