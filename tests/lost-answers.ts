import type { BrowserContext } from '@playwright/test';
import { LONGEST_ANSWER_MS } from '#/shared/lib/within-time';
import type { DevelopmentPlatform } from '../dev/platform';
import { sendToApp } from './elements';

/** The app takes an answer for lost after 20 seconds. Here it does so as soon as a host has lost one. */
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
    window.addEventListener('answerlost', () => [...waits.keys()].forEach(giveUp));
  }, LONGEST_ANSWER_MS);
  for (const { faults } of platform.hosts.values()) {
    faults.answerLost = () => {
      // A page that is just being left waits for nothing.
      for (const page of context.pages()) void sendToApp(page, 'answerlost').catch(() => {});
    };
  }
}

/** For a flow in which something happens while the app still waits. */
export function waitForAnswers({ hosts }: DevelopmentPlatform): void {
  for (const { faults } of hosts.values()) faults.answerLost = () => {};
}
