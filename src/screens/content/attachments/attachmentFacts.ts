import type { Fact } from '@/account/analytics';
import { stripUrlSecrets } from '@/services/urls/webUrls';
import type { Attachment, AttachmentOwner } from './attachment';

export const getViewedFact = (file: Attachment, { entityId, entityType }: AttachmentOwner): Fact => ({
  id: 'attachment_viewed',
  attachment_id: file.attachmentId,
  attachment_url: file.fileUri && stripUrlSecrets(file.fileUri),
  attachment_name: file.fileName,
  attachment_extension: file.extension,
  entity_id: entityId,
  entity_type: entityType,
});

export function getDocumentOpenedFact(file: Attachment, info: AttachmentOwner, downloaded: boolean): Fact {
  const document = { documentId: file.id, documentFormat: file.extension, downloaded };
  switch (info.entityType) {
    case 'exhibitor':
      return {
        ...document,
        id: 'Exhibitor Document Opened',
        exhibitorId: info.entityId,
        exhibitorName: info.exhibitorName ?? '',
        featuredExhibitor: info.featuredExhibitor ?? false,
        sponsoredExhibitor: info.sponsoredExhibitor ?? false,
        documentTitle: file.fileName,
      };
    case 'session':
      return {
        ...document,
        id: 'Session Document Opened',
        sessionId: info.entityId,
        sessionName: info.sessionName ?? '',
        documentName: file.fileName,
      };
    case 'speaker':
      return {
        ...document,
        id: 'Speaker Document Opened',
        speakerId: info.entityId,
        documentTitle: file.fileName,
      };
  }
}
