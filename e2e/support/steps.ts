// User actions on the visible screen, which the tests of single features share with `day.test.ts`.
import type { Locator } from 'playwright-core';
import { chatTestIds } from '../../src/screens/chat/testIds';
import type { App } from './app';

export const searchSchedule = ({ page }: App, term: string) =>
  page.getByTestId('search-input-text-input').fill(term);

export async function checkInWithCode(app: App, code: string): Promise<void> {
  await app.press('CHECK IN');
  await app.page.getByPlaceholder('Enter code').fill(code);
  await app.press('Tap to verify code');
}

export const questionCard = ({ page }: App, text: string) =>
  page.getByTestId('QAQuestionCard').filter({ hasText: text });

export async function askQuestion(app: App, text: string, { isAnonymous = false } = {}): Promise<void> {
  await app.press('Ask a question');
  // The field already has the focus.
  await app.page.getByRole('textbox').and(app.page.locator(':focus')).fill(text);
  if (isAnonymous) await app.page.getByRole('checkbox').click();
  await app.press('Submit');
}

export const pollCard = ({ page }: App, question: string, testID: string | RegExp = /^question-\d+$/) =>
  page.getByTestId(testID).filter({ hasText: question });

export async function answerPoll(card: Locator, choice: string): Promise<void> {
  await card.getByRole('radio', { name: choice }).click();
  await card.getByRole('button', { name: 'Submit response' }).click();
  await card.getByText('(yours)').waitFor();
}

export async function inviteToConnect(app: App): Promise<void> {
  // If attendees can also make an appointment, the button to connect is in a menu.
  await app.page.getByTestId('bottom-sheet-modal-menu').click();
  const connect = app.page.getByTestId('bottom-sheet-modal-menu-item-CONNECT');
  await app.waitForBriefText('Invitation to connect sent!', () => connect.click());
}

export const messageInput = ({ page }: App) => page.getByPlaceholder('Message', { exact: true });

export const message = ({ page }: App, text: string) =>
  page.getByTestId(chatTestIds.MESSAGE_TEXT).getByText(text, { exact: true });

/**
 * Holds a message until its menu opens, which takes longer on a busy page. If the list moves meanwhile, for example
 * for a new message, the press is lost, so it is repeated once.
 */
export async function longPress(shown: Locator): Promise<void> {
  const page = shown.page();
  const menu = page.getByTestId(chatTestIds.MESSAGE_MENU);
  const press = async () => {
    await shown.hover();
    await page.mouse.down();
    const isOpen = await menu.waitFor({ timeout: 20_000 }).then(
      () => true,
      () => false,
    );
    await page.mouse.up();
    return isOpen;
  };
  if (!(await press())) await press();
  await menu.waitFor();
}

export async function sendMessage(app: App, text: string): Promise<void> {
  await messageInput(app).fill(text);
  await app.press('Send message');
}

export async function openAnnouncements(app: App): Promise<void> {
  await app.openTab('profile');
  await app.press('Announcements');
}

export const openExhibitorList = ({ page }: App) =>
  page.getByRole('tab', { name: 'Exhibitor list view' }).click();
