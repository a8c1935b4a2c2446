import branch from 'react-native-branch';
import { buildSettings } from '../shell/buildSettings';

/** What Branch reports each time the app is opened, by a Branch link or otherwise. */
export interface BranchOpenEvent {
  error?: string | null;
  /** Parameters of the link, which its author has chosen. */
  params?: Record<string, unknown>;
}

/** Calls back each time the app is opened, first for the launch. Returns a function that ends the subscription. */
export function subscribeToBranch(onOpenComplete: (report: BranchOpenEvent) => void): () => void {
  return buildSettings.BRANCH_KEY ? branch.subscribe({ onOpenComplete }) : () => undefined;
}

/** Lets Branch resolve one of its links, as if the link had opened the app. */
export function openBranchLink(url: string): void {
  if (!buildSettings.BRANCH_KEY) throw new Error('This build has no key for the link service');
  branch.openURL(url);
}
