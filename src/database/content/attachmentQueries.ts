import { createEntityLoader } from './entityLoader';

export type AttachmentDocument = {
  id?: string | null;
  eventId?: string | null;
  attachmentId?: string | null;
  assetType?: string | null;
  alternateText?: string | null;
  extension?: string | null;
  fileName?: string | null;
  fileSize?: number | null;
  fileUri?: string | null;
  thumbnailImageUri?: string | null;
  createdDate?: string | null;
  lastModifiedDate?: string | null;
};

declare module '@/services/gql' {
  interface LocalScalars {
    Document: AttachmentDocument;
  }
}

/** Returns the files that are attached to a session, speaker or exhibitor. */
export const getAttachmentsByEntityId = createEntityLoader<AttachmentDocument>('Attachment', 'fileName');
