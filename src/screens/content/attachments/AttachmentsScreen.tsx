/*
 * Lists the attachments of a session, speaker or exhibitor and lets users open or share them. A
 * press first settles which URL to use, which for exhibitors can take a request, and then runs the
 * view or share action with the file and its owner. One busy flag covers both actions and all
 * files, while one loading state drives the spinner for the request and the actions.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { useEventContext } from '@/database/eventContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { Logger } from '@/services/logging/logger';
import { usePlexaConfig } from '@/shared/event/usePlexaConfig';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { useLogEntity } from '@/shared/tracking/useLogEntity';
import { AttachmentLoginPrompt, useAttachmentsTitle } from './AttachmentLoginPrompt';
import { AttachmentSpinner } from './AttachmentSpinner';
import { AttachmentsScreenView } from './AttachmentsScreenView';
import type { Attachment, AttachmentOwner } from './attachment';
import { useExhibitorContentLink, useShareAttachment, useViewAttachment } from './attachmentActions';
import { useEntityAttachments } from './useEntityAttachments';

const VISIT_NAMES = {
  exhibitor: 'View Exhibitor Attachment Screen',
  session: 'View Session Attachment Screen',
};

const logger = new Logger('Attachments');

/**
 * Renders nothing. As a component, the logging hook can be left out for speakers, who have no
 * entry in the names above; a hook can't be called conditionally.
 */
function LogVisit({ type, id }: { type: keyof typeof VISIT_NAMES; id: string }) {
  useLogEntity({ [type]: { id } }, VISIT_NAMES[type]);
  return null;
}

/**
 * The defaults build on each other: a link with only sessionId "s1" gives entityId "s1" and
 * entityType "session".
 */
function Attachments() {
  // A link contains only a session's id.
  const { sessionId = '', entityId = sessionId, entityType = 'session' } = useNavigationParams('Attachments');
  const navigation = useNavigation();
  const { documentSharingEnabled } = usePlexaConfig(useEventContext().eventId);
  const { state, info, refresh } = useEntityAttachments(entityType, entityId);
  const [isLoading, setIsLoading] = useState(false);
  const view = useViewAttachment(setIsLoading);
  const share = useShareAttachment(setIsLoading);
  const fetchLink = useExhibitorContentLink();
  // A ref changes at once, whereas state would only change with the next render, so a quick second
  // tap could still start a second action.
  const isBusy = useRef(false);
  const attachmentsTitle = useAttachmentsTitle();

  /**
   * Returns the file with its current URL, which has to be requested for files of exhibitors. If that fails, the stored
   * URL is used.
   */
  async function withCurrentUrl(file: Attachment): Promise<Attachment> {
    if (entityType !== 'exhibitor' || !file.attachmentId) return file;
    setIsLoading(true);
    try {
      // The await has to stay inside the try, or a failed request would skip the catch and the
      // fallback. A link that comes back null or undefined also leaves the stored URL in place.
      return { ...file, fileUri: (await fetchLink(file.attachmentId)) ?? file.fileUri };
    } catch (error) {
      logger.warn('Could not fetch the content link', error);
      return file;
    } finally {
      setIsLoading(false);
    }
  }

  // Turns an action into a press handler. Presses during a running one are dropped, not queued,
  // and the finally block frees the flag even if the action throws; otherwise the list would stop
  // responding.
  const pressTo =
    (act: (file: Attachment, info: AttachmentOwner) => Promise<void>) => async (file: Attachment) => {
      if (isBusy.current) return;
      isBusy.current = true;
      try {
        const current = await withCurrentUrl(file);
        // The user may have left the screen while the link was being requested. The action is then
        // skipped, so that nothing opens over another screen.
        if (navigation.isFocused()) await act(current, info);
      } finally {
        isBusy.current = false;
      }
    };

  return (
    <>
      {entityType !== 'speaker' && <LogVisit type={entityType} id={entityId} />}
      <LoadableScreen state={state} title={attachmentsTitle}>
        {(attachments, bindings) => (
          <AttachmentsScreenView
            {...bindings}
            attachments={attachments}
            onPress={pressTo(view)}
            onSharePress={documentSharingEnabled ? pressTo(share) : undefined}
            onRefresh={refresh}
          />
        )}
      </LoadableScreen>
      {isLoading && <AttachmentSpinner />}
    </>
  );
}

export const AttachmentsScreen = withAccessCheck(Attachments, 'LockedAttachments', AttachmentLoginPrompt);
