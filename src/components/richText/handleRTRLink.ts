import { openLink } from '../links/openLink';
import { type EditorEntity, LINK_DATA_TYPES } from './editorData';

/** Opens the link of a formatted text: a web page, or a new email with the link's subject. */
export async function handleRTRLink({ data = {} }: EditorEntity): Promise<void> {
  const { url = '', type, subjectLine } = data;
  const isMailWithSubject = type === LINK_DATA_TYPES.EMAIL_ADDRESS && subjectLine;
  await openLink(isMailWithSubject ? withSubject(url, subjectLine) : url);
}

const withSubject = (url: string, subject: string) =>
  `${url}${url.includes('?') ? '&' : '?'}subject=${encodeURIComponent(subject)}`;
