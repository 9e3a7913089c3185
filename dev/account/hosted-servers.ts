import { setTimeout as wait } from 'node:timers/promises';
import type {
  HostedServerCatalog,
  HostedServerState,
  HostedServerSummary,
} from '#/contracts/hosted-servers';
import { HOSTED_PLAN_SIZE } from '#/contracts/hosted-servers';
import { BILLING_PLANS, billingListPrices } from '#/contracts/hosting-plans';
import type { HostRegistry, RegisteredHost } from '../host-registry';

/** From the request until the machine runs, and from then until its host is there. */
const MACHINE_MS = 2000;

const PLAN = 'standard';

type Machine = { state: HostedServerState; error: HostedServerSummary['error']; updatedAt: number };

/** The machines on which the account service runs hosts for their owners. */
export class HostedServers {
  readonly #startedAt = Date.now();
  readonly #machines = new Map<string, Machine>();

  constructor(
    private readonly registry: HostRegistry,
    /** The host on the machine goes away, and comes back by itself. */
    private readonly restartHost: (hostId: string) => void,
  ) {}

  of(userId: string): HostedServerSummary[] {
    return this.registry
      .all()
      .filter(({ hosted, hostId }) => hosted && this.#isOwner(hostId, userId))
      .map((host) => this.#summary(host));
  }

  /** Undefined for a server that the user has no machine for. */
  find(serverId: string, userId: string): HostedServerSummary | undefined {
    return this.of(userId).find((server) => server.serverId === serverId);
  }

  sleep(serverId: string): void {
    this.#change(serverId, 'stopped');
  }

  /** A server that is awake stays as it is. */
  wake(host: RegisteredHost): void {
    if (this.#machineOf(host.hostId).state !== 'stopped') return;
    this.#change(host.hostId, 'waking');
    this.#soon(() => {
      host.switchedOff = false;
      this.#change(host.hostId, 'running');
    });
  }

  restart({ hostId }: RegisteredHost): void {
    this.#change(hostId, 'starting');
    this.restartHost(hostId);
    this.#soon(() => this.#change(hostId, 'running'));
  }

  #soon(step: () => void): void {
    void wait(MACHINE_MS, undefined, { ref: false }).then(step);
  }

  #isOwner(hostId: string, userId: string): boolean {
    return this.registry.membership(hostId, userId)?.role === 'owner';
  }

  #machineOf(serverId: string): Machine {
    const known = this.#machines.get(serverId);
    return known ?? { state: 'running', error: null, updatedAt: this.#startedAt };
  }

  #change(serverId: string, state: HostedServerState): void {
    this.#machines.set(serverId, { state, error: null, updatedAt: Date.now() });
  }

  #summary({ hostId, name }: RegisteredHost): HostedServerSummary {
    const { state, error, updatedAt } = this.#machineOf(hostId);
    return {
      serverId: hostId,
      name,
      size: HOSTED_PLAN_SIZE[PLAN],
      plan: PLAN,
      interval: 'month',
      currency: 'eur',
      state,
      error,
      createdAt: new Date(this.#startedAt).toISOString(),
      updatedAt: new Date(updatedAt).toISOString(),
      deletionScheduledAt: null,
    };
  }
}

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
