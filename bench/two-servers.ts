/*
 * Compares how long a page takes to open on a server that holds many things and on one that holds
 * few. The caller says what to fill in and how to time one opening; this code fills both servers,
 * takes the turns and words the result.
 */
import type { Page } from '@playwright/test';
import type { DevelopmentPlatform } from '../dev/platform';
import { HOSTS, type HostSample } from '../dev/sample/hosts';
import { comparedInTurns } from './measure';
import { inSignedInApp } from './signed-in-app';

const ROUNDS = 8;
const FEW = 20;

type Filling = { hostId: string; count: number };

/** How long a page takes to open on a server that holds many things, beside another one with 20. */
export async function comparedOnServers(
  many: number,
  fill: (switches: DevelopmentPlatform['switches'], filling: Filling) => void,
  openingTime: (page: Page, host: HostSample) => Promise<number>,
): Promise<string> {
  const { boathouse, studio } = HOSTS;
  // Both servers are opened in the same page, so `openingTime` has to leave it where it found it.
  const { time, reference, ratio } = await inSignedInApp(
    ({ switches }) => {
      switches.fillChats({ hostId: boathouse.hostId, count: 10 });
      fill(switches, { hostId: boathouse.hostId, count: FEW });
      fill(switches, { hostId: studio.hostId, count: many });
    },
    (page) =>
      comparedInTurns(
        ROUNDS,
        () => openingTime(page, boathouse),
        () => openingTime(page, studio),
      ),
  );
  return `${ratio.toFixed(2)} × the same with ${FEW} (${time.toFixed(0)} ms, ${reference.toFixed(0)} ms)`;
}
