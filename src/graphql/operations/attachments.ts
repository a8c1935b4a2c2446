import { localGql } from '@/services/gql';

export const ATTACHMENT_FRAGMENT = localGql(`
  fragment AttachmentFields on Attachment {
    id __typename eventId attachmentId alternateText assetType createdDate extension fileName fileSize
    fileUri lastModifiedDate thumbnailImageUri
  }
`);

export const ATTACHMENT_QUERY = localGql(
  `
  query getAttachment($eventId: ID!, $id: ID!) {
    event(eventId: $eventId) @client {
      attachment(id: $id) @client {
        ...AttachmentFields
      }
    }
  }
`,
  [ATTACHMENT_FRAGMENT],
);
