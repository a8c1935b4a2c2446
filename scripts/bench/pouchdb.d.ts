// The published types redefine Node's Buffer for the whole project.
declare module 'pouchdb' {
  export default class PouchDB {
    static plugin(plugin: object): void;
    constructor(path: string);
    bulkDocs(documents: object[]): Promise<unknown>;
    createIndex(options: { index: { fields: string[] } }): Promise<unknown>;
    find(request: { selector: object; sort: string[]; limit: number }): Promise<{ docs: unknown[] }>;
    close(): Promise<void>;
  }
}

declare module 'pouchdb-find' {
  const plugin: object;
  export default plugin;
}
