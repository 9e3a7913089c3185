import { setTimeout as wait } from 'node:timers/promises';
import type { SourceKey } from '#/source-texts/en';
import { sourceText } from '#/source-texts/source-text';
import { startPlatform } from '../platform';
import { HOSTS } from '../sample/hosts';
import type { FastTime } from './fast-time';
import { FAULTS, type World } from './faults';
import { startPhone } from './phone';
import { createRandom } from './random';
import { Sender } from './sender';
import { Work } from './work';

/** From the last fault until everything has to be well again. */
const RECOVERY_LIMIT_MS = 30_000;
/** For what takes a moment. */
const MOMENT_MS = 5000;
/** Bytes per second. */
const TRANSFER_RATE = 5_000_000;

const FAIR_ENDS: SourceKey[] = [
  'error.remote.appInBackground',
  'error.remote.channelNotOpen',
  // A host that has forgotten the connection answers with another certificate.
  'error.remote.connectionDropped',
  'error.remote.desktopDidNotConnect',
  'error.remote.desktopOffline',
  'error.remote.desktopRequestTimeout',
  'error.remote.desktopRestoreNeeded',
  'error.remote.eventStreamGap',
  'error.remote.iceDisconnected',
  'error.remote.iceFailed',
  'error.remote.signalClosed',
  'error.remote.signalOffline',
  'error.remote.ticketInvalidOrExpired',
];
/** Why the faults may end a connection. For any other reason, the phone itself went wrong. */
const FAIR_REASONS: readonly string[] = FAIR_ENDS.map((key) => sourceText(key));
/** A phone that slept in the middle of a message has given up its first half. */
const SLEPT_THROUGH = 'The WebRTC payload fragments are not contiguous.';

const hostIds = [HOSTS.studio.hostId, HOSTS.workshop.hostId];

export type FaultRunReport = { problems: string[]; counts: Work['counts'] & Sender['counts'] };

/** Lets a phone work with two hosts while one thing after another goes wrong. */
export async function runFaults(
  time: FastTime,
  seed: number,
  faults: number,
  /** Is told what the links tell, with the faults between. */
  log: (line: string) => void = () => {},
): Promise<FaultRunReport> {
  const platform = await startPlatform({});
  for (const hostId of hostIds) {
    platform.switches.slowTransfers({ hostId, bytesPerSecond: TRANSFER_RATE });
  }
  await time.until(
    () => hostIds.every((hostId) => platform.registry.get(hostId)?.online),
    MOMENT_MS,
  );
  // The other one does not tell when a message comes twice.
  platform.switches.changeHostAge({ hostId: HOSTS.workshop.hostId, age: 'oldest' });
  const slips: string[] = [];
  const phone = await startPhone(platform.accountOrigin, hostIds, (line) => {
    log(line);
    const reason = /peer failed: (.*)/.exec(line)?.[1];
    if (reason === undefined || FAIR_REASONS.includes(reason)) return;
    if (reason === SLEPT_THROUGH && time.hasSlept(MOMENT_MS)) return;
    slips.push(`A connection ended: ${reason}`);
  });
  const { manager, network } = phone;
  const sender = new Sender(platform, phone, createRandom(-seed - 0.5));
  const world: World = { time, platform, phone, sender, hostIds, lostAnswers: 0 };
  const work = new Work(world, createRandom(-seed));
  const { problems } = work;

  const isOnline = () => hostIds.every((hostId) => manager.status(hostId).phase === 'online');
  const hasOpen = (count: number) =>
    network.open.sockets === count && network.open.connections === count;

  /** With nothing left to disturb them, both links have to find their way back. */
  async function expectCalm(): Promise<void> {
    work.pause();
    sender.pause();
    const isCalm = () => isOnline() && work.waiting.length === 0 && hasOpen(hostIds.length);
    if (!(await time.until(isCalm, RECOVERY_LIMIT_MS))) {
      const phases = hostIds.map((hostId) => manager.status(hostId).phase);
      const { sockets, connections } = network.open;
      problems.push(`No calm: ${phases}, ${sockets} sockets, ${connections} connections`);
      problems.push(...work.waiting.map((name) => `${name} has no end`));
    }
    work.tellAll();
    if (!(await time.until(() => work.isUpToDate, RECOVERY_LIMIT_MS)))
      problems.push('The last events are missing, or not acknowledged');
    work.checkWrites();
    if (!(await time.until(() => sender.finish(), RECOVERY_LIMIT_MS))) {
      problems.push('Unsent messages are left over', ...sender.waiting);
    }
    sender.check();
  }

  const random = createRandom(seed);
  work.start();
  void sender.start();
  let running: Promise<void>[] = [];
  for (let count = 1; count <= faults; count++) {
    const name = random.pick(Object.keys(FAULTS));
    log(`==== ${count}: ${name}`);
    running.push(
      Promise.resolve(FAULTS[name]?.(world, random)).then(() => log(`==== ${count} mended`)),
    );
    // Some come on top of each other, some when all is well again.
    const next = random.pick(['at once', 'soon', 'soon', 'soon', 'when online', 'when calm']);
    if (next === 'soon') await wait(random.integer(0, 400));
    if (next === 'when online') await time.until(isOnline, MOMENT_MS);
    if (next === 'when calm' || count === faults) {
      await Promise.all(running);
      running = [];
      await expectCalm();
      log(`==== calm, ${problems.length} problems`);
      work.start();
      void sender.start();
    }
  }
  work.pause();
  sender.pause();

  manager.disposeAll();
  if (!(await time.until(() => hasOpen(0), MOMENT_MS))) {
    problems.push(`Left over: ${JSON.stringify(network.open)}`);
  }
  if (!(await time.until(() => platform.sessions.open <= world.lostAnswers, MOMENT_MS))) {
    problems.push(`Left over: ${platform.sessions.open} sessions`);
  }
  await platform.close();
  return {
    problems: [...problems, ...sender.problems, ...slips],
    counts: { ...work.counts, ...sender.counts },
  };
}
