/*
 * Shows a single attachment of a session, speaker or exhibitor in a viewer chosen for that file,
 * behind an access check. The navigation parameters only identify the file: its record is looked
 * up in the owner's list, and the title, share button and viewer all depend on that match. Without
 * an owner, or without a match once the list is ready, an error takes the viewer's place.
 */
import { useState } from 'react';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { usePlexaConfig } from '@/shared/event/usePlexaConfig';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { TrackView } from '@/shared/tracking/screenTime';
import { AttachmentLoginPrompt } from './AttachmentLoginPrompt';
import { AttachmentSpinner } from './AttachmentSpinner';
import type { Attachment, AttachmentOwner } from './attachment';
import { useShareAttachment } from './attachmentActions';
import { AttachmentError, getAttachmentViewer } from './attachmentViewers';
import { useEntityAttachments } from './useEntityAttachments';

function AttachmentViewer() {
  const { entityId, entityType, ...params } = useNavigationParams('DocumentViewer');
  // The owner is checked here and the rest lives in its own component, because the hooks there
  // need both values and can't be called after a conditional return.
  if (entityId && entityType) return <OwnersFile {...params} entityId={entityId} entityType={entityType} />;
  // A link to this screen contains no file.
  return (
    <AnimatedScreen>
      {(bindings) => (
        <BelowHeader {...bindings}>
          <AttachmentError />
        </BelowHeader>
      )}
    </AnimatedScreen>
  );
}

function OwnersFile({
  attachmentId,
  fileUri,
  ...info
}: AttachmentOwner & { attachmentId?: string; fileUri?: string }) {
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const { documentSharingEnabled } = usePlexaConfig(eventId);
  const [isLoading, setIsLoading] = useState(false);
  // Sharing reports its progress through this setter, which shows the spinner over the screen.
  const share = useShareAttachment(setIsLoading);
  // Some files are stored only in the document of their session, speaker or exhibitor, and may have no id. So the file
  // is looked up among those of its owner.
  const { state } = useEntityAttachments(info.entityType, info.entityId);
  // An id decides alone if there is one, so the URL in the parameters may differ from the stored
  // one. Without an id, the URLs have to be equal. Until the list is ready it counts as empty, so
  // there is no title or share button yet.
  const stored = (state.is === 'ready' ? state.value : []).find((one) =>
    attachmentId ? one.id === attachmentId : one.fileUri === fileUri,
  );
  // The URL from the parameters wins over the stored one, which fills in if the parameter is
  // missing or empty. Viewer and share button both get this merged copy.
  const file = stored && { ...stored, fileUri: fileUri || stored.fileUri };

  const shareButton = file && documentSharingEnabled && (
    <HeaderButton
      iconName="share"
      accessibilityLabel={translate('Attachments-ShareButton-Accessibility')}
      onPress={() => share(file, info)}
    />
  );

  return (
    <>
      <LoadableScreen state={state} title={file?.fileName} headerRight={shareButton || undefined}>
        {(_, bindings) => (
          <BelowHeader {...bindings}>
            {file ? <Document attachment={file} /> : <AttachmentError />}
          </BelowHeader>
        )}
      </LoadableScreen>
      {isLoading && <AttachmentSpinner />}
    </>
  );
}

function Document({ attachment }: { attachment: Attachment }) {
  // A file that no viewer is found for shows the error, but its view is still tracked under the
  // file's name.
  const Viewer = getAttachmentViewer(attachment) ?? AttachmentError;
  return (
    <TrackView fact={{ id: 'document_viewer_viewed', entity_name: attachment.fileName }}>
      <Viewer attachment={attachment} />
    </TrackView>
  );
}

export const AttachmentViewerScreen = withAccessCheck(
  AttachmentViewer,
  'LockedAttachments',
  AttachmentLoginPrompt,
);
