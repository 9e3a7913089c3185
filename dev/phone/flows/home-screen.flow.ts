/*
 * Follows what the app leaves outside of itself for the agent opened last: quick actions, entries
 * in the share sheet and files. These have to outlast a restart and be gone after signing out. The
 * phone's memory is taken once and stays valid across the restart.
 */
import { readdirSync } from 'node:fs';
import { expect } from 'vitest';
import type { Phone } from '../phone';
import { flow } from './flow';
import { signOut, startSignedIn } from './steps';

/** The pictures of agents, and the directory of the share extension. */
const filesForOthers = ({ memory }: Phone) =>
  readdirSync(memory.folder, { recursive: true, encoding: 'utf8' }).filter((path) =>
    /share-(extension|shortcut).*\.(png|json)$/.test(path),
  );

flow(
  'the agent opened last is on the home screen and in the share sheet, until the user signs out',
  async (given) => {
    const phone = await startSignedIn(given);
    const { memory } = phone;
    await phone.press(/^Open the chat with Mira,/);
    await phone.until('Mira was not on the home screen', () =>
      memory.quickActions.includes('chat:mira'),
    );
    await phone.until('There were no pictures', () => filesForOthers(phone).length > 2);
    if (given.system === 'android') {
      await phone.until('Mira was not in the share sheet', () => memory.shareSheet[0] === 'Mira');
    }

    await phone.restart();
    // Two quick actions follow each other at once, and the later one has to decide which screen
    // ends up on top.
    await phone.tapQuickAction('search');
    await phone.tapQuickAction('chat:mira');
    await phone.until(
      'The chat did not open',
      () => phone.screens.at(-1)?.name === 'chat/[agentId]',
    );

    await phone.press('Back');
    await signOut(phone);
    // None of these checks waits, so everything has to be cleared by the time that signing out is
    // done.
    expect(memory.quickActions).toEqual([]);
    expect(memory.shareSheet).toEqual([]);
    expect(filesForOthers(phone)).toEqual([]);
    expect([...memory.secrets.keys()].join()).not.toContain('share-extension');
  },
);
