/** The downloaded copy of a file. */
export interface StoredFile {
  uri: string;
  /** Answers the address of a copy for other apps, which may read it after this one is gone. */
  copyForOthers: (mimeType: string) => Promise<string>;
  /** Fails when no other app can show the file. */
  openInOtherApp: (mimeType: string) => Promise<void>;
  delete: () => void;
}

export interface SharedContent {
  /** That of a stored file, or of a copy. */
  url: string;
  type: string;
  /** For the browser, without the extension. */
  filename?: string;
}
