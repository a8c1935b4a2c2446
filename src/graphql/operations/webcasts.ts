import { remoteGql } from '@/services/gql';

export const SESSION_DETAIL = remoteGql(`
  query SESSION_DETAIL($id: ID!, $locale: String, $exhibitorTranslationsFlag: Boolean) {
    sessionDetail(id: $id, locale: $locale, exhibitorTranslationsFlag: $exhibitorTranslationsFlag) {
      id start end virtual status enrolled
      webcast {
        id format provider playerType solutionType simulatedLive onDemandVideo
        player {
          id videoId videoUrl playerTypeProvider
          stream { id status }
          duration simuliveOffset
        }
      }
    }
  }
`);

export const SEARCH_SESSIONS = remoteGql(`
  query SEARCH_SESSIONS($criteria: SearchSessionCriteria!) {
    searchSessions(criteria: $criteria) {
      data {
        id start end
        webcast {
          id format sessionId solutionType playerType simulatedLive
          player {
            id playerTypeProvider
            stream { id status }
            duration simuliveOffset
          }
        }
      }
    }
  }
`);

export const GENERATE_WEBCAST_SIGNATURE_V2 = remoteGql(`
  mutation GENERATE_WEBCAST_SIGNATURE_V2($sessionId: ID!) {
    generateWebcastSignatureV2(sessionId: $sessionId) {
      signature
    }
  }
`);

export const ON_UPDATE_WEBCAST_LIVE_STATUS = remoteGql(`
  subscription onUpdateWebcastLiveStatus($webcastId: ID, $sessionId: ID, $eventId: ID) {
    onUpdateWebcastLiveStatus(webcastId: $webcastId, sessionId: $sessionId, eventId: $eventId) {
      playerId webcastId sessionId eventId streamStatus
    }
  }
`);

export const ON_UPDATE_WEBCAST_CONFIG = remoteGql(`
  subscription onUpdateWebcastConfig($webcastId: ID, $sessionId: ID, $eventId: ID) {
    onUpdateWebcastConfig(webcastId: $webcastId, sessionId: $sessionId, eventId: $eventId) {
      webcastId sessionId eventId
    }
  }
`);

export const PUBLISH_ENCOUNTER = remoteGql(`
  mutation PUBLISH_ENCOUNTER($session: ID!, $time: AWSDateTime, $relative: Int, $mode: EncounterMode!) {
    publishEncounter(sessionId: $session, time: $time, relativeTime: $relative, encounterMode: $mode)
  }
`);

export const HEARTBEAT = remoteGql(`
  mutation HEARTBEAT($heartbeatInput: HeartbeatInput!) {
    heartbeatV2(heartbeatInput: $heartbeatInput) {
      encounterPublished
    }
  }
`);

export const GET_SESSION_LIVE_VIEWER_COUNT = remoteGql(`
  query GET_SESSION_LIVE_VIEWER_COUNT($sessionId: ID!) {
    getSessionLiveViewerCount(sessionId: $sessionId) {
      liveViewers
    }
  }
`);

export const VIDEO_ON_DEMAND_PLAYBACK_DETAILS = remoteGql(`
  query VIDEO_ON_DEMAND_PLAYBACK_DETAILS(
    $videoId: ID!
    $entityType: VideoAssociationEntityType!
    $entityId: ID!
  ) {
    videoOnDemandPlaybackDetails(videoId: $videoId, entityType: $entityType, entityId: $entityId) {
      url poster ttl
    }
  }
`);
