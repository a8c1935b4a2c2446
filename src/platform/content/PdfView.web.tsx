import { useEffect, useEffectEvent, useState } from 'react';
import { download } from '../storage/files.web';
import type { PdfViewProps } from './PdfViewProps';

/** The browser's own viewer. A frame tells of no failure, so the document is fetched first. */
export function PdfView({ uri, onLoadComplete, onError }: PdfViewProps) {
  const [copyUrl, setCopyUrl] = useState<string>();
  const fail = useEffectEvent(onError);

  useEffect(() => {
    let isShown = true;
    let objectUrl = '';
    download(uri).then(
      (content) => {
        if (!isShown) return;
        // The copy has the app's origin: under the type that its server names, it could be a page with scripts.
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
