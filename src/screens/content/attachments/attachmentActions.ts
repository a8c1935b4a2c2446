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

/** Answers how to ask where the file of an exhibitor is downloaded. */
export function useExhibitorContentLink() {
  const client = useApolloClient();
  return async (id: string) => {
    const { data } = await client.query({ query: GET_EXHIBITOR_CONTENT_LINK, variables: { id } });
    return data?.fetchExhibitorContentLink?.url ?? undefined;
  };
}

/** Opens a file inside the app; on Android in another one, if only that can show it. */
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

/** Hands a file to the share sheet, which counts as a download when people go through with it. */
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
