import { localGql, type ResultOf, remoteGql } from '@/services/gql';
import { ATTENDEE_FRAGMENT } from './attendeeProfiles';
import { EVENT_FEATURES_FRAGMENT } from './eventSettings';
import { USER_FRAGMENT } from './users';

export const QUESTION_ATTRIBUTES = remoteGql(`
  fragment QuestionAttributes on Question {
    id attendeeId eventId sessionId attendeeName firstName lastName isAnonymous text answer status voteCount
    createDateTime statusChangeDateTime displayDateTime isCurrentQuestion isVoted __typename
  }
`);

const POLL_QUESTION_ATTRIBUTES = remoteGql(`
  fragment PollQuestionAttributes_QA on PollQuestion {
    questionId text type
    status { status __typename }
    displayType
    choices { choiceId choice __typename }
    results { choiceId count percent __typename }
    __typename
  }
`);

const LIVE_DISPLAY_ATTRIBUTES = remoteGql(
  `
  fragment LiveDisplayAttributes_QA on CurrentQuestion {
    currentQuestionType
    livePollQuestion { ...PollQuestionAttributes_QA }
    sessionQaQuestion { ...QuestionAttributes }
    __typename
  }
`,
  [POLL_QUESTION_ATTRIBUTES, QUESTION_ATTRIBUTES],
);

export const GET_ALL_QUESTIONS = remoteGql(
  `
  query getQuestions(
    $eventId: ID!, $sessionId: ID!, $status: [QuestionStatusType], $limit: Int, $pageToken: String
  ) {
    qaQuestions: getQuestions(
      eventId: $eventId, sessionId: $sessionId, status: $status, limit: $limit, pageToken: $pageToken
    ) {
      questions: items { ...QuestionAttributes }
    }
    currentQuestion: getLiveDisplayQuestion(eventId: $eventId, sessionId: $sessionId) {
      ...LiveDisplayAttributes_QA
    }
  }
`,
  [QUESTION_ATTRIBUTES, LIVE_DISPLAY_ATTRIBUTES],
);

/** This query is never sent. It only reads and writes the question of the live display in the cache. */
export const GET_CURRENT_QUESTION = remoteGql(
  `
  query getLiveDisplayQuestion($eventId: ID!, $sessionId: ID!) {
    currentQuestion: getLiveDisplayQuestion(eventId: $eventId, sessionId: $sessionId) {
      ...LiveDisplayAttributes_QA
    }
  }
`,
  [LIVE_DISPLAY_ATTRIBUTES],
);

export const GET_EVENT_SETTINGS = remoteGql(`
  query getEventSettings($eventId: ID!) {
    getEventSettings(eventId: $eventId) { qaEnabled liveDisplayShortUrl moderatorApprovalLimit }
  }
`);

export const GET_SESSION_SETTINGS_FOR_ATTENDEE = remoteGql(`
  query getSessionSettingsForAttendee($sessionId: ID!) {
    getSessionSettingsForAttendee(sessionId: $sessionId) {
      eventId sessionId qaEnabled qaCustomTimeFrameEnabled qaStartDateTime qaEndDateTime autoModerationEnabled
    }
  }
`);

export const GET_SESSION_CODES = remoteGql(`
  query getSessionCodes($eventId: ID!, $sessionId: ID!) {
    getSessionCodes(eventId: $eventId, sessionId: $sessionId) { eventId sessionId accessCode locationCode }
  }
`);

export const GET_LIVEQA_DATA = localGql(
  `
  query getLiveQAData($eventId: ID!, $sessionId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      id
      eventFeatures @client { ...EventFeaturesFields }
      session(id: $sessionId, locale: $locale) @client { id name startTime endTime }
      user @client {
        ...UserFields
        profile(locale: $locale) @client { ...AttendeeFields }
      }
    }
  }
`,
  [EVENT_FEATURES_FRAGMENT, USER_FRAGMENT, ATTENDEE_FRAGMENT],
);

export const CREATE_QUESTION = remoteGql(
  `
  mutation createQuestion($eventId: ID!, $sessionId: ID!, $input: NewQuestionInput!) {
    createQuestion(eventId: $eventId, sessionId: $sessionId, input: $input) { ...QuestionAttributes }
  }
`,
  [QUESTION_ATTRIBUTES],
);

export const UP_VOTE = remoteGql(
  `
  mutation upVoteQuestion($eventId: ID!, $sessionId: ID!, $questionId: ID!) {
    upVoteQuestion(eventId: $eventId, sessionId: $sessionId, questionId: $questionId) { ...QuestionAttributes }
  }
`,
  [QUESTION_ATTRIBUTES],
);

export const UPDATE_QUESTION_STATUS = remoteGql(
  `
  mutation updateQuestionStatus($eventId: ID!, $sessionId: ID!, $input: QuestionStatusInput!) {
    updateQuestionStatus(eventId: $eventId, sessionId: $sessionId, input: $input) { ...QuestionAttributes }
  }
`,
  [QUESTION_ATTRIBUTES],
);

export const SET_CURRENT_QUESTION = remoteGql(
  `
  mutation setLiveDisplayQuestion(
    $eventId: ID!, $sessionId: ID!, $questionId: ID!, $currentQuestionType: CurrentQuestionType!
  ) {
    setLiveDisplayQuestion(
      eventId: $eventId, sessionId: $sessionId, questionId: $questionId, currentQuestionType: $currentQuestionType
    ) {
      eventId sessionId ...LiveDisplayAttributes_QA
    }
  }
`,
  [LIVE_DISPLAY_ATTRIBUTES],
);

export const SET_QUESTION_ANSWER = remoteGql(
  `
  mutation setQuestionTextAnswer($input: QuestionAnswerInput!) {
    setQuestionTextAnswer(input: $input) { ...QuestionAttributes }
  }
`,
  [QUESTION_ATTRIBUTES],
);

export const ON_UPDATE_QUESTION = remoteGql(
  `
  subscription onUpdateQuestion($eventId: ID!, $sessionId: ID!) {
    onUpdateQuestion(eventId: $eventId, sessionId: $sessionId) { ...QuestionAttributes }
  }
`,
  [QUESTION_ATTRIBUTES],
);

export const ON_UPDATE_QUESTION_WITH_FILTER = remoteGql(
  `
  subscription onUpdateQuestion($eventId: ID!, $sessionId: ID!, $status: QuestionStatusType) {
    onUpdateQuestion(eventId: $eventId, sessionId: $sessionId, status: $status) { ...QuestionAttributes }
  }
`,
  [QUESTION_ATTRIBUTES],
);

export const ON_UPDATE_CURRENT_QUESTION = remoteGql(
  `
  subscription onUpdateLiveDisplayQuestion($eventId: ID!, $sessionId: ID!) {
    onUpdateLiveDisplayQuestion(eventId: $eventId, sessionId: $sessionId) {
      eventId sessionId ...LiveDisplayAttributes_QA
    }
  }
`,
  [LIVE_DISPLAY_ATTRIBUTES],
);

export const ON_UPDATE_SESSION_SETTINGS = remoteGql(`
  subscription onUpdateSessionSettings($eventId: ID!, $sessionId: ID!) {
    onUpdateSessionSettings(eventId: $eventId, sessionId: $sessionId) {
      eventId sessionId qaEnabled qaCustomTimeFrameEnabled qaStartDateTime qaEndDateTime
    }
  }
`);

export type Question = ResultOf<typeof QUESTION_ATTRIBUTES>;
export type AllQuestions = ResultOf<typeof GET_ALL_QUESTIONS>;
export type QuestionMessage = ResultOf<typeof ON_UPDATE_QUESTION>;
export type LiveDisplay = ResultOf<typeof LIVE_DISPLAY_ATTRIBUTES>;
export type SessionSettings = NonNullable<
  ResultOf<typeof GET_SESSION_SETTINGS_FOR_ATTENDEE>['getSessionSettingsForAttendee']
>;
export type LiveQAData = NonNullable<ResultOf<typeof GET_LIVEQA_DATA>['event']>;
