export interface PdfViewProps {
  uri: string;
  onLoadComplete: () => void;
  onError: (error: unknown) => void;
  /** Called when the user taps a link in the document. Browsers open the link themselves instead. */
  onPressLink: (url: string) => void;
}
