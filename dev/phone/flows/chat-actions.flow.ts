/*
 * Follows text that changes hands in a chat: given by another screen, taken back from an unsent
 * message, or turned into an answer. The flows make requests late or let them fail on the host,
 * then check that the words end up in one place, neither lost nor doubled. The last flow looks at
 * the same chat as someone who may only read.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect } from 'vitest';
import type * as handover from '#/features/composer/model/composer-request';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow } from './flow';
import { sendInVain, startSignedIn } from './steps';

const { hostId } = HOSTS.studio;
const MIRA = { hostId, agentId: 'mira' };

const written = (phone: Phone, agent: string) => phone.find(`Message ${agent}`)[0]?.value;

/** Leaves one of the three questions to be answered. */
async function skipQuestions(phone: Phone): Promise<void> {
  for (const name of ['Next question', 'Next question', 'Skip', 'Skip']) await phone.press(name);
}

flow('what another screen hands over is in its own chat, and there once', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press(/^Open the chat with Mira,/);
  await phone.see('Message Mira');
  const file = join(phone.memory.folder, 'notes.txt');
  writeFileSync(file, 'Two seats by the window');
  const { requestComposerText } = phone.module<typeof handover>(
    'src/features/composer/model/composer-request.ts',
  );
  // The promise ends when the app calls release, so the flow goes on only after the files were
  // taken over.
  await new Promise<void>((release) => {
    const files = [{ uri: `file://${file}`, name: 'notes.txt' }];
    requestComposerText({ serverId: hostId, agentId: 'otto', text: 'Book it', files, release });
    // The text is meant for Otto, so the open chat with Mira may not pick it up.
    expect(written(phone, 'Mira')).toBe('');
    // Nothing waits for these steps here; release is what ends the wait.
    void phone.back().then(() => phone.press(/^Open the chat with Otto,/));
  });
  await phone.see('Remove notes.txt');
  expect(written(phone, 'Otto')).toBe('Book it');
  await phone.press('Send');
  await phone.seeNo('Remove notes.txt');
  // Opening the chat again would show the text a second time if the request were still kept.
  await phone.back();
  await phone.press(/^Open the chat with Otto,/);
  await phone.see('Message Otto');
  expect(written(phone, 'Otto')).toBe('');
});

flow('an answer that came too late stands before what was taken back since', async (given) => {
  const { switches, hosts } = given.platform;
  const chat = hosts.get(hostId)?.state.chat('mira');
  const phone = await startSignedIn(given);
  await phone.press(/^Open the chat with Mira,/);
  // This message stays unsent on the phone, to be taken back while the answer is on its way.
  await sendInVain(phone, given, 'And a window seat');

  switches.playScene({ ...MIRA, scene: 'questions' });
  await skipQuestions(phone);
  await phone.press('Answer in your own words');
  await phone.fill('Message Mira', 'Coffee');
  // The phone may not learn that the question is settled, or it would not send its answer any
  // more.
  switches.loseEvents({ hostId, on: true });
  const requestId = chat?.messages.at(-1)?.questionPrompt?.requestId ?? '';
  switches.settleQuestion({ hostId, requestId, answers: { seats: ['None'] } });
  // The answer takes 1.5 seconds to fail. Meanwhile the unsent message is taken back into the
  // field, and the answer then has to go before it, on a line of its own.
  switches.spoilNextRequest({ hostId, path: '/v1/prompts', kind: 'late', delayMs: 1500 });
  await phone.press('Send');
  await phone.press('And a window seat');
  await phone.press('Edit');
  await phone.until(
    'The answer was lost',
    () => written(phone, 'Mira') === 'Coffee\nAnd a window seat',
  );
});

flow(
  'an unsent message stays with the user until the host has the answer made of it',
  async (given) => {
    const { switches, hosts } = given.platform;
    const phone = await startSignedIn(given);
    await phone.press(/^Open the chat with Mira,/);
    await sendInVain(phone, given, 'Tea for Léa');

    switches.playScene({ ...MIRA, scene: 'questions' });
    await skipQuestions(phone);
    await phone.press('Tea for Léa');
    await phone.press('Edit');
    // The words in the field now become the answer, though the host has neither them nor the
    // message they came from.
    await phone.press('Answer in your own words');
    switches.spoilNextRequest({ hostId, path: '/v1/prompts', kind: 'error', status: 500 });
    await phone.press('Send');
    await phone.see('Retry');
    // Leaving and coming back shows that the text is kept and not just still on the screen.
    await phone.back();
    await phone.press(/^Open the chat with Mira,/);
    await phone.see('Tea for Léa');
    const { messages = [] } = hosts.get(hostId)?.state.chat('mira') ?? {};
    // The host may not have got the words as an ordinary message either.
    expect(messages.filter(({ text }) => text === 'Tea for Léa')).toEqual([]);
  },
);

flow('who may only read is told so where others answer', async (given) => {
  const phone = await startSignedIn(given, 'chiyo@example.com');
  await phone.press(/^Open the chat with Otto,/);
  await phone.press('Request for your approval: Run a command?');
  // The chat beneath says the same.
  await phone.see('Close');
  await phone.see(/^You can read this chat\./);
  expect(phone.find('Allow')).toEqual([]);
  await phone.back();
  await phone.hold('Please get the March receipts in order.');
  await phone.see('Copy');
  expect(phone.find('Reply')).toEqual([]);
});
