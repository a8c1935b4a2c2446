import type { Translate } from '@/localization/translate';
import type { BodyAction, ClickableText, HeaderAction } from './QuestionCard';

const HEADER_ACTIONS = [
  ['onDecline', 'decline_medium', 'SessionQAScreen-Action-Decline'],
  ['onRemove', 'decline_medium', 'SessionQAScreen-Action-Decline'],
  ['onApprove', 'approve_medium', 'SessionQAScreen-Action-Approve'],
  ['onDisplay', 'show_display_medium', 'SessionQAScreen-Action-Display'],
  ['onUnDisplay', 'hide_display_medium', 'SessionQAScreen-Action-UnDisplay'],
] as const;

export type Handlers = Partial<Record<(typeof HEADER_ACTIONS)[number][0], (questionId: string) => void>>;

export function getHeaderActions(
  translate: Translate,
  handlers: Handlers,
  isActionsDisabled = false,
  isApproveDisabled = false,
): HeaderAction[] | undefined {
  const actions = HEADER_ACTIONS.filter(([name]) => handlers[name]).map(([name, iconName, label]) => ({
    iconName,
    accessibilityLabel: translate(label),
    onPress: handlers[name],
    disabled: isActionsDisabled || (name === 'onApprove' && isApproveDisabled),
  }));
  return actions.length ? actions : undefined;
}

export function getUserName(
  translate: Translate,
  name?: string,
  onPress?: () => void,
  isOwner = false,
  isAnonymous = false,
): ClickableText | undefined {
  if (!name || isAnonymous) return undefined;
  return isOwner ? { text: translate('SessionQAScreen-You-Asked-Question') } : { text: name, onPress };
}

export const getVoteText = (translate: Translate, voteCount?: number): string =>
  translate('SessionQAScreen-Vote', { votes: voteCount ?? 0 });

interface Votes {
  onUpVote?: (questionId: string) => void;
  isOwner?: boolean;
  isVoted?: boolean;
  voteCount?: number;
  disabled?: boolean;
}

export function getVoteAction(translate: Translate, votes: Votes): BodyAction {
  const { onUpVote, isOwner, isVoted, voteCount, disabled } = votes;
  const actionText = voteCount !== undefined && voteCount >= 0 ? String(voteCount) : undefined;
  if (isOwner || !onUpVote) return { actionText };
  return {
    actionText,
    iconName: isVoted ? 'voted_medium' : 'upvote_medium',
    accessibilityLabel: getVoteText(translate, voteCount),
    onPress: isVoted ? undefined : onUpVote,
    disabled,
  };
}
