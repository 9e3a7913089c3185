/*
 * Holds a host's time zone, memory limit, quiet hours and spending cap, starting from the sample
 * for the host's name. The `set` methods check their input, refuse it with a 400 or store it, and
 * answer with what the matching getter gives. Snapshots are worked out at each read, so quiet
 * hours follow the clock and the cap's state follows the spending.
 */
import { wallClock } from '#/base/wall-clock';
import { AGENT_MEMORY_LIMITS, type HostAgentMemoryLimit } from '#/contracts/agents/agent-memory';
import type { HostTimezoneSettings } from '#/contracts/hosts/host-update';
import {
  clockMinutes,
  type QuietHoursSettings,
  type QuietHoursSnapshot,
  validQuietHoursSettings,
} from '#/contracts/team-protocol/features/hosts/quiet-hours-v1';
import {
  type SpendCapSettings,
  type SpendCapSnapshot,
  validSpendCapSettings,
} from '#/contracts/team-protocol/features/hosts/spend-cap-v1';
import type { HostState } from '../../host-state';
import { Refusal } from '../../refusal';
import { settingsOf } from '../../sample/host-settings';

const DAY_MINUTES = 24 * 60;

/** `spent` is in cents, by agent. */
export type SpendingChange = Partial<SpendCapSettings & Pick<SpendCapSnapshot, 'notCounted'>> & {
  spent?: Record<string, number>;
};

/** What holds for a host as a whole. */
export class HostSettings {
  memoryLimit: number = Math.max(...AGENT_MEMORY_LIMITS);
  #timezone: string | null = null;
  readonly #sample;

  constructor(private readonly host: HostState) {
    // The clone keeps later writes to quiet hours and spending out of the object that `settingsOf`
    // returned.
    this.#sample = structuredClone(settingsOf(host.content.name));
  }

  get time(): HostTimezoneSettings {
    return { timezone: this.#timezone, systemTimezone: this.#sample.timezone };
  }

  /** Null follows the host's computer. */
  setTimezone(timezone: string | null): HostTimezoneSettings {
    if (timezone !== null && !isTimezone(timezone)) {
      throw new Refusal(400, 'The host does not know this time zone.');
    }
    this.#timezone = timezone;
    return this.time;
  }

  get memories(): HostAgentMemoryLimit {
    return { limit: this.memoryLimit, choices: [...AGENT_MEMORY_LIMITS] };
  }

  setMemoryLimit(limit: number): HostAgentMemoryLimit {
    if (!this.memories.choices.includes(limit)) throw new Refusal(400, 'Choose another number.');
    this.memoryLimit = limit;
    return this.memories;
  }

  get quietHours(): QuietHoursSnapshot {
    const timezone = this.#timezone ?? this.#sample.timezone;
    const settings = this.#sample.quietHours;
    return { ...settings, active: isQuiet(settings, wallClock(Date.now(), timezone)), timezone };
  }

  setQuietHours(settings: QuietHoursSettings): QuietHoursSnapshot {
    if (!validQuietHoursSettings(settings)) throw new Refusal(400, 'Invalid quiet hours.');
    this.#sample.quietHours = settings;
    return this.quietHours;
  }

  get spending(): SpendCapSnapshot {
    const { spendCap, spent, notCounted = ['Codex'] } = this.#sample;
    // An agent without an entry, or with zero, is left out. Spending under an id that is not among
    // the host's agents does not count towards the total either.
    const agents = this.host.agents.flatMap(({ id: agentId, name }) =>
      spent[agentId] ? { agentId, name, spentCents: spent[agentId] } : [],
    );
    const spentCents = agents.reduce((total, agent) => total + agent.spentCents, 0);
    return {
      ...spendCap,
      spentCents,
      monthStart: `${new Date().toISOString().slice(0, 7)}-01`,
      state: capState(spendCap, spentCents),
      agents,
      notCounted,
    };
  }

  /** As after other work, or another cap. */
  changeSpending({ spent, notCounted, ...settings }: SpendingChange): void {
    // `spent` and `notCounted` replace the old values whole, while the cap's settings are merged
    // field by field.
    const sample = this.#sample;
    sample.spent = spent ?? sample.spent;
    sample.notCounted = notCounted ?? sample.notCounted;
    sample.spendCap = { ...sample.spendCap, ...settings };
  }

  setSpendCap(settings: SpendCapSettings): SpendCapSnapshot {
    if (!validSpendCapSettings(settings)) throw new Refusal(400, 'Invalid spending cap.');
    this.#sample.spendCap = settings;
    return this.spending;
  }
}

/**
 * Multiplying both sides by 100 avoids a division. With a cap of 5000 cents and a warning at 80
 * percent, 3999 is normal, 4000 is a warning (400000 >= 400000) and 5000 is reached. A cap of null
 * never warns.
 */
function capState({ capCents, warnAtPercent }: SpendCapSettings, spentCents: number): string {
  if (capCents === null) return 'normal';
  if (spentCents >= capCents) return 'reached';
  return spentCents * 100 >= capCents * warnAtPercent ? 'warning' : 'normal';
}

/** Quiet hours that go past midnight belong to the day on which they begin. */
function isQuiet({ enabled, start, end, days }: QuietHoursSettings, clock: number): boolean {
  const local = new Date(clock);
  const minutes = local.getUTCHours() * 60 + local.getUTCMinutes();
  const begin = clockMinutes(start);
  // The remainder carries an end before the start past midnight: 22:00 to 07:00 is (420 - 1320 +
  // 1440) % 1440 = 540 minutes. An equal start and end give 0, which is never quiet.
  const length = (clockMinutes(end) - begin + DAY_MINUTES) % DAY_MINUTES;
  const beganToday = minutes >= begin;
  // Before the start time, only a period from yesterday can still run, and adding 6 modulo 7 goes
  // one day back. On Sunday at 03:00 with a start at 22:00, `day` is 6 for Saturday and `passed`
  // is 180 - 1320 + 1440 = 300.
  const day = (local.getUTCDay() + (beganToday ? 0 : 6)) % 7;
  const passed = minutes - begin + (beganToday ? 0 : DAY_MINUTES);
  return enabled && days.includes(day) && passed < length;
}

function isTimezone(timezone: string): boolean {
  try {
    // A time zone counts as known if converting the current time to it does not throw.
    wallClock(Date.now(), timezone);
    return true;
  } catch {
    return false;
  }
}
