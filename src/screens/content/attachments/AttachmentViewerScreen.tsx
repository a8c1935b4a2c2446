import { HeaderButton } from '@/components/headers/HeaderButton';
import { BelowHeader } from '@/components/screen/bodies';
import { LoadedScreen } from '@/components/screen/LoadedScreen';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/localeContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { TrackView } from '@/shared/screenTime';
import { usePlexaConfig } from '@/shared/usePlexaConfig';
import { AttachmentLoginPrompt } from './AttachmentLoginPrompt';
import type { Attachment } from './attachment';
import { useShareAttachment } from './attachmentActions';
import { AttachmentError, getAttachmentViewer } from './attachmentViewers';
import { useEntityAttachments } from './useEntityAttachments';

function AttachmentViewer() {
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const params = useNavigationParams('DocumentViewer');
  const { attachmentId, fileUri, entityId = '', entityType = 'speaker' } = params;
  const { documentSharingEnabled } = usePlexaConfig(eventId);
  const share = useShareAttachment();
  // Only its owner knows of a file that stands inside the owner's document, which may give it no id.
  const { state } = useEntityAttachments(entityType, entityId);
  const stored = (state.is === 'ready' ? state.value : []).find((one) =>
    attachmentId ? one.id === attachmentId : one.fileUri === fileUri,
  );
  const file = stored && { ...stored, fileUri: fileUri || stored.fileUri };

  const shareButton = file && documentSharingEnabled && (
    <HeaderButton
      iconName="share"
      accessibilityLabel={translate('Attachments-ShareButton-Accessibility')}
      onPress={() => share(file, { ...params, entityId, entityType })}
    />
  );

  return (
    <LoadedScreen state={state} title={file?.fileName} headerRight={shareButton || undefined}>
      {(_, bindings) => (
        <BelowHeader {...bindings}>{file ? <Document attachment={file} /> : <AttachmentError />}</BelowHeader>
      )}
    </LoadedScreen>
  );
}

function Document({ attachment }: { attachment: Attachment }) {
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
