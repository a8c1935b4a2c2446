import { type ComponentProps, memo } from 'react';
import { useLocale } from '@/localization/LocaleContext';
import { QuestionCard } from './QuestionCard';
import {
  getHeaderActions,
  getUserName,
  getVoteAction,
  getVoteText,
  type Handlers,
} from './questionCardContent';
import { Slide, type SlideBack, type SlideSettings } from './Slide';

// Question cards for each status. Only the component gallery shows them.

export const MODE = { ATTENDEE: 'attendee', MODERATOR: 'moderator' } as const;

interface Question {
  questionId: string;
  text: string;
  attendeeName?: string;
  attendeeOnPress?: () => void;
  isOwner?: boolean;
  mode?: (typeof MODE)[keyof typeof MODE];
  voteCount?: number;
  isAnonymous?: boolean;
  isActionsDisabled?: boolean;
  testID?: string;
}

/**
 * Called when a moderator approves or declines a question. If the card has an animation for that, it has already slid
 * off the screen. The handler then calls `slideBack` if it can't save the decision, so that the card returns.
 */
type Decide = (slideBack?: SlideBack) => void;

interface Decidable extends Question {
  onDecline?: Decide;
  onApprove?: Decide;
  isApproveDisabled?: boolean;
  animations?: { decline?: SlideSettings; approve?: SlideSettings };
}

function useCard(question: Question) {
  const { questionId, text, attendeeName, attendeeOnPress, isOwner, isAnonymous, voteCount, testID } =
    question;
  const { translate } = useLocale();
  const isModerator = question.mode === MODE.MODERATOR;
  const name = getUserName(translate, attendeeName, attendeeOnPress, isOwner, isAnonymous);
  const card = { itemId: questionId, bodyText: text, isMarked: isOwner, testID };
  const votes = isModerator
    ? { headerText: { text: getVoteText(translate, voteCount) } }
    : { bodyAction: getVoteAction(translate, { voteCount }) };
  return { translate, isModerator, name, card, cardWithVotes: { ...card, ...votes, footerText: name } };
}

type SlidingProps = Pick<
  Decidable,
  'onDecline' | 'onApprove' | 'isActionsDisabled' | 'isApproveDisabled' | 'animations'
> &
  Pick<Handlers, 'onDisplay'> & { card: ComponentProps<typeof QuestionCard> };

function SlidingCard(props: SlidingProps) {
  const { card, onDecline, onApprove, onDisplay, animations, isActionsDisabled, isApproveDisabled } = props;
  const { translate } = useLocale();
  return (
    <Slide key={card.itemId}>
      {(slideOut, slideBack) => {
        const after = (slide?: SlideSettings, decide?: Decide) =>
          decide &&
          (() => (slide ? slideOut(() => decide(slideBack), slide.direction, slide.duration) : decide()));
        const handlers = {
          onDecline: after(animations?.decline, onDecline),
          onApprove: after(animations?.approve, onApprove),
          onDisplay,
        };
        const actions = getHeaderActions(translate, handlers, isActionsDisabled, isApproveDisabled);
        return <QuestionCard {...card} headerActions={actions} />;
      }}
    </Slide>
  );
}

export const PendingCard = memo(function PendingCard(props: Decidable) {
  const { card, name, isModerator } = useCard(props);
  return (
    <SlidingCard
      {...props}
      card={
        isModerator ? { ...card, headerText: name } : { ...card, footerText: name, backgroundType: 'striped' }
      }
    />
  );
});

interface ApprovedProps
  extends Omit<Decidable, 'onApprove' | 'isApproveDisabled'>,
    Pick<Handlers, 'onDisplay'> {
  onUpVote?: (questionId: string) => void;
  isVoted?: boolean;
}

export const ApprovedCard = memo(function ApprovedCard(props: ApprovedProps) {
  const { translate, cardWithVotes } = useCard(props);
  const voting = props.onUpVote && {
    bodyAction: getVoteAction(translate, { ...props, disabled: props.isActionsDisabled }),
  };
  return <SlidingCard {...props} card={{ ...cardWithVotes, ...voting }} />;
});

export const DeclinedCard = memo(function DeclinedCard(props: Omit<Decidable, 'onDecline'>) {
  const { card, name } = useCard(props);
  return <SlidingCard {...props} card={{ ...card, headerText: name, backgroundType: 'declined' }} />;
});

export const AnsweredCard = memo(function AnsweredCard(
  props: Question & Pick<Handlers, 'onDisplay' | 'onRemove'>,
) {
  const { translate, cardWithVotes } = useCard(props);
  const { onDisplay, onRemove, isActionsDisabled } = props;
  const actions = getHeaderActions(translate, { onDisplay, onRemove }, isActionsDisabled);
  return <QuestionCard {...cardWithVotes} headerActions={actions} />;
});

export const DisplayedCard = memo(function DisplayedCard(props: Question & Pick<Handlers, 'onUnDisplay'>) {
  const { translate, cardWithVotes } = useCard(props);
  const actions = getHeaderActions(translate, { onUnDisplay: props.onUnDisplay }, props.isActionsDisabled);
  return <QuestionCard {...cardWithVotes} headerActions={actions} isSelected />;
});
