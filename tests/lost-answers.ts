import { setTimeout as wait } from 'node:timers/promises';
import type { BrowserContext } from '@playwright/test';
import { LONGEST_ANSWER_MS } from '#/shared/lib/within-time';
import type { DevelopmentPlatform } from '../dev/platform';
import { sendToApp } from './elements';

/** Answers to what the app asks at the same time are still on their way. */
const OTHERS_MS = 200;

/** The app takes an answer for lost after 20 seconds. Here it does so soon after a host has lost one. */
export async function skipWaitsForAnswers(
  context: BrowserContext,
  platform: DevelopmentPlatform,
): Promise<void> {
  await context.addInitScript((limitMs) => {
    const { setTimeout: start, clearTimeout: stop } = window;
    const waits = new Map<number, () => void>();
    const giveUp = (timer: number) => {
      const action = waits.get(timer);
      waits.delete(timer);
      action?.();
    };
    const startTimer = (action: () => void, delayMs?: number, ...rest: unknown[]): number => {
      if (delayMs !== limitMs) return start(action, delayMs, ...rest);
      const timer = start(() => giveUp(timer), limitMs);
      waits.set(timer, action);
      return timer;
    };
    const stopTimer = (timer?: number) => {
      if (timer !== undefined) waits.delete(timer);
      stop(timer);
    };
    Object.assign(window, { setTimeout: startTimer, clearTimeout: stopTimer });
    let lost: number[] = [];
    window.addEventListener('answerlost', () => {
      lost = [...waits.keys()];
    });
    window.addEventListener('otheranswersthere', () => lost.forEach(giveUp));
  }, LONGEST_ANSWER_MS);
  for (const { faults } of platform.hosts.values()) {
    // A page that is just being left waits for nothing.
    const tell = (name: string) =>
      Promise.allSettled(context.pages().map((page) => sendToApp(page, name)));
    faults.answerLost = async () => {
      await tell('answerlost');
      await wait(OTHERS_MS);
      await tell('otheranswersthere');
    };
  }
}

/** For a flow in which something happens while the app still waits. */
export function waitForAnswers({ hosts }: DevelopmentPlatform): void {
  for (const { faults } of hosts.values()) faults.answerLost = () => {};
}
