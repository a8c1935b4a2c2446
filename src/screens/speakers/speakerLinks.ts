import type { Translate } from '@/localization/translate';
import { formatPerson } from '@/shared/people/formatPerson';
import type { SpeakerInfo } from './speakerOperations';

type Links = Pick<SpeakerInfo, 'facebookProfile' | 'twitterProfile' | 'linkedInProfile' | 'relatedWebsites'>;

/**
 * Returns the links to the speaker's profiles and websites. Websites without a URL are left out; those without a name
 * use their URL as the name.
 */
export const getSpeakerLinks = (speaker: Links, translate: Translate) =>
  formatPerson.socialLinks(
    {
      facebookUrl: speaker.facebookProfile,
      twitterUrl: speaker.twitterProfile,
      linkedInUrl: speaker.linkedInProfile,
      relatedWebsites: speaker.relatedWebsites?.flatMap(({ name, url }) =>
        url ? { name: name || url, url } : [],
      ),
    },
    translate,
  );

export const getAttachmentsMenuItem = (attachments: number, isLoggedIn: boolean, translate: Translate) => ({
  id: 'attachmentsMenuItem',
  title: translate('Schedule-SessionDetail-NavigationAnchor-Attachments'),
  subtitle: String(attachments),
  isDisabled: !isLoggedIn,
  accessibilityLabel: translate(
    isLoggedIn ? 'SpeakerDetail-Attachment-Count' : 'SpeakerDetail-Attachment-Login-Prompt',
    { attachments },
  ),
  testID: 'attachments-menu-card',
});
