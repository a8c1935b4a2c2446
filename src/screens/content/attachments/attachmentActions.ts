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
import { type OnDownload, openInNewScreen, shareFileAndroid, shareFileIOS } from './fileSharing';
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

type SetIsLoading = (isLoading: boolean) => void;

/** Returns a function that runs an action with a file, and calls `setIsLoading` when its download starts and ends. */
function useDownload(setIsLoading: SetIsLoading) {
  const isInFront = useFocusCheck();
  return async (act: (onDownload: OnDownload) => Promise<boolean>): Promise<boolean> => {
    setIsLoading(true);
    try {
      return await act(() => {
        setIsLoading(false);
        return isInFront();
      });
    } finally {
      setIsLoading(false);
    }
  };
}

/**
 * Returns the function that opens a file inside the app. On Android, files that the app can't show open in another app.
 */
export function useViewAttachment(setIsLoading: SetIsLoading) {
  const { eventId } = useEventContext();
  const download = useDownload(setIsLoading);
  return async (file: Attachment, info: AttachmentOwner) => {
    track(getViewedFact(file, info), eventId);
    track(getDocumentOpenedFact(file, info, false), eventId);
    const fileUri = file.fileUri ?? '';
    const needsOtherApp = operatingSystem === 'android' && !getViewerKind(file.extension, operatingSystem);
    const openOutside = (onDownload: OnDownload) =>
      openInNewScreen(fileUri, file.fileName ?? '', file.extension ?? '', onDownload);
    if (needsOtherApp && (await download(openOutside))) return;
    pushEventScreenByRoute(eventId, 'DocumentViewer', { ...info, attachmentId: file.id ?? '', fileUri });
  };
}

/**
 * Returns the function that opens the share sheet for a file. If the user completes that, it is reported as a download.
 */
export function useShareAttachment(setIsLoading: SetIsLoading) {
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const download = useDownload(setIsLoading);
  const isSharing = useRef(false);
  return async (file: Attachment, info: AttachmentOwner) => {
    if (isSharing.current) return;
    isSharing.current = true;
    const share = operatingSystem === 'ios' ? shareFileIOS : shareFileAndroid;
    const recordDownload = () => track(getDocumentOpenedFact(file, info, true), eventId);
    const wasOffered = await download((onDownload) =>
      share(file.fileUri ?? '', file.fileName ?? '', file.extension ?? '', onDownload, recordDownload),
    );
    isSharing.current = false;
    if (!wasOffered) showAlert(translate('Documents-Error-Type-Header'));
  };
}
