import { discussionsGql } from '@/services/gql';

const discussionBasicFragment = discussionsGql(`
  fragment discussionBasicFragment on ListDiscussion {
    id title description textStatus textCustomTimeFrameEnabled textStartDate textEndDate type
  }
`);

export const discussionListFragment = discussionsGql(
  `
  fragment discussionListFragment on ListDiscussion {
    ...discussionBasicFragment
    hasVisited isRecommended
    textParticipants { id attendeeId firstName lastName title company profilePicture }
    textParticipantCount isFeatured
  }
`,
  [discussionBasicFragment],
);

const discussionDetailsBasicFragment = discussionsGql(`
  fragment discussionDetailsBasicFragment on DiscussionDetail {
    id title description textStatus textCustomTimeFrameEnabled textStartDate textEndDate type
  }
`);

export const discussionDetailsFragment = discussionsGql(
  `
  fragment discussionDetailsFragment on DiscussionDetail {
    ...discussionDetailsBasicFragment
    chatSettings {
      isEnabled
      stream { channelId channelType isAvailable }
      timeRange { startDate endDate }
    }
    isFeatured
  }
`,
  [discussionDetailsBasicFragment],
);

export const DISCUSSION_LIST = discussionsGql(
  `
  query DISCUSSION_LIST($locale: String) {
    discussionList(locale: $locale) {
      discussions {
        ...discussionListFragment
      }
    }
  }
`,
  [discussionListFragment],
);

export const DISCUSSION_DETAIL = discussionsGql(
  `
  query DISCUSSION_DETAIL($id: ID!, $locale: String) {
    discussionDetail(id: $id, locale: $locale) {
      ...discussionDetailsFragment
    }
  }
`,
  [discussionDetailsFragment],
);

export const VISIT_DISCUSSION = discussionsGql(`
  mutation VISIT_DISCUSSION($id: ID!) {
    visitDiscussion(id: $id) {
      id hasVisited
    }
  }
`);

export const PARTICIPATE_TEXT_DISCUSSION = discussionsGql(`
  mutation PARTICIPATE_TEXT_DISCUSSION($id: ID!) {
    participateTextDiscussion(id: $id) {
      id title
    }
  }
`);

export const VERIFY_TEXT_DISCUSSION_ACCESS = discussionsGql(`
  mutation VERIFY_TEXT_DISCUSSION_ACCESS($discussionId: ID!) {
    verifyTextDiscussionAccess(discussionId: $discussionId) { status limit remaining resetAt }
  }
`);

export const GET_FEATURED_DISCUSSION = discussionsGql(`
  query GET_FEATURED_DISCUSSION($locale: String) {
    getFeaturedDiscussion(locale: $locale) {
      id title description textStatus textCustomTimeFrameEnabled textStartDate textEndDate type
      isFeatured textParticipantCount
      textParticipants { id attendeeId firstName lastName title company profilePicture }
    }
  }
`);
