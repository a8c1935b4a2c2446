import { type CreateResolvers, requireLogin } from './endpoint';

/** Returns the links with which attendees download files of exhibitors. */
export const createFileResolvers: CreateResolvers = ({ documents }) => ({
  fields: {
    fetchExhibitorContentLink({ id }: { id: string }, caller) {
      const { event } = requireLogin(caller);
      const file = documents.find(event.environment, 'Attachment', id);
      return file?.eventId === event.id ? { id, url: `${file.fileUri}?via=content-link` } : null;
    },
  },
});
