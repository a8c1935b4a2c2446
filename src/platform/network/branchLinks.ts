import branch from 'react-native-branch';
import { buildSettings } from '../shell/buildSettings';

/** What the link service says each time the app is opened, by one of its links or otherwise. */
export interface BranchOpenEvent {
  error?: string | null;
  /** Whoever made the link chose them. */
  params?: Record<string, unknown>;
}

/** The first report is of the launch. Answers with what ends the subscription. */
export function subscribeToBranch(onOpenComplete: (report: BranchOpenEvent) => void): () => void {
  return buildSettings.BRANCH_KEY ? branch.subscribe({ onOpenComplete }) : () => undefined;
}

/** Has the service resolve one of its links, as if it had opened the app. */
export function openBranchLink(url: string): void {
  if (!buildSettings.BRANCH_KEY) throw new Error('This build has no key for the link service');
  branch.openURL(url);
}
