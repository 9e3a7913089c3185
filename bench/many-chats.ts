/*
 * Runs any piece of work on a server with few chats and on one with many, in turns on the same
 * signed-in page. The caller's work has to return its own cost in milliseconds, as nothing is
 * timed here.
 */
import type { Page } from '@playwright/test';
import { HOSTS, type HostSample } from '../dev/sample/hosts';
import { comparedInTurns } from './measure';
import { inSignedInApp } from './signed-in-app';

const FEW = { host: HOSTS.boathouse, count: 20 };
const MANY = { host: HOSTS.studio, count: 1000 };

/** What something costs on a server with 1,000 chats, beside what it costs on one with 20. */
export async function comparedWithFewChats(
  rounds: number,
  work: (page: Page, host: HostSample) => Promise<number>,
): Promise<string> {
  // The server with 20 chats is the reference, so a ratio of 1 means that 1,000 chats cost no
  // more.
  const { time, reference, ratio } = await inSignedInApp(
    ({ switches }) => {
      for (const { host, count } of [FEW, MANY]) {
        switches.fillChats({ hostId: host.hostId, count });
      }
    },
    (page) =>
      comparedInTurns(
        rounds,
        () => work(page, FEW.host),
        () => work(page, MANY.host),
      ),
  );
  return `${ratio.toFixed(2)} × the same with 20 (${time.toFixed(1)} ms, ${reference.toFixed(1)} ms)`;
}
