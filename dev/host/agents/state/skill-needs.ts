/*
 * Keeps, for one host, which requirements of its skills are met. Installing flips flags on the
 * stored needs at once, then files a finished job under the caller's progress id, where a later
 * progress query finds it. Status is worked out anew from the same flags, for one skill or for
 * those of the agent. The flags are filed by skill and not by agent, so agents with the same skill
 * share them.
 */
import type {
  RequirementsInstallJob,
  SkillRequirementStatus,
} from '#/contracts/marketplace/skill-requirement-status';
import type { HostState } from '../../host-state';
import { REQUIREMENTS, type Requirements } from '../../sample/requirements';

type Installation = {
  agentId: string;
  skillId?: string;
  progressId: string;
  keys: { name: string; value: string }[];
};

/**
 * Stands in for a skill without an entry. It is shared, which works because its empty lists give
 * an installation nothing to change.
 */
const NOTHING: Requirements = { python: [], node: [], programs: [], keys: [] };

/** What the skills of agents need: packages, programs, and keys, of which only the names are kept. */
export class SkillNeeds {
  /**
   * A deep copy, since installing changes the entries in place and would otherwise alter the
   * sample for other hosts too.
   */
  readonly #bySkill = structuredClone(REQUIREMENTS);
  readonly #done = new Map<string, RequirementsInstallJob>();

  constructor(private readonly host: HostState) {}

  /** Those of one skill, or of all that the agent has. */
  status(agentId: string, skillId?: string): SkillRequirementStatus {
    const needs = this.#of(agentId, skillId);
    const all: Requirements = {
      python: needs.flatMap(({ python }) => python),
      node: needs.flatMap(({ node }) => node),
      programs: needs.flatMap(({ programs }) => programs),
      keys: needs.flatMap(({ keys }) => keys),
    };
    const isInstalled = [...all.python, ...all.node, ...all.programs].every((one) => one.installed);
    // Optional keys never hold readiness back, and a skill without needs is ready from the start.
    const ready = isInstalled && all.keys.every(({ saved, optional }) => saved || optional);
    return { ...all, ready, error: null };
  }

  install({ agentId, skillId, progressId, keys }: Installation): void {
    let installed = 0;
    for (const { python, node, programs, keys: wanted } of this.#of(agentId, skillId)) {
      for (const one of [...python, ...node, ...programs].filter((need) => !need.installed)) {
        one.installed = true;
        installed += 1;
      }
      // `||=` keeps a key saved earlier even if this call doesn't bring it. The value sent along
      // is not stored.
      for (const key of wanted) key.saved ||= keys.some(({ name }) => name === key.name);
    }
    const status = this.status(agentId, skillId);
    // Two missing packages give 2 of 2, and a second installation gives 0 of 0. Keys aren't
    // counted.
    const counts = { done: installed, total: installed };
    this.#done.set(progressId, { state: 'done', ...counts, item: null, error: null, status });
  }

  progress(progressId: string): RequirementsInstallJob {
    const unknown = { state: 'unknown', done: 0, total: 0, item: null, error: null } as const;
    return this.#done.get(progressId) ?? unknown;
  }

  #of(agentId: string, skillId?: string): Requirements[] {
    const { skills } = this.host.chat(agentId);
    const ids = skillId ? [skillId] : skills.map((skill) => skill.skillId);
    return ids.map((id) => this.#bySkill[id] ?? NOTHING);
  }
}
