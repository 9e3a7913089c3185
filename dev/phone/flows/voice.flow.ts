/*
 * Five flows put words into the phone's speech memory, then check what the app shows, what it says
 * aloud and what reached the server. Spoken words go through `say`, which first waits for a
 * listener, and `lastTold` reads the newest user message from the host's own state, not from the
 * screen. Nothing here sleeps for a fixed time: each wait polls a condition, so the order of a
 * wait and the next words matters.
 */
import { expect } from 'vitest';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow, type Given } from './flow';
import { LOCKED, startWithPin, typePin } from './lock-steps';
import { startSignedIn } from './steps';

const { hostId } = HOSTS.studio;

async function say(phone: Phone, text: string): Promise<void> {
  const { speech } = phone.memory;
  // Words said before the app listens could be missed, as `isHeard` turns true only some time
  // after a press.
  await phone.until('Nobody listened', () => speech.isHeard);
  speech.say(text);
}

/** The last of what the user has said to Mira. */
const lastTold = ({ platform }: Given) =>
  platform.hosts
    .get(hostId)
    ?.state.chat('mira')
    ?.conversation.messages.findLast(({ author }) => author === 'user')?.text;

flow('people have a message read aloud, and talk with its agent', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press(/^Open the chat with Mira,/);
  await startTalking(phone);
  await phone.press('End the conversation');
  // The same array is kept for the whole flow, so later looks see it grow.
  const { said } = phone.memory.speech;
  const message = 'That is the healthiest plan so far.';
  await phone.hold(message);
  await phone.press('Read aloud');
  // `includes` on this list wants an entry equal to the whole message, not one that merely
  // contains it.
  await phone.until('Nothing was read', () => said.includes(message));

  await phone.press('Start talking');
  for (const question of ['Are we ready?', 'Are we really ready?']) {
    // Counted before the question, so that even an instant answer raises the length: with 2
    // entries before, the third ends the wait.
    const before = said.length;
    await say(phone, question);
    await phone.until('Nothing was answered', () => said.length > before);
    // The next round may speak only once the app has finished its answer and listens again.
    await phone.see('Mira · Listening');
    expect(lastTold(given)).toBe(question);
  }
  // An answer may be spoken in several pieces, so they are joined before the sentence is looked
  // for.
  expect(said.join(' ')).toContain('Nothing else needs you tonight.');

  await say(phone, 'command');
  await phone.press(/^Request for your approval/);
  await phone.press('Allow');
  await phone.see('Mira · Listening');
  await phone.background();
  // Polled while still in the background; after `foreground` it could no longer tell what happened
  // out of sight.
  await phone.until('The app went on listening out of sight', () => !phone.memory.speech.isHeard);
  await phone.foreground();
  await phone.see('Start talking');
});

/** In the chat with Mira, where nothing speaks yet. */
async function startTalking(phone: Phone): Promise<void> {
  await phone.press('Start talking');
  await phone.press('Download');
  // "Remove" takes the place of "Download" as the sign that the voice is there; going back earlier
  // would start the talk without it.
  await phone.see('Remove');
  await phone.press('Back');
  await phone.press('Start talking');
}

flow(
  'what was not understood is said again, and what the connection breaks is not',
  async (given) => {
    const phone = await startSignedIn(given);
    const { speech } = phone.memory;
    await phone.press(/^Open the chat with Mira,/);
    await startTalking(phone);
    speech.isUnsure = true;
    await say(phone, 'Are we ready?');
    // The expression ends at the question, so the request to repeat must be followed by the very
    // words that were heard.
    await phone.see(/Say them again\.\nAre we ready\?$/);
    speech.isUnsure = false;
    await phone.see('Mira · Listening');
    await say(phone, 'Are we really ready?');
    await phone.until('Nothing was answered', () => speech.said.length > 0);
    expect(lastTold(given)).toBe('Are we really ready?');

    await phone.see('Mira · Listening');
    await say(phone, 'Are we');
    phone.offline();
    // Said directly, because `say` would first wait for a listener and the connection has just
    // gone.
    speech.say('ready now?');
    await phone.see('Mira · Not connected');
    phone.online();
    // Both pieces arrive as one message, "Are we" and "ready now?" joined by a space, and only
    // after the phone is online again.
    await phone.until('It was not sent', () => lastTold(given) === 'Are we ready now?');
  },
);

flow(
  'nobody talks with an agent behind the app lock, and its owner finds what was said',
  async (given) => {
    const phone = await startWithPin(given);
    await phone.press('Right away');
    // `state` joins all states that are true, so this passes when "selected" is the only one, and
    // goes on waiting while the item is absent.
    await phone.until('It was not chosen', () => phone.find('Right away')[0]?.state === 'selected');
    await phone.link(`exp:///chat/mira?serverId=${hostId}`);
    await startTalking(phone);
    await say(phone, 'Tell the');
    await phone.lookAtNotifications();
    await phone.see(LOCKED);
    await phone.until('The app listened behind its lock', () => !phone.memory.speech.isHeard);
    await typePin(phone, '4711');
    await phone.see('Send');
    // What was said before the lock stands in the field as a draft. An item's name is the field's
    // label or placeholder, so its text has to be read from `value`.
    expect(phone.find('Message Mira')[0]?.value).toBe('Tell the');

    await phone.link('exp:///quick-capture');
    await phone.press('Dictate');
    await say(phone, 'Call');
    await phone.lookAtNotifications();
    await phone.see(LOCKED);
    await phone.until('A note was written on', () => !phone.memory.speech.isHeard);
  },
  // Elsewhere, the notifications don't take the app out of the foreground.
  ['ios'],
);

flow('a message for a thread is dictated piece by piece', async (given) => {
  const phone = await startSignedIn(given);
  await phone.link(`/task/task-press-list?serverId=${hostId}&agentId=mira`);
  await phone.press('Dictate');
  await say(phone, 'Call the printer');
  await phone.see('Call the printer');
  await phone.press('Stop dictating');
  await phone.press('Dictate more');
  await say(phone, 'before noon');
  // A string must equal the whole name, so this needs both pieces joined by a single space.
  await phone.see('Call the printer before noon');
  await phone.press('Stop dictating');
  await phone.press('Send');
  await phone.see('Stop Mira');
  await phone.see('Call the printer before noon');
});

flow('the cloud service hears and speaks, and the talk rests when it stops', async (given) => {
  const { switches } = given.platform;
  const phone = await startSignedIn(given);
  await phone.press(/^Open the chat with Mira,/);
  await phone.press('Start talking');
  await phone.press(/^ElevenLabs voices/);
  await phone.fill('ElevenLabs key', 'speech-key-good');
  await phone.press('Save');
  await phone.press('Dictation');
  await phone.press(/^ElevenLabs/);
  await phone.press('Back');
  await phone.press('Start talking');
  // The service's text differs from the words said next, so the check on `lastTold` passes only if
  // the app took what the service heard.
  switches.hearNext({ text: 'Are we ready now?' });
  await say(phone, 'as many words as that');
  await phone.until('Nothing was answered', () => phone.memory.speech.said.length > 0);
  expect(lastTold(given)).toBe('Are we ready now?');

  await phone.see('Mira · Listening');
  // The failure has to strike while the app listens, not between two turns.
  await phone.until('Nobody listened', () => phone.memory.speech.isHeard);
  switches.failDictation({ type: 'quota_exceeded' });
  await phone.see('Dictation stopped');
  await phone.press('Close');
  await phone.see('Mira · Microphone off');
  // The broken dictation must not have sent anything, so the last message is still the earlier
  // one.
  expect(lastTold(given)).toBe('Are we ready now?');
});
