// Runs in the page. The first 4096 bytes of a file are the browser's own record of it, with its name.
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
