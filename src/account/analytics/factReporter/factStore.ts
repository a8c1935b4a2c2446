/** Anything that can be sent. Only its type is ever read here. */
export interface ReportedFact {
  type?: string;
  [name: string]: unknown;
}

/** Facts on their way out, in the order in which they came. */
export class FactStore {
  private readonly pendingFacts: ReportedFact[] = [];

  add(facts: ReportedFact | ReportedFact[]): void {
    this.pendingFacts.push(...(Array.isArray(facts) ? facts : [facts]));
  }

  clear(): void {
    this.pendingFacts.length = 0;
  }

  /** The list itself, not a copy. */
  get(): ReportedFact[] {
    return this.pendingFacts;
  }
}
