/*
 * Accepts an invitation and dismisses a recommendation on the community page, where blocks are
 * rendered as they come near the screen. The second test goes on from the login and the scroll
 * position of the first.
 */
import { setUpApp } from './support/app';
import { FERNLIGHT_TITLE, logInAs, nora } from './support/fernlight';

const app = setUpApp();

const cards = (kind: string) => app.page.getByTestId(new RegExp(`^${kind}-`));

/** Scrolls to a block step by step, since a block is rendered only when it is close to the screen. */
async function scrollTo(testId: string): Promise<void> {
  const block = app.page.getByTestId(testId);
  // The wheel scrolls what is under the mouse, so the mouse must be over the page's content.
  await app.page.mouse.move(200, 400);
  while (!(await block.isVisible())) await app.page.mouse.wheel(0, 200);
  await block.scrollIntoViewIfNeeded();
}

test('an attendee accepts an invitation on the community page', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await logInAs(app, nora);
  await app.openTab('community');
  await app.page.getByTestId('Attendee-Block-lottie-avatar-blob').waitFor();

  await scrollTo('Connections-Pending-Block');
  const accept = cards('pending-connection-card-accept-button');
  await app.waitForBriefText('You are connected!', () => accept.first().click());
  // Counts from zero: the second button has to go, so one invitation remains at most.
  await accept.nth(1).waitFor({ state: 'detached' });
});

test('the community page shows discussions, and recommendations that can be dismissed', async () => {
  await scrollTo('Discussions-Block-discussions-list-section-featured-item');
  await scrollTo('recommendations-block');
  const dismiss = cards('recommendation-card-dismiss').first();
  // Keeps the ID of this one card, since `first()` would find the next card once this one is gone.
  const dismissed = app.page.getByTestId((await dismiss.getAttribute('data-testid')) ?? '');
  await dismiss.click();
  await dismissed.waitFor({ state: 'detached' });
});
