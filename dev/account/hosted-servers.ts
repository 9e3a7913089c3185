import { setTimeout as wait } from 'node:timers/promises';
import type {
  HostedServerCatalog,
  HostedServerState,
  HostedServerSummary,
} from '#/contracts/hosted-servers';
import { HOSTED_PLAN_SIZE } from '#/contracts/hosted-servers';
import { BILLING_PLANS, billingListPrices } from '#/contracts/hosting-plans';
import type { HostedServerSample } from '../sample/hosted-servers';
import { Refusal } from './refusal';

/** How long a machine takes for each step of its start. */
const STEP_MS = 2000;
const DAY_MS = 24 * 3_600_000;

const PLAN = 'standard';

/** What follows by itself. */
const NEXT: Partial<Record<HostedServerState, HostedServerState>> = {
  creating: 'starting',
  starting: 'running',
  waking: 'running',
};

type Machine = HostedServerSummary & { ownerId: string; stepMs: number };

type Hosts = {
  /** The host on the machine goes away, and comes back by itself. */
  restart(hostId: string): void;
  /** The host can be reached from now on, and its owner has it in their list. */
  start(hostId: string, ownerId: string): void;
};

/** The machines on which the account service runs hosts for their owners. */
export class HostedServers {
  readonly #machines = new Map<string, Machine>();

  constructor(
    samples: readonly HostedServerSample[],
    ownerId: string,
    private readonly hosts: Hosts,
  ) {
    const now = new Date().toISOString();
    for (const { endsInDays, ...sample } of samples) {
      this.#machines.set(sample.serverId, {
        size: HOSTED_PLAN_SIZE[PLAN],
        plan: PLAN,
        interval: 'month',
        currency: 'eur',
        error: null,
        createdAt: now,
        updatedAt: now,
        deletionScheduledAt: endsInDays ? Date.now() + endsInDays * DAY_MS : null,
        ...sample,
        ownerId,
        stepMs: STEP_MS,
      });
    }
  }

  of(userId: string): HostedServerSummary[] {
    return [...this.#machines.values()].filter(({ ownerId }) => ownerId === userId).map(summaryOf);
  }

  /** `stepMs` is how long it takes to wake. */
  sleep(serverId: string, stepMs = STEP_MS): void {
    const machine = this.#machine(serverId);
    machine.stepMs = stepMs;
    this.#enter(machine, 'stopped');
  }

  /** A server that is awake stays as it is. */
  wake(serverId: string, userId?: string): HostedServerSummary {
    const machine = this.#machine(serverId, userId);
    if (machine.error === 'plan_ended') {
      throw new Refusal(402, 'plan_ended', 'The plan of this server has ended.');
    }
    if (machine.state === 'stopped') this.#enter(machine, 'waking');
    if (machine.state === 'error') this.#enter(machine, 'starting');
    return summaryOf(machine);
  }

  restart(serverId: string, userId?: string): HostedServerSummary {
    const machine = this.#machine(serverId, userId);
    this.#enter(machine, 'starting');
    this.hosts.restart(serverId);
    return summaryOf(machine);
  }

  /** On a computer; the owner has yet to pay for it. */
  order(serverId: string, ownerId: string): void {
    const machine = this.#machine(serverId);
    machine.ownerId = ownerId;
    this.#enter(machine, 'awaiting_payment');
  }

  pay(serverId: string): void {
    this.#enter(this.#machine(serverId), 'creating');
  }

  fail(serverId: string): void {
    const machine = this.#machine(serverId);
    this.#enter(machine, 'error');
    machine.error = 'start_failed';
  }

  /** Nobody wakes it any more. */
  endPlan(serverId: string): void {
    const machine = this.#machine(serverId);
    this.#enter(machine, 'stopped');
    machine.error = 'plan_ended';
  }

  remove(serverId: string): void {
    this.#enter(this.#machine(serverId), 'deleted');
    this.#machines.delete(serverId);
  }

  #machine(serverId: string, userId?: string): Machine {
    const machine = this.#machines.get(serverId);
    if (machine && (userId === undefined || machine.ownerId === userId)) return machine;
    throw new Refusal(404, 'hosted_server_not_found', 'This server is not hosted here.');
  }

  #enter(machine: Machine, state: HostedServerState): void {
    Object.assign(machine, { state, error: null, updatedAt: new Date().toISOString() });
    const next = NEXT[state];
    if (state === 'running') this.hosts.start(machine.serverId, machine.ownerId);
    if (!next) return;
    void wait(machine.stepMs, undefined, { ref: false }).then(() => {
      if (machine.state === state) this.#enter(machine, next);
    });
  }
}

const summaryOf = ({ ownerId, stepMs, ...summary }: Machine): HostedServerSummary => summary;

/** The largest one is sold out. */
export const hostedServerCatalog = (): HostedServerCatalog => ({
  plans: BILLING_PLANS.map(({ id, storageGb: diskGb, memberLimit, relativeSpeed }) => {
    const [month, year] = [billingListPrices(id, 'month'), billingListPrices(id, 'year')];
    const priceIn = (currency: keyof typeof month) => ({
      month: month[currency],
      year: year[currency],
    });
    const prices = { eur: priceIn('eur'), usd: priceIn('usd'), pln: priceIn('pln') };
    return {
      id,
      diskGb,
      memberLimit,
      relativeSpeed,
      prices,
      ...(id === 'pro' && { soldOut: true as const }),
    };
  }),
});
