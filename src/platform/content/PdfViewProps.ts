export interface PdfViewProps {
  uri: string;
  onLoadComplete: () => void;
  onError: (error: unknown) => void;
  /** A browser follows the links of a document by itself. */
  onPressLink: (url: string) => void;
}
