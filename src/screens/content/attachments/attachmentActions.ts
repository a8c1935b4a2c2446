import { useApolloClient } from '@apollo/client/react';
import { useRef } from 'react';
import { track } from '@/account/analytics';
import { useFocusCheck } from '@/components/navigationHooks';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { pushEventScreenByRoute } from '@/navigation/actions/openEventScreen';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { showAlert } from '@/platform/views/alert';
import { remoteGql } from '@/services/gql';
import type { Attachment, AttachmentOwner } from './attachment';
import { getDocumentOpenedFact, getViewedFact } from './attachmentFacts';
import { openInNewScreen, shareFileAndroid, shareFileIOS } from './fileSharing';
import { getViewerKind } from './fileTypes';

const GET_EXHIBITOR_CONTENT_LINK = remoteGql(`
  query getExhibitorContentLink($id: ID!) {
    fetchExhibitorContentLink(id: $id) { id url }
  }
`);

/** Returns the function that requests the download URL of an exhibitor's file. */
export function useExhibitorContentLink() {
  const client = useApolloClient();
  return async (id: string) => {
    const { data } = await client.query({ query: GET_EXHIBITOR_CONTENT_LINK, variables: { id } });
    return data?.fetchExhibitorContentLink?.url ?? undefined;
  };
}

/**
 * Returns the function that opens a file inside the app. On Android, files that the app can't show open in another app.
 */
export function useViewAttachment() {
  const { eventId } = useEventContext();
  const isInFront = useFocusCheck();
  return async (file: Attachment, info: AttachmentOwner) => {
    track(getViewedFact(file, info), eventId);
    track(getDocumentOpenedFact(file, info, false), eventId);
    const fileUri = file.fileUri ?? '';
    const needsOtherApp = operatingSystem === 'android' && !getViewerKind(file.extension, operatingSystem);
    const { fileName, extension } = file;
    if (needsOtherApp && (await openInNewScreen(fileUri, fileName ?? '', extension ?? '', isInFront))) return;
    pushEventScreenByRoute(eventId, 'DocumentViewer', { ...info, attachmentId: file.id ?? '', fileUri });
  };
}

/**
 * Returns the function that opens the share sheet for a file. If the user completes that, it is reported as a download.
 */
export function useShareAttachment() {
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const isInFront = useFocusCheck();
  const isSharing = useRef(false);
  return async (file: Attachment, info: AttachmentOwner) => {
    if (isSharing.current) return;
    isSharing.current = true;
    const share = operatingSystem === 'ios' ? shareFileIOS : shareFileAndroid;
    const recordDownload = () => track(getDocumentOpenedFact(file, info, true), eventId);
    const wasOffered = await share(
      file.fileUri ?? '',
      file.fileName ?? '',
      file.extension ?? '',
      isInFront,
      recordDownload,
    );
    isSharing.current = false;
    if (!wasOffered) showAlert(translate('Documents-Error-Type-Header'));
  };
}
