import { remoteGql } from '@/services/gql';

export const GENERATE_CHAT_TOKEN = remoteGql(`
  mutation generateChatToken {
    chatToken: generateChatToken { type apiKey userId token expiration }
  }
`);

export const CREATE_CHANNEL = remoteGql(`
  mutation createChannel($attendeeId: String!) {
    createMessagingChannel(attendeeId: $attendeeId) { channelId status resetAt }
  }
`);

export const CHECK_ATTENDEE_HAS_CHANNELS = remoteGql(`
  query checkAttendeeHasChannels {
    checkAttendeeHasChannels { hasChannels status limit remaining resetAt }
  }
`);

export const UPDATE_GROUP_MESSAGING_CHANNEL_NAME = remoteGql(`
  mutation updateGroupMessagingChannelName($groupId: String!, $data: String!) {
    updateGroupMessagingChannelName(groupId: $groupId, data: $data) { channelId status }
  }
`);

export const ON_ATTENDEE_HAS_CHANNELS = remoteGql(`
  subscription onAttendeeHasChannels($eventId: ID!, $attendeeId: ID!) {
    onAttendeeHasChannels(eventId: $eventId, attendeeId: $attendeeId) { status eventId attendeeId }
  }
`);

export const CREATE_UPLOAD_IMAGE_LINK = remoteGql(`
  mutation CREATE_UPLOAD_IMAGE_LINK($filename: String!, $entityType: String!, $entityId: String!) {
    createUploadImageLink(filename: $filename, entityType: $entityType, entityId: $entityId) {
      location relativePath uniqueFilename
    }
  }
`);

export const GET_CDN_IMAGE_URL = remoteGql(`
  query GET_CDN_IMAGE_URL($input: ImageInput!) {
    getCdnImageUrl(input: $input) { url width height }
  }
`);
