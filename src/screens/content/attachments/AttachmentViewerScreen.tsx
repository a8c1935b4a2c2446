import { HeaderButton } from '@/components/headers/HeaderButton';
import { BelowHeader } from '@/components/screen/bodies';
import { LoadedScreen } from '@/components/screen/LoadedScreen';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { ATTACHMENT_QUERY } from '@/graphql/operations/attachments';
import { useLocale } from '@/localization/localeContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { toLoadable } from '@/services/loadable';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { TrackView } from '@/shared/screenTime';
import { usePlexaConfig } from '@/shared/usePlexaConfig';
import { AttachmentLoginPrompt } from './AttachmentLoginPrompt';
import type { Attachment } from './attachment';
import { useShareAttachment } from './attachmentActions';
import { AttachmentError, getAttachmentViewer } from './attachmentViewers';

function AttachmentViewer() {
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const params = useNavigationParams('DocumentViewer');
  const { attachmentId = '', fileUri, entityId = '', entityType = 'speaker' } = params;
  const { documentSharingEnabled } = usePlexaConfig(eventId);
  const share = useShareAttachment();
  const query = useQuery(ATTACHMENT_QUERY, { variables: { eventId, id: attachmentId } });
  const state = toLoadable(
    query,
    ({ event }) => event?.attachment && { ...event.attachment, fileUri: fileUri || event.attachment.fileUri },
  );
  const file = state.is === 'ready' ? state.value : undefined;

  const shareButton = file && documentSharingEnabled && (
    <HeaderButton
      iconName="share"
      accessibilityLabel={translate('Attachments-ShareButton-Accessibility')}
      onPress={() => share(file, { ...params, entityId, entityType })}
    />
  );

  return (
    <LoadedScreen state={state} title={file?.fileName} headerRight={shareButton || undefined}>
      {(attachment, bindings) => (
        <BelowHeader {...bindings}>
          {attachment ? <Document attachment={attachment} /> : <AttachmentError />}
        </BelowHeader>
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
