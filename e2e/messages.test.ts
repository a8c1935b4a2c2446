/*
 * Lets two attendees chat on two phones in one browser, Nora on the writer and Aiko on the reader,
 * while the sandbox writes for others. The tests form one long story: conversations, messages and
 * open screens carry over from one to the next, so none of them can be moved or left out without
 * care. Many of them break the chat service in some way, act, restore it and then check that both
 * phones show each message and conversation as they should. Where timing matters, they first wait
 * for proof that the failure has reached the app.
 */
import { FERNLIGHT_ID, fernlightId } from '../sandbox/events/fernlight/forum';
import { chatTestIds } from '../src/screens/chat/testIds';
import { App, setUpApp } from './support/app';
import { aiko, idris, lars, logInAs, nora, TITLE } from './support/fernlight';
import { sandbox } from './support/sandbox';
import { hold, message, messageInput, sendMessage } from './support/steps';
import { FORUM_ADDRESS } from './tour/stop';

const writer = setUpApp();
/**
 * Unlike the writer, this phone isn't set up by setUpApp, so the first test has to install it.
 */
const reader = new App();

const footer = (app: App, label: RegExp) => app.page.getByRole('group', { name: label });
/**
 * The button's name includes the count of unread messages, so a pattern can ask for the entry with
 * or without it.
 */
const messagesEntry = (name: RegExp) => reader.page.getByRole('button', { name });

it('brings two attendees to the forum', async () => {
  // Playwright's type allows for a context without a browser, so that case has to be ruled out
  // before the second phone can share it.
  const browser = writer.phone.browser();
  if (!browser) throw new Error('The first phone has no browser');
  await reader.install(browser);
  await writer.openEvent(TITLE);
  await logInAs(writer, nora);
  await reader.openEvent(TITLE);
  await logInAs(reader, aiko);
});

async function chooseRecipient({ page }: App, firstName: string): Promise<void> {
  await page.getByTestId('new-message-search-input').fill(firstName);
  await page.getByRole('button', { name: new RegExp(firstName) }).click();
}

it('lists a first message that could not be sent, until it is discarded', async () => {
  const { page } = reader;
  await messagesEntry(/^Messages/).click();
  await reader.press('Start new message');
  await chooseRecipient(reader, 'Idris');
  // The conversation has to be open before the service fails, so that the sending fails and not
  // the opening.
  await messageInput(reader).waitFor();
  await sandbox.fail('chat', 500);
  await sendMessage(reader, 'Any chalk left?');
  await page.getByRole('button', { name: 'Resend' }).waitFor();
  await reader.goBack();
  // The row in the list has to offer the resending too, even though the conversation holds nothing
  // but the unsent message.
  await page.getByRole('button', { name: /^Idris Falade Resend/ }).click();
  await sandbox.restoreAll();
  await hold(message(reader, 'Any chalk left?'));
  await reader.press('Delete');
  await reader.press('Delete message');
  await reader.goBack();
  // The invitation to say hi comes back once the discarded message has left the list empty.
  await page.getByText('Say hi').waitFor();
  await reader.restart(`${FORUM_ADDRESS}/me/me`);
});

it('tells somebody who has never chatted of a first message', async () => {
  // The pattern ends right after the word, so it doesn't match an entry with a count. This makes
  // sure that the count seen later is new.
  await messagesEntry(/^Messages\s*$/).waitFor();
  await writer.restart(`${FORUM_ADDRESS}/me/messages`);
  await writer.page.getByTestId(chatTestIds.CREATE_MESSAGE).click();
  await chooseRecipient(writer, 'Aiko');
  await sendMessage(writer, 'Who drew the signs?');
  await footer(writer, /^Message delivered/).waitFor();
  await messagesEntry(/^Messages 1 unread message/).waitFor();
});

it('shows it as read once it is opened', async () => {
  await messagesEntry(/^Messages/).click();
  // The dot is awaited before the conversation is opened, since opening it is what marks the
  // message as read.
  await reader.page.getByTestId(chatTestIds.UNREAD_DOT).waitFor();
  await reader.page.getByTestId(chatTestIds.CHANNEL_PREVIEW).click();
  await message(reader, 'Who drew the signs?').waitFor();
  await footer(writer, /^Aiko Brandsma read this message/).waitFor();
});

it('carries typing, an answer and a reaction', async () => {
  // The notice about typing is short-lived, so the typing is passed as a callback and can start
  // once the writer's screen is being watched.
  await writer.glimpse('Aiko Brandsma is typing', () => messageInput(reader).pressSequentially('I'));
  await sendMessage(reader, 'I did!');
  await hold(message(writer, 'I did!'));
  await writer.page.getByTestId('reaction-love').click();
  await reader.page.getByTestId(chatTestIds.REACTIONS).getByText('❤️').waitFor();
});

it('keeps an edit that the service refuses in the input, and saves it later', async () => {
  await hold(message(reader, 'I did!'));
  await reader.press('Edit');
  await messageInput(reader).fill('We did!');
  await sandbox.fail('chat', 500);
  // Listening starts before the click, or a quick answer could be missed.
  const refused = reader.page.waitForResponse(/stream-chat\/messages\//);
  await reader.page.getByTestId(chatTestIds.SEND_BUTTON).click();
  await refused;
  // After the refusal, the conversation has to show the old text again.
  await message(reader, 'I did!').waitFor();
  await sandbox.restoreAll();
  // Nothing is typed between the two clicks, so the second can save the edit only if the input has
  // kept it.
  await reader.page.getByTestId(chatTestIds.SEND_BUTTON).click();
  await message(writer, 'We did!').waitFor();
});

it('deletes messages for both, and shows the time of the one that is the last then', async () => {
  await sendMessage(reader, 'Nora and I, that is.');
  // The newest message goes first. The footer belongs to the last message, so in the second round
  // its presence shows that it has moved on to the older one.
  for (const text of ['Nora and I, that is.', 'We did!']) {
    // Either text will do, because it doesn't matter here whether the writer has read the message
    // yet.
    await footer(reader, /^(Nora Whitcombe read this message|Message delivered)/).waitFor();
    await hold(message(reader, text));
    await reader.press('Delete');
    await reader.press('Delete message');
    await message(writer, text).waitFor({ state: 'detached' });
  }
});

it('offers to resend what has not arrived, also after a cut and with a token that has expired', async () => {
  // The service answers, but with something that the app can't use, which has to count as not
  // sent.
  await sandbox.answerNonsense('chat');
  await sendMessage(writer, 'Still there?');
  await writer.page.getByRole('button', { name: 'Resend' }).waitFor();
  await writer.goBack();
  await sandbox.cut('chat');
  // The app reads its channels again once the chat is back. Waiting for that shows that catching
  // up doesn't remove the offer to resend.
  const caughtUp = writer.page.waitForResponse(/stream-chat\/channels\?/);
  await sandbox.restoreAll();
  await caughtUp;
  await writer.page.getByRole('button', { name: /^Aiko Brandsma Resend/ }).click();
  // The resending now meets an expired token as well, and the message still has to arrive with a
  // single press.
  await sandbox.expireChatTokens(nora.id);
  await writer.press('Resend');
  await message(reader, 'Still there?').waitFor();
});

it('shows a message once that arrived while its answers were lost', async () => {
  const resend = writer.page.getByRole('button', { name: 'Resend' });
  // The service takes the message, but the writer doesn't hear of it and therefore offers to
  // resend it.
  await sandbox.loseAnswers('chat');
  await sendMessage(writer, 'Hello?');
  await resend.waitFor();
  // Cutting and restoring the connection makes the app catch up. It then finds the message on the
  // service and has to match it with its own unsent copy.
  await sandbox.cut('chat');
  await sandbox.restoreAll();
  await resend.waitFor({ state: 'detached' });
  expect(await message(writer, 'Hello?').count()).toBe(1);
});

it('catches up after a cut, though the first call fails, and gives a new conversation its row', async () => {
  // Just one request is aborted, so the first attempt to catch up fails and a later one can
  // succeed.
  await writer.page.route(/\/query\?/, (route) => route.abort(), { times: 1 });
  await reader.goBack();
  await sandbox.cut('chat');
  // Both messages are written during the cut, so the phones can't receive them live and have to
  // fetch them afterwards.
  await sandbox.chat('write', { eventId: FERNLIGHT_ID, from: idris.id, to: aiko.id, text: 'Signs, please!' });
  // Sent in Aiko's name but not from her phone. It belongs to the conversation that the writer has
  // open.
  await sandbox.chat('write', { eventId: FERNLIGHT_ID, from: aiko.id, to: nora.id, text: 'From my tablet' });
  await sandbox.restoreAll();
  await reader.page.getByText('Signs, please!').waitFor();
  await message(writer, 'From my tablet').waitFor();
});

/**
 * The recipients are one string: a single ID begins a conversation between two, and several IDs
 * separated by commas begin a group.
 */
const begin = (from: string, to: string, text: string) =>
  sandbox.chat('write', { eventId: FERNLIGHT_ID, from, to, text });

it('lists conversations that could not be read when they began', async () => {
  await sandbox.fail('chat', 500);
  const refused = reader.page.waitForResponse(/group-messaging.*\/query\?/);
  await begin(lars.id, aiko.id, 'Lunch?');
  await begin(lars.id, `${aiko.id}, ${idris.id}`, 'Lunch, you two?');
  // The service may be restored only after the reader has been refused, or the failure under test
  // might not occur at all.
  await refused;
  await sandbox.restoreAll();
  // Whoever comes back to the list has it try again at once.
  await reader.page.getByText('Signs, please!').click();
  await reader.goBack();
  await reader.page.getByText('Lunch?').waitFor();
  await reader.page.getByText('Lunch, you two?').waitFor();
});

it('lists a conversation whose next message comes before it could be read', async () => {
  const finn = fernlightId('attendee', 'finn');
  await sandbox.loseAnswers('chat');
  const lost = reader.page.waitForEvent('requestfailed');
  await begin(finn, aiko.id, 'Hello');
  // The answer to the first message has to be lost before the service works again; the second
  // message then has to bring the row that the first could not.
  await lost;
  await sandbox.restoreAll();
  await begin(finn, aiko.id, 'Coffee?');
  await reader.page.getByText('Coffee?').waitFor();
});

it('has one row for a new conversation whose first message is sent again', async () => {
  await writer.restart(`${FORUM_ADDRESS}/me/messages`);
  await writer.page.getByTestId(chatTestIds.CREATE_MESSAGE).click();
  await chooseRecipient(writer, 'Lars');
  await messageInput(writer).waitFor();
  await sandbox.fail('chat', 500);
  await sendMessage(writer, 'Red or blue?');
  await writer.page.getByRole('button', { name: 'Resend' }).waitFor();
  await sandbox.restoreAll();
  await writer.press('Resend');
  // Delivery is awaited before going back, so that the list is judged after the second attempt has
  // succeeded.
  await footer(writer, /^Message delivered/).waitFor();
  await writer.goBack();
  const rows = writer.page.getByRole('button', { name: /^Lars Engelbrektsson/ });
  // The row's text is awaited before counting, because a count is taken at once and doesn't wait
  // for the list.
  await rows.getByText('Red or blue?').waitFor();
  expect(await rows.count()).toBe(1);
});

/**
 * Shared by writing and typing, so that both concern the same group of three: Idris, Aiko and
 * Nora.
 */
const inGroup = { eventId: FERNLIGHT_ID, from: idris.id, to: `${aiko.id}, ${nora.id}` };

it('gives a group its row when somebody writes in it, and keeps it apart from its members', async () => {
  await writer.page.getByText('From my tablet').waitFor();
  await sandbox.chat('write', { ...inGroup, text: 'Dinner, you two?' });
  // Both phones open the group from its row, which names the sender before the text. The notice
  // then confirms that it is a group and not the conversation with Idris.
  for (const app of [writer, reader]) {
    await app.page.getByText(/^Idris .*: Dinner, you two\?$/).click();
    await app.page.getByText(/^This is a private group message/).waitFor();
  }
  await sendMessage(reader, 'Count me in');
  await hold(message(writer, 'Count me in'));
  await writer.page.getByTestId('reaction-like').click();
  await reader.page.getByTestId(chatTestIds.REACTIONS).waitFor();
  await writer.glimpse('Idris Falade is typing', () => sandbox.chat('type', inGroup));

  await reader.goBack();
  await reader.page.getByText('You: Count me in').waitFor();
  await reader.page.getByText('Signs, please!').click();
  // Once this notice is there, the conversation with Idris alone is open, and the count of zero
  // below is about the right screen.
  await reader.page.getByText(/^This is a private conversation between you and Idris/).waitFor();
  expect(await message(reader, 'Count me in').count()).toBe(0);
});

it("renames the group, and leads to a participant's profile", async () => {
  await writer.page.getByTestId('bottom-sheet-modal-menu').click();
  await writer.page.getByText('Edit group name').click();
  await writer.page.getByPlaceholder(/^Type a new name/).fill('Dinner');
  await writer.press('Save');
  await writer.page.getByPlaceholder(/^Type a new name/).waitFor({ state: 'detached' });
  // The sender and the two recipients make three.
  await writer.page.getByText('3 participants').click();
  await writer.page.getByText('3/20').waitFor();
  // The name can also occur on a screen beneath, so the last match is taken.
  await writer.page
    .getByRole('button', { name: /^Aiko Brandsma/ })
    .last()
    .click();
  await writer.page.waitForURL(new RegExp(aiko.id));
  await writer.goBack();
  await sendMessage(writer, 'Eight, then');
});

const writeSign = (number: number) =>
  sandbox.chat('write', { eventId: FERNLIGHT_ID, from: lars.id, to: aiko.id, text: `Sign ${number}` });

it('reaches the oldest of many messages', async () => {
  // Each message is awaited before the next is written, which keeps them in the order of their
  // numbers.
  for (let number = 1; number <= 150; number += 1) await writeSign(number);
  await reader.restart(`${FORUM_ADDRESS}/me/messages`);
  await reader.page.getByText('Sign 150').click();
  // The wheel acts on what lies under the mouse, so the pointer has to be over the messages first.
  await message(reader, 'Sign 150').hover();
  // Older messages are loaded as the list is scrolled, so this goes on until the first one is in
  // the page. If it never came, the test's timeout would end the loop.
  while (!(await message(reader, 'Sign 1').count())) await reader.page.mouse.wheel(0, -2000);
});

it('keeps the place of somebody who reads further up when the chat comes back', async () => {
  // Holds back the reading of the channels until the open conversation has caught up, which fixes
  // an order that would otherwise vary.
  await reader.page.route(/stream-chat\/channels\?/, async (route) => {
    // The list beneath is read last.
    await message(reader, 'Sign 151').waitFor();
    await route.continue();
  });
  const listRead = reader.page.waitForResponse(/stream-chat\/channels\?/);
  await sandbox.cut('chat');
  // Written during the cut, so it can arrive only by catching up, whereas the next one comes when
  // the chat is back.
  await writeSign(151);
  await sandbox.restoreAll();
  await listRead;
  await writeSign(152);
  await message(reader, 'Sign 152').waitFor();
  // The oldest message is still in the page after both arrivals, so the list hasn't jumped to its
  // end.
  await message(reader, 'Sign 1').waitFor();
});

it('takes for read what somebody scrolls down to', async () => {
  const read = reader.page.waitForResponse(/\/read\?/);
  // Goes down from the oldest message, where the previous test left the list. Reaching the new
  // messages has to make the app report them as read.
  await reader.page.mouse.wheel(0, 20_000);
  await read;
});
