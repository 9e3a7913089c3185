import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import { mainThreadWork, withGalleryPages } from './gallery-pages';
import { loadAll } from './long-chats';
import { comparedInTurns, type Measure } from './measure';
import { inSignedInApp } from './signed-in-app';

/** Fits on one line, also between the buttons of a chat. */
const TEXT = 'The quick brown fox jumps.';
const ROUNDS = 15;
const LETTER_MS = 17;

/** The work for one letter, in milliseconds. */
export async function typingWork(
  page: Page,
  input = page.getByRole('textbox').first(),
): Promise<number> {
  await input.fill('');
  const { busy } = await mainThreadWork(page, async () => {
    for (const letter of TEXT) {
      await page.keyboard.type(letter);
      await page.waitForTimeout(LETTER_MS);
    }
  });
  return (busy * 1000) / TEXT.length;
}

/** In a chat whose messages are all loaded, beside an input that nothing follows. */
async function measure(): Promise<string> {
  const { time, ratio } = await withGalleryPages(['long-chat?count=100'], (bare) =>
    inSignedInApp(
      () => {},
      async (chat, url) => {
        await chat.goto(`${url}/chat/log?serverId=${HOSTS.studio.hostId}`);
        await loadAll(chat);
        return comparedInTurns(
          ROUNDS,
          () => typingWork(bare),
          () => typingWork(chat),
        );
      },
    ),
  );
  return `${ratio.toFixed(2)} × one in a bare input (${time.toFixed(1)} ms)`;
}

export const composerMeasures: Measure[] = [
  { name: 'A letter in a chat with 10,000 messages', run: measure },
];
