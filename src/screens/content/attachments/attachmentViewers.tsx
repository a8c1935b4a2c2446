import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { SimpleWebView } from '@/components/webView/SimpleWebView';
import { useLocale } from '@/localization/LocaleContext';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { Logger } from '@/services/logging/logger';
import { PdfDocument } from '../PdfDocument';
import { contentTestIds } from '../testIds';
import type { Attachment } from './attachment';
import { getViewerKind } from './fileTypes';

const logger = new Logger('AttachmentPdfViewer');

/**
 * Shows text files in black. In dark mode, phones show them in white on a dark background, but react-native-webview 13
 * replaces every page's default background with a white one.
 */
const USE_LIGHT_COLORS = "document.documentElement.style.colorScheme = 'light';";

export function AttachmentError() {
  const { translate } = useLocale();
  return (
    <EmptyStateFull
      illustrationKey="documents"
      title={translate('Documents-Error-Type-Header')}
      subtitle={translate('Documents-Error-Type-Instructional')}
      containerStyle={{ justifyContent: 'center', paddingTop: 0 }}
      testID={contentTestIds.ATTACHMENT_ERROR}
    />
  );
}

function AttachmentPdfViewer({ attachment }: { attachment: Attachment }) {
  return <PdfDocument uri={attachment.fileUri ?? ''} logger={logger} failure={<AttachmentError />} />;
}

function AttachmentWebViewer({ attachment }: { attachment: Attachment }) {
  const renderError = () => <AttachmentError />;
  return (
    <SimpleWebView
      uri={attachment.fileUri ?? ''}
      injectedScript={USE_LIGHT_COLORS}
      renderError={renderError}
      onHttpError={renderError}
    />
  );
}

export function getAttachmentViewer({ extension }: Attachment) {
  const kind = getViewerKind(extension, operatingSystem);
  return kind && { pdf: AttachmentPdfViewer, web: AttachmentWebViewer }[kind];
}
