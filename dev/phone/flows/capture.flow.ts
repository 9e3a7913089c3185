/*
 * Takes notes from the button for new ones to the agents who get them, with photos in the first
 * flow and by voice in the second. Camera, microphone and chosen files are set on the phone
 * beforehand, and speech stands in for the voice of the user. Both flows end the sending on the
 * host, where a note may be a message already or still wait in the queue.
 */
import { expect } from 'vitest';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow } from './flow';
import { startSignedIn } from './steps';

const SAMPLES = 'dev/host/sample/files';

flow(
  'a note with a photo from the camera and one from before reaches two agents',
  async (given) => {
    const phone = await startSignedIn(given);
    // Until it has come, another server may be the one in view.
    await phone.see(/^Open the chat with Mira/);
    await phone.press('New');
    await phone.fill('Note', 'Which one for the poster?');
    phone.allow('camera');
    // The file is chosen before the press that takes it. From the camera it comes under the name
    // photo.jpg, not under its own.
    phone.pick(`${SAMPLES}/portrait.jpg`);
    await phone.press('Take a photo');
    await phone.see('Remove photo.jpg');
    phone.pick(`${SAMPLES}/seagull.png`);
    await phone.press('Add photos or files');
    await phone.press('Photos');
    await phone.see('Remove seagull.png');

    await phone.press('Back');
    // Leaving asks first, and staying has to keep the text and both photos, which are checked on
    // the host at the end.
    await phone.press('Keep editing');
    // Otto is added to Mira, who was chosen already, so the note goes to both.
    await phone.press('Otto');
    phone.offline();
    await phone.see(/no internet connection. What you send goes out once it is back/);
    await phone.press('Send');
    await phone.seeNo('Note');
    phone.online();

    const state = given.platform.hosts.get(HOSTS.studio.hostId)?.state;
    const filesOf = (agentId: string) => {
      const chat = state?.chat(agentId);
      // An agent that is busy has the note in its queue and not yet among its messages, so both
      // are searched.
      const all = [...(chat?.messages ?? []), ...(chat?.queue.snapshot.deliveries ?? [])];
      const got = all.find(({ text }) => text === 'Which one for the poster?');
      return got?.attachments?.map(({ name }) => name);
    };
    for (const agentId of ['mira', 'otto']) {
      await phone.until(`Nothing came to ${agentId}`, () => filesOf(agentId) !== undefined);
      expect(filesOf(agentId)).toEqual(['photo.jpg', 'seagull.png']);
    }
  },
);

const written = (phone: Phone) => phone.find('Note')[0]?.value;

flow('a note is dictated, and keeps every word when the phone stops listening', async (given) => {
  const phone = await startSignedIn(given);
  const { speech } = phone.memory;
  const dictate = async (text: string) => {
    await phone.press('Dictate');
    // Words that are said before the phone listens would be lost.
    await phone.until('Nobody listened', () => speech.isHeard);
    speech.say(text);
  };
  await phone.see(/^Open the chat with Mira/);
  await phone.press('New');
  await phone.fill('Note', 'For Monday:');
  phone.answer('microphone', 'denied');
  await phone.press('Dictate');
  await phone.see('The microphone is off');
  await phone.press('Cancel');
  phone.allow('microphone');

  await dictate('call the printer');
  await phone.until('It was not written down', () => written(phone)?.endsWith('the printer'));
  // The note can not be sent while it is still being dictated.
  expect(phone.find('Send')[0]?.isDisabled).toBe(true);
  // An interruption needs no answer, and dictating simply goes on. A network failure shows a
  // notice that has to be closed first.
  speech.fail('interrupted');
  await dictate('and the baker');
  speech.fail('network');
  await phone.see('Dictation stopped');
  await phone.press('Close');
  await dictate('before noon');
  await phone.press('Stop dictating');
  await phone.see('Dictate');
  // Each piece is added after the ones before it with a single space, through both failures.
  const note = 'For Monday: call the printer and the baker before noon';
  expect(written(phone)).toBe(note);
  await phone.press('Send');
  const chat = given.platform.hosts.get(HOSTS.studio.hostId)?.state.chat('mira');
  await phone.until('Nothing came to Mira', () =>
    [...(chat?.messages ?? []), ...(chat?.queue.snapshot.deliveries ?? [])].some(
      ({ text }) => text === note,
    ),
  );

  await phone.press('New');
  await dictate('For nobody else');
  // Moving on to a new thread leaves the note without stopping the dictation by hand, so the app
  // has to let go of the microphone itself.
  await phone.press('New thread');
  await phone.until('The app went on listening out of sight', () => !speech.isHeard);
});
