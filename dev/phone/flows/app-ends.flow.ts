/*
 * Ends the app at awkward moments and checks that what was written survives. momentsOf copies the
 * folder of the phone before each watched file change during an action, and goOnFrom puts one such
 * copy back and restarts the app on it. One send is thus tried again from the states it passed
 * through on disk. The other two flows restart on the files as they are, after a trip to the
 * background.
 */
import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished } from 'vitest';
import { AGENT_TASKS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-tasks-v1';
import type * as PhoneFiles from '#/platform/files';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow } from './flow';
import { startSignedIn } from './steps';

const { hostId } = HOSTS.studio;
const INPUT = 'Message Mira';
const PICTURE = 'dev/host/sample/files/seagull.png';

/**
 * A field that is not on the screen counts as empty, too.
 */
const written = (phone: Phone) => phone.find(INPUT)[0]?.value ?? '';

/** Copies of all that the phone keeps, one before each change that the app makes to its files meanwhile. */
async function momentsOf(phone: Phone, act: () => Promise<void>): Promise<string[]> {
  const moments: string[] = [];
  const remember = () => {
    const moment = mkdtempSync(join(tmpdir(), 'moment-'));
    onTestFinished(() => rmSync(moment, { recursive: true }));
    cpSync(phone.memory.folder, moment, { recursive: true });
    moments.push(moment);
  };
  const { files } = phone.module<typeof PhoneFiles>('src/platform/files.ts');
  // The plain functions are kept both for the wrappers to call and to be put back after the
  // action.
  const { writeText, move, copyAsync } = files;
  const after = <Args extends unknown[], Result>(change: (...args: Args) => Result) => {
    return (...args: Args) => {
      // The copy comes before the change, as if the app had ended just short of it. Three changes
      // give three copies here, and the last remember() adds a fourth with all of them done.
      remember();
      return change(...args);
    };
  };
  // The wrappers sit on the shared object itself, so calls that go through it are noticed.
  Object.assign(files, {
    writeText: after(writeText),
    move: after(move),
    copyAsync: after(copyAsync),
  });
  await act();
  Object.assign(files, { writeText, move, copyAsync });
  remember();
  return moments;
}

/** Ends the app as it was then, and starts it again. */
async function goOnFrom(moment: string, phone: Phone): Promise<void> {
  // The app has to be down before its folder is swapped, or it could still write into the new one.
  await phone.end();
  // Copying merges folders, so files that are newer than the moment would stay if the old folder
  // were not removed.
  rmSync(phone.memory.folder, { recursive: true });
  cpSync(moment, phone.memory.folder, { recursive: true });
  await phone.restart();
}

flow('a message that leaves with a file is never lost, whenever the app ends', async (given) => {
  const phone = await startSignedIn(given);
  const openChat = () => phone.press(/^Open the chat with Mira,/);
  await openChat();
  phone.offline();
  phone.pick(PICTURE);
  await phone.press('Add to the message');
  await phone.press('Photos');
  await phone.see('Replace: seagull.png');
  await phone.fill(INPUT, 'Look at this');
  await phone.background();
  await phone.foreground();
  const send = async () => {
    await phone.press('Send');
    // The copying stops when this action ends, so it waits until the text has left the field.
    await phone.until('The text stayed', () => written(phone) === '');
  };
  const sending = await momentsOf(phone, send);
  for (const moment of sending) {
    await goOnFrom(moment, phone);
    await openChat();
    // Depending on the moment, the words are still in the field or already a message; describe()
    // may show them either way.
    await phone.until('The words are gone', () => /Look at this/.test(phone.describe()));
  }
  // The phone now goes on from the last copy, made when the send was through, so the field has to
  // be empty.
  await phone.see('seagull.png');
  expect(written(phone)).toBe('');

  await phone.hold('Look at this');
  await phone.press('Edit');
  await phone.fill(INPUT, 'Look at that');
  await phone.background();
  await phone.foreground();
  // The list is made once, before the first restart, so the edit is sent a single time and then
  // gone through moment by moment.
  for (const moment of await momentsOf(phone, send)) {
    await goOnFrom(moment, phone);
    await openChat();
    await phone.until('The new words are gone', () => /Look at that/.test(phone.describe()));
    expect(phone.describe()).not.toContain('Look at this');
  }
  phone.online();
  const chat = given.platform.hosts.get(hostId)?.state.chat('mira');
  const arrived = () => chat?.conversation.messages.find(({ text }) => text === 'Look at that');
  const message = await phone.until('It never arrived', arrived);
  expect(message.attachments?.map(({ name }) => name)).toEqual(['seagull.png']);
});

flow(
  'a note that was begun goes on after the app has ended, unless it was discarded',
  async (given) => {
    const phone = await startSignedIn(given);
    const note = async () => {
      await phone.see(/^Open the chat with Mira/);
      await phone.press('New');
      return (await phone.see('Note'))[0]?.value;
    };
    expect(await note()).toBe('');
    await phone.fill('Note', 'Buy flags');
    await phone.background();
    await phone.restart();
    expect(await note()).toBe('Buy flags');
    await phone.press('Back');
    await phone.press('Discard');
    await phone.seeNo('Note');
    await phone.restart();
    expect(await note()).toBe('');
  },
);

flow('new words for what a thread has sent back outlast the app', async (given) => {
  const phone = await startSignedIn(given);
  const openThread = async () => {
    await phone.press(/^Open the chat with Mira,/);
    await phone.press(/^(Chat options|Options for Mira)/);
    await phone.press(/^Press list for Tuesday/);
  };
  await openThread();
  const { switches } = given.platform;
  // The refused request makes the thread give back the text. The flow then changes it, and the
  // change has to outlast the restart, not the text that was given back.
  switches.spoilNextRequest({ hostId, path: AGENT_TASKS_ROUTES.send, kind: 'error', status: 400 });
  await phone.fill(INPUT, 'First');
  await phone.press('Send');
  await phone.until('The text has not come back', () => written(phone) === 'First');
  await phone.fill(INPUT, 'First of all');
  await phone.background();
  await phone.restart();
  await openThread();
  await phone.until('The new words are gone', () => written(phone) === 'First of all');
});
