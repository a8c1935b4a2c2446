/*
 * Wraps the PDF viewer in three states: loading, loaded and failed. The viewer is mounted while
 * the spinner still covers it, since its own callbacks end the loading state.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingState } from '@/components/spinners/LoadingState';
import { PdfViewer } from '@/components/webView/PdfViewer';
import type { Logger } from '@/services/logging/logger';
import { isWebUrl, stripUrlSecrets } from '@/services/urls/webUrls';

interface Props {
  uri: string;
  logger: Logger;
  /** Shown if the document can't be loaded. */
  failure: ReactNode;
}

/** Shows a PDF document from the web, and a spinner while it is loading. */
export function PdfDocument({ uri, logger, failure }: Props) {
  // The outcome is stored with its URI, so a result for a.pdf doesn't count once the prop is
  // b.pdf: the state falls back to loading without a reset.
  const [ended, setEnded] = useState<{ uri: string; as: 'loaded' | 'failed' }>();
  const state = ended?.uri === uri ? ended.as : 'loading';
  if (state === 'failed' || !isWebUrl(uri)) return failure;
  return (
    <>
      <PdfViewer
        key={uri}
        pdfUri={uri}
        onLoadComplete={() => setEnded({ uri, as: 'loaded' })}
        onError={({ message }) => {
          logger.warn(`Error loading PDF from ${stripUrlSecrets(uri)}: ${message}`);
          setEnded({ uri, as: 'failed' });
        }}
      />
      {state === 'loading' && (
        <View style={StyleSheet.absoluteFill}>
          <LoadingState />
        </View>
      )}
    </>
  );
}
