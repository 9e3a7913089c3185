import type { PromptAnswers } from '#/contracts/conversation/question-prompts';
import type { CurrentEvent } from '#/contracts/team-protocol/adapters/adapter-base-layer';
import type { RequestId } from '#/contracts/values/value-guards';
import type { RequestFault } from '../host/faults';
import type { DevelopmentHost } from '../host/host';
import { HOST_AGES, type HostAge } from '../host/sample/host-content';
import { administrationSwitches } from './administration-switches';
import { browserSwitches } from './browser-switches';
import { chatSwitches } from './chat-switches';
import { connectorSwitches } from './connector-switches';
import { crowdSwitches } from './crowd-switches';
import { workSwitches } from './work-switches';

type OneHost = { hostId: string };

/** What can be done to a running host. Its way to the signal server has switches of its own. */
export function hostSwitches(hosts: ReadonlyMap<string, DevelopmentHost>) {
  const running = (hostId: string): DevelopmentHost => {
    const host = hosts.get(hostId);
    if (!host) throw new Error(`No host "${hostId}" is running.`);
    return host;
  };
  return {
    ...chatSwitches(running),
    ...browserSwitches(running),
    ...workSwitches(running),
    ...crowdSwitches(running),
    ...administrationSwitches(running),
    ...connectorSwitches(running),

    restartHost: ({ hostId }: OneHost) => running(hostId).restart(),

    /** Counts from a phone's next connection on, as after an update. */
    changeHostAge({ hostId, age }: OneHost & { age: HostAge }) {
      if (!HOST_AGES.includes(age)) throw new Error(`A host is ${HOST_AGES.join(', ')}.`);
      running(hostId).age = age;
    },
    demandNewerApp({ hostId, on }: OneHost & { on: boolean }) {
      running(hostId).state.needsNewerApp = on;
    },
    /** The host allows by itself whatever its agents want to do. */
    approveEverything({ hostId, on }: OneHost & { on: boolean }) {
      running(hostId).state.approvesEverything = on;
    },
    /** Any change that a phone can make, as if another one had made it. */
    actAsMember({
      hostId,
      email,
      path,
      body = {},
      method = 'POST',
    }: OneHost & { email: string; path: string; body?: unknown; method?: string }) {
      return running(hostId).actAs(email, method, path, body);
    },
    renameHost({ hostId, name }: OneHost & { name: string }) {
      const { registered, state } = running(hostId);
      registered.name = name;
      state.identityChanged();
    },

    /** An error, or no answer at all, for the next request to the host. */
    spoilNextRequest: ({ hostId, ...fault }: OneHost & RequestFault) =>
      running(hostId).faults.add(fault),

    /** Without a rate, files leave the host as fast as they can. */
    slowTransfers({ hostId, bytesPerSecond }: OneHost & { bytesPerSecond?: number }) {
      running(hostId).faults.bytesPerSecond = bytesPerSecond ?? Number.POSITIVE_INFINITY;
    },

    /** From a phone's next connection on. Without a rate, nothing holds it back. */
    slowUploads({ hostId, bytesPerSecond }: OneHost & { bytesPerSecond?: number }) {
      running(hostId).faults.incomingBytesPerSecond = bytesPerSecond ?? Number.POSITIVE_INFINITY;
    },

    sendEvent({ hostId, event, times = 1 }: OneHost & { event: CurrentEvent; times?: number }) {
      for (let sent = 0; sent < times; sent++) running(hostId).tell(event);
    },

    loseEvents({ hostId, on }: OneHost & { on: boolean }) {
      running(hostId).faults.losesEvents = on;
    },
    notifyOpenApps({ hostId, on }: OneHost & { on: boolean }) {
      running(hostId).faults.notifiesOpenApps = on;
    },
    repeatEvents({ hostId }: OneHost) {
      for (const { events } of running(hostId).phones) events.repeat();
    },
    resetEvents({ hostId }: OneHost) {
      for (const { events } of running(hostId).phones) events.reset();
    },

    /** As somebody at the host's own screen would. */
    settleApproval({
      hostId,
      requestId,
      decision,
    }: OneHost & { requestId: RequestId; decision: 'accept' | 'decline' }) {
      running(hostId).state.requests.settleApproval(requestId, decision);
    },
    settleTakeover({
      hostId,
      requestId,
      decision,
    }: OneHost & { requestId: RequestId; decision: 'complete' | 'cancel' }) {
      running(hostId).state.requests.settleTakeover(requestId, decision);
    },
    /** Without answers, the questions are cancelled. */
    settleQuestion({
      hostId,
      requestId,
      answers = {},
    }: OneHost & { requestId: RequestId; answers?: PromptAnswers }) {
      running(hostId).state.requests.answer(requestId, answers);
    },
  };
}
