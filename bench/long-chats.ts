/*
 * Compares a very long chat with a short one in three ways: opening it, scrolling it and receiving
 * an answer. Each chat gets its own page, on which all messages are loaded first. Opening is timed
 * in the page, while the other two count how long the main thread works. All three are measured in
 * one go, and the separate measures read their results from it.
 */
import type { Page } from '@playwright/test';
import type { AgentChat } from '../dev/host/conversation/state/agent-chat';
import { HOSTS } from '../dev/sample/hosts';
import { button, chatRow } from '../tests/elements';
import { mainThreadWork } from './gallery-pages';
import { comparedInTurns, type Measure } from './measure';
import { inSignedInApp } from './signed-in-app';

// The chat with an agent that has written 10,000 messages beside one with 100, all of them loaded.

const { hostId } = HOSTS.studio;
const SHORT = { agentId: 'new-log', name: 'Jette' };
const LONG = { agentId: 'log', name: 'Fiete' };
const ROUNDS = 5;
const OPENINGS = 3;
const SETTLING_MS = 200;
const SCROLL_STEPS = 40;
const SCROLL_PIXELS = 150;
const STEP_MS = 16;
const ANSWER = 'The ferry leaves at seven, and the gulls know it before the captain. '.repeat(3);

type OpenChat = { page: Page; chat: AgentChat; name: string };

/** From the touch until the latest message is on the screen, in milliseconds. */
async function openingTime({ page, name }: OpenChat): Promise<number> {
  await page.bringToFront();
  let total = 0;
  // Each ends with a frame: the mean of a few is finer than that.
  for (let opening = 0; opening < OPENINGS; opening += 1) {
    // Expects the chat to be open and leaves it open again, so openings can follow one another and
    // the other measurements find it there.
    await button(page, 'Back').click();
    total += await chatRow(page, name).evaluate(async (row: HTMLElement) => {
      // This collection is live: its length grows by itself when the chat adds its list. The count
      // from before the click therefore tells a new list from one that was already there.
      const lists = document.getElementsByClassName('legend-list-content-container');
      const listsBefore = lists.length;
      const start = performance.now();
      row.click();
      let lastText: Element | undefined;
      do {
        await new Promise(requestAnimationFrame);
        const list = lists.length > listsBefore ? [...lists].at(-1) : undefined;
        // The last text in the list stands for the latest message.
        lastText = [...(list?.querySelectorAll('[dir=auto]') ?? [])].at(-1);
      } while (!lastText?.checkVisibility({ opacityProperty: true }));
      return performance.now() - start;
    });
    await page.waitForTimeout(SETTLING_MS);
  }
  return total / OPENINGS;
}

async function scrollingWork({ page }: OpenChat): Promise<number> {
  await page.mouse.move(200, 400);
  const { busy } = await mainThreadWork(page, async () => {
    for (let step = 0; step < SCROLL_STEPS; step += 1) {
      // Up and down again, so that every round is the same.
      await page.mouse.wheel(0, step < SCROLL_STEPS / 2 ? -SCROLL_PIXELS : SCROLL_PIXELS);
      await page.waitForTimeout(STEP_MS);
    }
  });
  // The work is counted in seconds and handed on in milliseconds.
  return busy * 1000;
}

async function streamingWork({ page, chat }: OpenChat): Promise<number> {
  const { busy } = await mainThreadWork(page, async () => {
    chat.play((turn) => turn.say(ANSWER));
    // Asks every 200 ms whether the turn is over. These waits hardly add to the result, as only
    // the work of the main thread counts.
    while (chat.turnMembers) await page.waitForTimeout(SETTLING_MS);
  });
  return busy * 1000;
}

/** Reads a conversation back to its beginning, page by page, and comes back to its end. */
export async function loadAll(page: Page): Promise<void> {
  // Being attached is enough, since the button may lie outside the visible part of the list.
  await button(page, 'Show earlier messages').waitFor({ state: 'attached' });
  await page.evaluate(async () => {
    const list = [...document.getElementsByClassName('legend-list-content-container')].at(-1);
    // Goes back to the top in every frame, because earlier messages that arrive can move the list
    // away from it. It ends when the list no longer offers any.
    while (/earlier messages/.test(list?.textContent ?? '')) {
      list?.parentElement?.scrollTo({ top: 0 });
      await new Promise(requestAnimationFrame);
    }
  });
  const toLatest = button(page, 'Go to the latest message');
  await toLatest.click();
  await toLatest.waitFor({ state: 'hidden' });
}

const VALUES = {
  opening: openingTime,
  scrolling: scrollingWork,
  'an answer arrives': streamingWork,
};

/** By what was measured. Loading all takes longest: it is done once for all. */
const measureAll = () =>
  inSignedInApp(
    () => {},
    async (first, url, platform) => {
      const open = async ({ agentId, name }: typeof LONG): Promise<OpenChat> => {
        const chat = platform.hosts.get(hostId)?.state.chat(agentId);
        if (!chat) throw new Error('The host is not running.');
        // A page in the same context shares the sign-in of the first one.
        const page = await first.context().newPage();
        await page.goto(url);
        await chatRow(page, name).click();
        await loadAll(page);
        return { page, chat, name };
      };
      const short = await open(SHORT);
      const long = await open(LONG);
      const results = new Map<string, string>();
      // Backwards, so that opening comes last: it leaves the chat, while the other two need the
      // page as loading all has left it.
      for (const [name, measure] of Object.entries(VALUES).reverse()) {
        const { time, reference, ratio } = await comparedInTurns(
          ROUNDS,
          () => measure(short),
          () => measure(long),
        );
        const times = `${time.toFixed(0)} ms, ${reference.toFixed(0)} ms`;
        results.set(name, `${ratio.toFixed(2)} × the same with 100 (${times})`);
      }
      return results;
    },
  );

/**
 * Holds the promise and not the results, so whichever measure runs first starts the work and the
 * others wait for the same one. If it fails, it fails for all of them.
 */
let results: ReturnType<typeof measureAll> | undefined;

export const longChatMeasures: Measure[] = Object.keys(VALUES).map((name) => ({
  name: `Chat with 10,000 messages: ${name}`,
  async run() {
    results ??= measureAll();
    return (await results).get(name) ?? '';
  },
}));
