/** The downloaded copy of a file. */
export interface StoredFile {
  uri: string;
  readAsBase64: () => Promise<string>;
  /** Fails when no other app can show the file. */
  openInOtherApp: (mimeType: string) => Promise<void>;
  delete: () => void;
}

export interface SharedContent {
  /** That of a stored file, or a data address. */
  url: string;
  type: string;
  /** For a data address, without the extension. */
  filename?: string;
}
