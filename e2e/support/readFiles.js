// Runs in the page. Returns each file as Base64 text, including the header of SQLite's OPFS pool.
function toBase64(file) {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result.slice(reader.result.indexOf(',') + 1));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}

async function readFile(entry) {
  try {
    return await toBase64(await entry.getFile());
  } catch {
    // The app has written to the file in the meantime.
    return readFile(entry);
  }
}

async function readFolder(folder) {
  const files = [];
  for await (const entry of folder.values()) {
    if (entry.kind === 'directory') files.push(...(await readFolder(entry)));
    else files.push(await readFile(entry));
  }
  return files;
}

globalThis.readFiles = async () => readFolder(await navigator.storage.getDirectory());
