import type { ValueOf } from './valueOf';

export const ChatServiceStatus = { Busy: 'busy', Completed: 'completed', Error: 'error' } as const;
export type ChatServiceStatus = ValueOf<typeof ChatServiceStatus>;

export const CurrentQuestionType = {
  LivePolling: 'livePolling',
  SessionQa: 'sessionQA',
  Unset: 'unset',
} as const;
export type CurrentQuestionType = ValueOf<typeof CurrentQuestionType>;

export const LiveDisplayPageStyles = { Body: 'BODY', Header: 'HEADER', None: 'NONE' } as const;
export type LiveDisplayPageStyles = ValueOf<typeof LiveDisplayPageStyles>;

export const PublishStatus = {
  Published: 'published',
  Publishing: 'publishing',
  Queued: 'queued',
  SoftDeleted: 'softDeleted',
} as const;
export type PublishStatus = ValueOf<typeof PublishStatus>;

export const QuestionStatusType = {
  Answered: 'answered',
  Approved: 'approved',
  Declined: 'declined',
  Pending: 'pending',
} as const;
export type QuestionStatusType = ValueOf<typeof QuestionStatusType>;

export const QuestionType = { MultipleChoice: 'multipleChoice', SingleChoice: 'singleChoice' } as const;
export type QuestionType = ValueOf<typeof QuestionType>;

export const ResultsDisplayType = { Horizontal: 'horizontal', Pie: 'pie', Vertical: 'vertical' } as const;
export type ResultsDisplayType = ValueOf<typeof ResultsDisplayType>;

export const StatusType = { Closed: 'closed', Open: 'open', Unopened: 'unopened' } as const;
export type StatusType = ValueOf<typeof StatusType>;

export const TimeSettingType = { Automatic: 'automatic', Manual: 'manual' } as const;
export type TimeSettingType = ValueOf<typeof TimeSettingType>;
