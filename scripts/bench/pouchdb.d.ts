// Replaces PouchDB's published types, which would redefine Node's `Buffer` for the whole project.
declare module 'pouchdb' {
  export default class PouchDB {
    constructor(path: string);
    bulkDocs(documents: object[], options: { new_edits: boolean }): Promise<unknown>;
    allDocs(options: {
      startkey: string;
      endkey: string;
      include_docs: true;
      limit: number;
    }): Promise<{ rows: { doc: unknown }[] }>;
    close(): Promise<void>;
  }
}
