import { useEffect, useEffectEvent, useState } from 'react';
import { download } from '../storage/files.web';
import type { PdfViewProps } from './PdfViewProps';

/**
 * Shows a document in the browser's PDF viewer. An `<iframe>` reports no failed loads, so the document is fetched
 * first.
 */
export function PdfView({ uri, onLoadComplete, onError }: PdfViewProps) {
  const [copyUrl, setCopyUrl] = useState<string>();
  const fail = useEffectEvent(onError);

  useEffect(() => {
    let isShown = true;
    let objectUrl = '';
    download(uri).then(
      (content) => {
        if (!isShown) return;
        // The object URL belongs to the app's origin. With the server's own content type, the document could be an HTML
        // page whose scripts have access to the app.
        objectUrl = URL.createObjectURL(new Blob([content], { type: 'application/pdf' }));
        setCopyUrl(objectUrl);
      },
      (error) => isShown && fail(error),
    );
    return () => {
      isShown = false;
      URL.revokeObjectURL(objectUrl);
    };
  }, [uri]);

  if (!copyUrl) return null;
  return (
    <iframe
      title="PDF"
      src={`${copyUrl}#toolbar=0&view=FitH`}
      onLoad={onLoadComplete}
      style={{ border: 0, flex: 1 }}
    />
  );
}
