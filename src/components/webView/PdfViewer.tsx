import { PdfView } from '@/platform/content/PdfView';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import { stripUrlSecrets } from '@/services/urls/webUrls';
import { useExternalWebview } from '../links/useExternalWebview';

interface Props {
  pdfUri: string;
  onError?: (error: Error) => void;
  onLoadComplete?: () => void;
}

const logger = new Logger('PdfViewer');

/** Fills its parent with a PDF document. Links in the document open outside the app. */
export function PdfViewer({ pdfUri, onError, onLoadComplete }: Props) {
  const openOutside = useExternalWebview();

  async function followLink(url: string) {
    try {
      await openOutside(url);
    } catch (error) {
      // The app can't check in advance whether another app handles the link: iOS and Android only say so for URL
      // schemes that this app has declared.
      if (/^(mailto|tel):/.test(url))
        logger.warn(`Device does not have an app installed to support ${stripUrlSecrets(url)}`);
      else logger.error(`Error handling pressing link ${stripUrlSecrets(url)}. ${toError(error).message}`);
    }
  }

  return (
    <PdfView
      uri={pdfUri}
      onLoadComplete={() => onLoadComplete?.()}
      onError={(error) => onError?.(toError(error))}
      onPressLink={followLink}
    />
  );
}
