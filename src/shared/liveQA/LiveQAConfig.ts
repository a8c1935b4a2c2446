import { SORTING, type SortKey } from './constants';

const DEFAULT_APPROVE_LIMIT = 150;

export interface TimerStatus {
  hasReachStartTime: boolean;
  hasReachEndTime: boolean;
}

/** State that a moderator's Q&A screens share while the app runs. */
export class LiveQAConfig {
  private static instance?: LiveQAConfig;
  private eventId?: string;
  private approveLimit = DEFAULT_APPROVE_LIMIT;
  private approvedCount = 0;
  private sortKey: SortKey = SORTING.MOST_VOTES;
  private timerStatus: TimerStatus = { hasReachStartTime: false, hasReachEndTime: false };
  private isAutoModerated = false;

  constructor() {
    if (LiveQAConfig.instance) throw new Error('Use getInstance() to use this singleton');
    LiveQAConfig.instance = this;
  }

  static getInstance(): LiveQAConfig {
    return LiveQAConfig.instance ?? new LiveQAConfig();
  }

  /** Resets the limit of approved questions if this is another event than before. */
  enterEvent(eventId: string): void {
    if (eventId !== this.eventId) this.setApproveQuestionLimit();
    this.eventId = eventId;
  }

  getApproveQuestionLimit(): number {
    return this.approveLimit;
  }

  setApproveQuestionLimit(limit?: number | null): void {
    this.approveLimit = limit || DEFAULT_APPROVE_LIMIT;
  }

  getApproveQuestionsCount(): number {
    return this.approvedCount;
  }

  setApproveQuestionsCount(count: number): void {
    this.approvedCount = count;
  }

  isApproveQuestionsLimitReached(): boolean {
    return this.approvedCount >= this.approveLimit;
  }

  /** Returns a fraction of the limit: 1 once it is reached. */
  getApproveQuestionsPercentage(): number {
    return this.approvedCount / this.approveLimit;
  }

  getSelectedSortMenuItem(): SortKey {
    return this.sortKey;
  }

  setSelectedSortMenuItem(key: SortKey): void {
    this.sortKey = key;
  }

  getTimerStatus(): TimerStatus {
    return this.timerStatus;
  }

  setTimerStatus(status: TimerStatus): void {
    this.timerStatus = status;
  }

  getAutoModerationStatus(): boolean {
    return this.isAutoModerated;
  }

  setAutoModerationStatus(isAutoModerated: boolean): void {
    this.isAutoModerated = isAutoModerated;
  }
}
