/*
 * Writes, keeps and sends messages in the chat with Mira, with text, mentions, pasted text,
 * pictures and files. The flows type into the field and read it back through one helper, then look
 * for the message in the chat or in the state of the host. What the pickers and the camera give
 * back is set on the phone before the press that opens them.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect } from 'vitest';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow } from './flow';
import { startSignedIn } from './steps';

const SAMPLES = 'dev/host/sample/files';
/** As lists of chats and of agents name it. */
const CHAT = /^(Open the chat with )?Mira/;
const INPUT = 'Message Mira';

/**
 * Without the field this gives undefined, which is not equal to '', so waiting for an empty field
 * cannot succeed merely because the chat is closed.
 */
const written = (phone: Phone) => phone.find(INPUT)[0]?.value;

const add = async (phone: Phone, what: string) => {
  await phone.press('Add to the message');
  await phone.press(what);
};

flow(
  'a message is written in its middle, with a list and a mention, and leaves once',
  async (given) => {
    const phone = await startSignedIn(given);
    await phone.press(CHAT);
    await phone.press(INPUT);
    await phone.type('- tea 🫖\n');
    // The line break at the end of a list item brings the next '- ' with it.
    expect(written(phone)).toBe('- tea 🫖\n- ');
    // The mention has to land at index 6, right before the emoji. That is five UTF-16 units before
    // the end: two for the emoji, one for the line break and two for '- '.
    await phone.moveCaret(5);
    await phone.type('@br');
    await phone.press('Mention Bruno');
    await phone.type('has ');
    await phone.until(
      'The mention went elsewhere',
      () => written(phone) === '- tea @Bruno has 🫖\n- ',
    );
    await phone.press('Send');
    await phone.until('The text stayed', () => written(phone) === '');
    await phone.see(/@Bruno has 🫖/);
  },
);

flow(
  'what was begun goes on after the phone has ended the app, also without a network',
  async (given) => {
    const phone = await startSignedIn(given);
    await phone.press(CHAT);
    await phone.press(INPUT);
    await phone.type('Tea for @br');
    await phone.press('Mention Bruno');
    await phone.press('Back');
    // The network stays away until the end of the flow, so the draft, the message and its edit all
    // have to come from the phone itself.
    phone.offline();
    await phone.background();
    await phone.restart();
    await phone.press(CHAT);
    await phone.until('The text is gone', () => written(phone) === 'Tea for @Bruno ');
    await phone.press(INPUT);
    await phone.type('and me');
    await phone.press('Send');
    await phone.until('The text stayed', () => written(phone) === '');
    await phone.see(/Tea for @Bruno and me/);

    await phone.hold(/Tea for @Bruno and me/);
    await phone.press('Edit');
    await phone.press(INPUT);
    await phone.type(', please');
    // The edit is not confirmed by a press. After the restart the new text stands in the message,
    // and the field is empty rather than holding the edit as a draft.
    await phone.background();
    await phone.restart();
    await phone.press(CHAT);
    await phone.see(/Tea for @Bruno and me, please/);
    expect(written(phone)).toBe('');
  },
);

flow('a long paste becomes a file, and thirty quick messages arrive in order', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press(CHAT);
  await phone.press(INPUT);
  await phone.type('see ');
  // Filling replaces the whole text, so the 'see ' from before is repeated. Only the 5000
  // characters after it become the file, and 'see ' stays in the field.
  await phone.fill(INPUT, `see ${'word '.repeat(1000)}`);
  await phone.see('Replace: pasted-text.txt');
  await phone.until('The long text stayed', () => written(phone) === 'see ');
  await phone.press('Remove pasted-text.txt');

  // The numbers make each text unique, which the removal of duplicates below relies on.
  const texts = Array.from({ length: 30 }, (_, index) => `${index + 1} 👩‍👩‍👧`);
  for (const text of texts) {
    await phone.fill(INPUT, text);
    await phone.press('Send');
    // The next fill would overwrite a text that has not left the field yet.
    await phone.until('The text stayed', () => written(phone) === '');
  }
  const chat = given.platform.hosts.get(HOSTS.studio.hostId)?.state.chat('mira');
  // A Set keeps the place where a text first came up. With '1' in the conversation and '1', '2' in
  // the queue, the result is '1', '2'. The filter leaves out what the sample chat already held.
  const arrived = () => {
    const said = [
      ...(chat?.conversation.messages ?? []),
      ...(chat?.queue.snapshot.deliveries ?? []),
    ];
    // What the agent has just begun with stands in both.
    return [...new Set(said.map(({ text }) => text))].filter((text) => texts.includes(text));
  };
  await phone.until('Some did not arrive', () => arrived().length === texts.length);
  // The wait compares only the number of texts, and this compares their order.
  expect(arrived()).toEqual(texts);
});

flow('photos, files and what the camera takes go with a message', async (given) => {
  const phone = await startSignedIn(given);
  const { folder } = phone.memory;
  await phone.press(CHAT);

  phone.pick(`${SAMPLES}/seagull.png`, `${SAMPLES}/harbour-calm.png`);
  await add(phone, 'Photos');
  await phone.see('Replace: harbour-calm.png');

  const notes = join(folder, 'notes.exe');
  writeFileSync(notes, 'x');
  phone.pick(notes);
  await add(phone, 'Files');
  await phone.see('Files like “notes.exe” can’t be sent.');
  await phone.press('OK');

  // The refusal comes first, so the same phone also shows that the camera works once the user has
  // allowed it.
  phone.answer('camera', 'denied');
  await add(phone, 'Take a photo');
  await phone.see(/allow the app to use the camera/);
  await phone.press('OK');
  phone.allow('camera');
  phone.pick(`${SAMPLES}/portrait.jpg`);
  await add(phone, 'Take a photo');
  await phone.see('Replace: photo.jpg');

  await phone.press('Remove seagull.png');
  await phone.seeNo('Remove seagull.png');
  await phone.press('Send');
  // What was attached leaves the composer with the message.
  await phone.seeNo('Replace: harbour-calm.png');
  await phone.see(/Nothing else needs you tonight\./);
});
