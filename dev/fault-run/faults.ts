/*
 * Holds the things that can go wrong during a fault run, as functions looked up by name. Each gets
 * the shared world and the run's random source, disturbs the platform or the phone, usually waits
 * a random moment, and then undoes what it did. The promise it returns settles only after the
 * mending, which is what the runner waits for before it expects calm. Faults may overlap, so one
 * can mend what another has just broken.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { AGENT_TASKS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-tasks-v1';
import type { DevelopmentPlatform } from '../platform';
import type { FastTime } from './fast-time';
import type { Phone } from './phone';
import type { Random } from './random';
import type { Sender } from './sender';

/**
 * One object for the whole run: the faults change it, and the runner reads it at the end.
 */
export type World = {
  time: FastTime;
  platform: DevelopmentPlatform;
  phone: Phone;
  sender: Sender;
  hostIds: readonly string[];
  /** Answers of the account service. Each may have told of a session that nobody can end now. */
  lostAnswers: number;
};

/** Each ends with everything mended. */
export type Fault<Place> = {
  /**
   * Taken from a method, the function type has its parameters compared in both directions, so that
   * faults written for a smaller or larger place can be assigned to each other.
   */
  faultIn(place: Place, random: Random): void | Promise<void>;
}['faultIn'];

/** Where answers get lost. */
const LOSSY_PATHS = [
  ...['/v1/agents', '/v1/agents/mira/messages', '/v1/attachments', '/'],
  AGENT_TASKS_ROUTES.send,
];

/** What goes wrong around a phone, whichever phone that is. */
export const PLATFORM_FAULTS: Readonly<
  Record<string, Fault<Pick<World, 'platform' | 'hostIds' | 'lostAnswers'>>>
> = {
  async 'signal server gone'({ platform: { switches } }, random) {
    switches.cutSignal();
    await wait(random.integer(0, 500));
    switches.mendSignal();
  },
  async 'signal server stalled'({ platform: { switches } }, random) {
    switches.stallSignal();
    await wait(random.integer(0, 500));
    switches.mendSignal();
  },
  'host restarted'({ platform, hostIds }, random) {
    platform.switches.restartHost({ hostId: random.pick(hostIds) });
  },
  async 'host away'({ platform: { switches }, hostIds }, random) {
    // Picked once and kept, because the host that comes back has to be the one that was taken
    // away.
    const hostId = random.pick(hostIds);
    switches.takeHostOffline({ hostId });
    await wait(random.integer(0, 500));
    switches.bringHostBack({ hostId });
  },
  'host moved'({ platform, hostIds }, random) {
    platform.switches.moveHost({ hostId: random.pick(hostIds) });
  },
  'acknowledgements lost'({ platform, hostIds }, random) {
    platform.switches.repeatEvents({ hostId: random.pick(hostIds) });
  },
  async 'events lost'({ platform: { switches }, hostIds }, random) {
    const hostId = random.pick(hostIds);
    switches.loseEvents({ hostId, on: true });
    await wait(random.integer(200, 400));
    switches.loseEvents({ hostId, on: false });
    // The host sends them again, or says that some are missing, or does not even know.
    random.pick([switches.repeatEvents, switches.resetEvents, () => {}])({ hostId });
  },
  'answer of the host lost'({ platform, hostIds }, random) {
    const path = random.pick(LOSSY_PATHS);
    platform.switches.spoilNextRequest({ hostId: random.pick(hostIds), kind: 'lost', path });
  },
  'answer of the host late'({ platform, hostIds }, random) {
    const hostId = random.pick(hostIds);
    const path = `/v1/agents/${platform.hosts.get(hostId)?.state.agents[0]?.id}/queue`;
    const delayMs = random.integer(200, 800);
    platform.switches.spoilNextRequest({ hostId, kind: 'late', path, delayMs });
  },
  'answer of the account service lost'(world) {
    // The world is not destructured here: a number taken out of it would be a copy, and the count
    // would not reach the runner, which accepts up to this many open sessions at the end.
    world.lostAnswers += 1;
    world.platform.switches.spoilNextAnswer({ kind: 'lost' });
  },
};

/**
 * The runner picks by position among these keys, so adding, removing or moving an entry changes
 * which faults a seed gives. A name used again here would replace the platform fault of that name.
 */
export const FAULTS: Readonly<Record<string, Fault<World>>> = {
  ...PLATFORM_FAULTS,
  async 'path cut'({ phone: { network } }, random) {
    // Socket traffic is held during the cut and delivered in order by the mending, while packets
    // on the WebRTC routes are dropped.
    network.cut();
    // Only a long cut is noticed, after a good five seconds.
    await wait(random.pick([random.integer(0, 500), random.integer(5500, 8000)]));
    network.mend();
  },
  async 'network lost'({ phone: { network } }, random) {
    network.lose();
    await wait(random.integer(0, 500));
    network.regain();
  },
  'network changed'({ phone: { network } }) {
    // Nothing needs mending: the new network is up at once, and what was opened in the old one
    // stays dead.
    network.change();
  },
  async 'app in the background'({ phone: { manager } }, random) {
    manager.setForeground(false);
    await wait(random.integer(0, 500));
    manager.setForeground(true);
  },
  'app ended': ({ sender }) => sender.restartApp(),
  async 'phone asleep'({ phone: { manager }, time }, random) {
    manager.setForeground(false);
    await wait(10);
    // Between twenty seconds and five minutes. The runner forgives a message broken off halfway
    // only if there was such a sleep shortly before.
    time.sleep(random.integer(20_000, 300_000));
    manager.setForeground(true);
  },
  async 'signal server answers twice'(
    { platform: { switches }, phone: { manager, hosts } },
    random,
  ) {
    // Has to be on before the link is made anew, so that the new link is the one to meet the
    // doubled answer.
    switches.doubleReady({ on: true });
    const host = random.pick(hosts);
    manager.disconnect(host.hostId);
    manager.connect(host);
    await wait(random.integer(100, 500));
    switches.doubleReady({ on: false });
  },
  'host connected anew'({ phone: { manager, hosts } }, random) {
    const host = random.pick(hosts);
    manager.disconnect(host.hostId);
    manager.connect(host);
  },
};
