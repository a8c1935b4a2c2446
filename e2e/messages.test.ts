import { FERNLIGHT_ID, fernlightId } from '../sandbox/events/fernlight/forum';
import { chatTestIds } from '../src/screens/chat/testIds';
import { App, setUpApp } from './support/app';
import { aiko, FERNLIGHT_TITLE, idris, lars, logInAs, nora } from './support/fernlight';
import { sandbox } from './support/sandbox';
import { longPress, message, messageInput, sendMessage } from './support/steps';
import { FORUM_ADDRESS } from './tour/stop';

const writer = setUpApp();
const reader = new App();

const footer = (app: App, label: RegExp) => app.page.getByRole('group', { name: label });
const messagesEntry = (name: RegExp) => reader.page.getByRole('button', { name });

test('two attendees open the forum and log in', async () => {
  const browser = writer.phone.browser();
  if (!browser) throw new Error('The first phone has no browser');
  await reader.install(browser);
  await writer.openEvent(FERNLIGHT_TITLE);
  await logInAs(writer, nora);
  await reader.openEvent(FERNLIGHT_TITLE);
  await logInAs(reader, aiko);
});

async function chooseRecipient({ page }: App, firstName: string): Promise<void> {
  await page.getByTestId('new-message-search-input').fill(firstName);
  await page.getByRole('button', { name: new RegExp(firstName) }).click();
}

test('a conversation whose first message could not be sent is listed until that message is deleted', async () => {
  const { page } = reader;
  await messagesEntry(/^Messages/).click();
  await reader.press('Start new message');
  await chooseRecipient(reader, 'Idris');
  await messageInput(reader).waitFor();
  await sandbox.fail('chat', 500);
  await sendMessage(reader, 'Any chalk left?');
  await page.getByRole('button', { name: 'Resend' }).waitFor();
  await reader.goBack();
  await page.getByRole('button', { name: /^Idris Falade Resend/ }).click();
  await sandbox.restoreAll();
  await longPress(message(reader, 'Any chalk left?'));
  await reader.press('Delete');
  await reader.press('Delete message');
  await reader.goBack();
  await page.getByText('Say hi').waitFor();
  await reader.restart(`${FORUM_ADDRESS}/me/me`);
});

test('an attendee without any conversations is notified of the first message', async () => {
  await messagesEntry(/^Messages\s*$/).waitFor();
  await writer.restart(`${FORUM_ADDRESS}/me/messages`);
  await writer.page.getByTestId(chatTestIds.CREATE_MESSAGE).click();
  await chooseRecipient(writer, 'Aiko');
  await sendMessage(writer, 'Who drew the signs?');
  await footer(writer, /^Message delivered/).waitFor();
  await messagesEntry(/^Messages 1 unread message/).waitFor();
});

test('the sender sees when a message is read', async () => {
  await messagesEntry(/^Messages/).click();
  await reader.page.getByTestId(chatTestIds.UNREAD_DOT).waitFor();
  await reader.page.getByTestId(chatTestIds.CHANNEL_PREVIEW).click();
  await message(reader, 'Who drew the signs?').waitFor();
  await footer(writer, /^Aiko Brandsma read this message/).waitFor();
});

test('the writer sees that the reader is typing, and the reader sees a reaction', async () => {
  await writer.waitForBriefText('Aiko Brandsma is typing', () => messageInput(reader).pressSequentially('I'));
  await sendMessage(reader, 'I did!');
  await longPress(message(writer, 'I did!'));
  await writer.page.getByTestId('reaction-love').click();
  await reader.page.getByTestId(chatTestIds.REACTIONS).getByText('❤️').waitFor();
});

test('an edit that could not be saved stays in the input, and can be saved later', async () => {
  await longPress(message(reader, 'I did!'));
  await reader.press('Edit');
  await messageInput(reader).fill('We did!');
  await sandbox.fail('chat', 500);
  const refused = reader.page.waitForResponse(/stream-chat\/messages\//);
  await reader.page.getByTestId(chatTestIds.SEND_BUTTON).click();
  await refused;
  await message(reader, 'I did!').waitFor();
  await sandbox.restoreAll();
  await reader.page.getByTestId(chatTestIds.SEND_BUTTON).click();
  await message(writer, 'We did!').waitFor();
});

test('a deleted message disappears for both attendees, and the message before it shows its time', async () => {
  await sendMessage(reader, 'Nora and I, that is.');
  for (const text of ['Nora and I, that is.', 'We did!']) {
    await footer(reader, /^(Nora Whitcombe read this message|Message delivered)/).waitFor();
    await longPress(message(reader, text));
    await reader.press('Delete');
    await reader.press('Delete message');
    await message(writer, text).waitFor({ state: 'detached' });
  }
});

test('an unsent message can be sent again after a lost connection, even if the token has expired', async () => {
  await sandbox.returnInvalidResponses('chat');
  await sendMessage(writer, 'Still there?');
  await writer.page.getByRole('button', { name: 'Resend' }).waitFor();
  await writer.goBack();
  await sandbox.cut('chat');
  const caughtUp = writer.page.waitForResponse(/stream-chat\/channels\?/);
  await sandbox.restoreAll();
  await caughtUp;
  await writer.page.getByRole('button', { name: /^Aiko Brandsma Resend/ }).click();
  await sandbox.expireChatTokens(nora.id);
  await writer.press('Resend');
  await message(reader, 'Still there?').waitFor();
});

test('a message that has arrived appears only once, even if the response was lost', async () => {
  const resend = writer.page.getByRole('button', { name: 'Resend' });
  await sandbox.dropResponses('chat');
  await sendMessage(writer, 'Hello?');
  await resend.waitFor();
  await sandbox.cut('chat');
  await sandbox.restoreAll();
  await resend.waitFor({ state: 'detached' });
  expect(await message(writer, 'Hello?').count()).toBe(1);
});

test('after a lost connection, missed messages and new conversations appear, even if the first request fails', async () => {
  await writer.page.route(/\/query\?/, (route) => route.abort(), { times: 1 });
  await reader.goBack();
  await sandbox.cut('chat');
  await sandbox.chat('write', { eventId: FERNLIGHT_ID, from: idris.id, to: aiko.id, text: 'Signs, please!' });
  await sandbox.chat('write', { eventId: FERNLIGHT_ID, from: aiko.id, to: nora.id, text: 'From my tablet' });
  await sandbox.restoreAll();
  await reader.page.getByText('Signs, please!').waitFor();
  await message(writer, 'From my tablet').waitFor();
});

const begin = (from: string, to: string, text: string) =>
  sandbox.chat('write', { eventId: FERNLIGHT_ID, from, to, text });

test('new conversations that failed to load appear once the service responds', async () => {
  await sandbox.fail('chat', 500);
  const refused = reader.page.waitForResponse(/group-messaging.*\/query\?/);
  await begin(lars.id, aiko.id, 'Lunch?');
  await begin(lars.id, `${aiko.id}, ${idris.id}`, 'Lunch, you two?');
  await refused;
  await sandbox.restoreAll();
  // Returning to the list loads missing conversations at once.
  await reader.page.getByText('Signs, please!').click();
  await reader.goBack();
  await reader.page.getByText('Lunch?').waitFor();
  await reader.page.getByText('Lunch, you two?').waitFor();
});

test('a new conversation that failed to load appears with its next message', async () => {
  const finn = fernlightId('attendee', 'finn');
  await sandbox.dropResponses('chat');
  const lost = reader.page.waitForEvent('requestfailed');
  await begin(finn, aiko.id, 'Hello');
  await lost;
  await sandbox.restoreAll();
  await begin(finn, aiko.id, 'Coffee?');
  await reader.page.getByText('Coffee?').waitFor();
});

test('a new conversation is listed only once after its first message was sent again', async () => {
  await writer.restart(`${FORUM_ADDRESS}/me/messages`);
  await writer.page.getByTestId(chatTestIds.CREATE_MESSAGE).click();
  await chooseRecipient(writer, 'Lars');
  await messageInput(writer).waitFor();
  await sandbox.fail('chat', 500);
  await sendMessage(writer, 'Red or blue?');
  await writer.page.getByRole('button', { name: 'Resend' }).waitFor();
  await sandbox.restoreAll();
  await writer.press('Resend');
  await footer(writer, /^Message delivered/).waitFor();
  await writer.goBack();
  const rows = writer.page.getByRole('button', { name: /^Lars Engelbrektsson/ });
  await rows.getByText('Red or blue?').waitFor();
  expect(await rows.count()).toBe(1);
});

const inGroup = { eventId: FERNLIGHT_ID, from: idris.id, to: `${aiko.id}, ${nora.id}` };

test('a group is listed once it has a message, separately from conversations with its members', async () => {
  await writer.page.getByText('From my tablet').waitFor();
  await sandbox.chat('write', { ...inGroup, text: 'Dinner, you two?' });
  for (const app of [writer, reader]) {
    await app.page.getByText(/^Idris .*: Dinner, you two\?$/).click();
    await app.page.getByText(/^This is a private group message/).waitFor();
  }
  await sendMessage(reader, 'Count me in');
  await longPress(message(writer, 'Count me in'));
  await writer.page.getByTestId('reaction-like').click();
  await reader.page.getByTestId(chatTestIds.REACTIONS).waitFor();
  await writer.waitForBriefText('Idris Falade is typing', () => sandbox.chat('type', inGroup));

  await reader.goBack();
  await reader.page.getByText('You: Count me in').waitFor();
  await reader.page.getByText('Signs, please!').click();
  await reader.page.getByText(/^This is a private conversation between you and Idris/).waitFor();
  expect(await message(reader, 'Count me in').count()).toBe(0);
});

test('a group can be renamed, and its list of participants opens their profiles', async () => {
  await writer.page.getByTestId('bottom-sheet-modal-menu').click();
  await writer.page.getByText('Edit group name').click();
  await writer.page.getByPlaceholder(/^Type a new name/).fill('Dinner');
  await writer.press('Save');
  await writer.page.getByPlaceholder(/^Type a new name/).waitFor({ state: 'detached' });
  await writer.page.getByText('3 participants').click();
  await writer.page.getByText('3/20').waitFor();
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

test('scrolling up loads all messages of a long conversation', async () => {
  for (let number = 1; number <= 150; number += 1) await writeSign(number);
  await reader.restart(`${FORUM_ADDRESS}/me/messages`);
  await reader.page.getByText('Sign 150').click();
  await message(reader, 'Sign 150').hover();
  while (!(await message(reader, 'Sign 1').count())) await reader.page.mouse.wheel(0, -2000);
});

test('the scroll position stays the same when messages arrive after a lost connection', async () => {
  await reader.page.route(/stream-chat\/channels\?/, async (route) => {
    // Delays the response for the list of conversations until the chat above it is up to date.
    await message(reader, 'Sign 151').waitFor();
    await route.continue();
  });
  const listRead = reader.page.waitForResponse(/stream-chat\/channels\?/);
  await sandbox.cut('chat');
  await writeSign(151);
  await sandbox.restoreAll();
  await listRead;
  await writeSign(152);
  await message(reader, 'Sign 152').waitFor();
  await message(reader, 'Sign 1').waitFor();
});

test('scrolling down to the newest messages marks them as read', async () => {
  const read = reader.page.waitForResponse(/\/read\?/);
  await reader.page.mouse.wheel(0, 20_000);
  await read;
});
