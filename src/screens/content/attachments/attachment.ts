import type { ResultOf } from 'gql.tada';
import type { ATTACHMENT_FRAGMENT } from '@/graphql/operations/attachments';
import type { RouteParams } from '@/navigation/routeParams';

export type Attachment = ResultOf<typeof ATTACHMENT_FRAGMENT>;

/** The session, speaker or exhibitor that a file belongs to. */
export type AttachmentOwner = Omit<RouteParams['DocumentViewer'], 'attachmentId' | 'fileUri'>;
