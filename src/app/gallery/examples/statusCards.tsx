/*
 * Shows question cards by status, once as attendees see them and once with the moderator's
 * actions. Both sets are built from the same sample question; the moderator's adds a mode and
 * handlers. Where a card can slide away, its handler slides it straight back, so the example stays
 * usable.
 */
import type { SlideBack } from '@/components/questionCards/byStatus/Slide';
import {
  AnsweredCard,
  ApprovedCard,
  DeclinedCard,
  DisplayedCard,
  MODE,
  PendingCard,
} from '@/components/questionCards/byStatus/statusCards';
import type { Examples } from '../example';
import type { SampleTexts } from '../sampleTexts';

const nothing = () => undefined;
/**
 * Calls the function that the card passes in to undo its slide. The optional call makes it do
 * nothing when no such function is given.
 */
const returnAtOnce = (slideBack?: SlideBack) => slideBack?.();

/**
 * Makes a new object per card with the same question id, so the cards differ by status and props
 * alone.
 */
const questionOf = ({ paragraph }: SampleTexts) => ({
  questionId: 'sample',
  text: paragraph,
  attendeeName: 'Nora Whitcombe',
  attendeeOnPress: nothing,
  voteCount: 12,
});

export const statusCards: Examples = {
  'For attendees': ({ texts }) => (
    <>
      <PendingCard {...questionOf(texts)} isOwner />
      <ApprovedCard {...questionOf(texts)} onUpVote={nothing} />
      <AnsweredCard {...questionOf(texts)} isAnonymous />
      <DisplayedCard {...questionOf(texts)} />
    </>
  ),
  'For moderators': ({ texts }) => {
    // The mode is added after the spread, so it would win over one in the question.
    const question = { ...questionOf(texts), mode: MODE.MODERATOR };
    // Declining slides to the left, and approving has an entry without settings of its own. The
    // const assertion keeps 'left' a literal type.
    const animations = { decline: { direction: 'left' }, approve: {} } as const;
    return (
      <>
        <PendingCard
          {...question}
          animations={animations}
          onApprove={returnAtOnce}
          onDecline={returnAtOnce}
        />
        <ApprovedCard {...question} animations={animations} onDecline={returnAtOnce} onDisplay={nothing} />
        <AnsweredCard {...question} onRemove={nothing} onDisplay={nothing} />
        <DeclinedCard {...question} onApprove={nothing} isApproveDisabled />
        <DisplayedCard {...question} onUnDisplay={nothing} />
      </>
    );
  },
};
