/** The downloaded copy of a file. */
export interface StoredFile {
  uri: string;
  /** Creates a copy for other apps, and returns its URI. They can still read the copy after this file was deleted. */
  copyForOthers: (mimeType: string) => Promise<string>;
  /** Rejects if no other app can open the file. */
  openInOtherApp: (mimeType: string) => Promise<void>;
  delete: () => void;
}

export interface SharedContent {
  /** URI of a `StoredFile`, or of its copy. */
  url: string;
  type: string;
  /** File name for browsers, without the extension. */
  filename?: string;
}
