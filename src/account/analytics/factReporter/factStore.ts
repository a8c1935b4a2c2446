/** A fact in the format in which it is sent. Code in this folder only reads its type. */
export interface ReportedFact {
  type?: string;
  [name: string]: unknown;
}

/** Queue of facts that have not been sent yet. */
export class FactStore {
  private readonly pendingFacts: ReportedFact[] = [];

  add(facts: ReportedFact | ReportedFact[]): void {
    this.pendingFacts.push(...(Array.isArray(facts) ? facts : [facts]));
  }

  clear(): void {
    this.pendingFacts.length = 0;
  }

  /** Returns the stored array itself, not a copy. */
  get(): ReportedFact[] {
    return this.pendingFacts;
  }
}
