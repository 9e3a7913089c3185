/*
 * Adds agents to a host from the marketplace catalog or from a shared template, and moves
 * installed ones to another version. Both ways of installing look up the source, wait a moment as
 * a real install would, create the agent and then bring its skills and routines through #bring.
 * Only agents from the catalog are also registered for setup questions. Lookups come before the
 * wait, so an unknown listing or template is refused at once.
 */
import { setTimeout as wait } from 'node:timers/promises';
import type { AgentMarketplaceSource, AgentSummary } from '#/contracts/agents/agent-summary';
import type {
  AgentTemplateDetail,
  AgentTemplateRoutine,
} from '#/contracts/marketplace/agent-template';
import type { MarketplaceAgentDetail } from '#/contracts/marketplace/marketplace-agents';
import type { InstalledSkill } from '#/contracts/marketplace/skills';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { CATALOG, catalogEntry } from '../../../sample/marketplace/catalog';
import { newAgent } from '../../agents/state/new-agent';
import { Skills } from '../../agents/state/skills';
import { Routines } from '../../automation/state/routines';
import type { HostState } from '../../host-state';
import { existing, Refusal } from '../../refusal';
import { AgentSetups } from './agent-setups';

type Listing = { listingId: string; receiptId?: string; versionId?: string; timezone?: string };
type Added = { agentId: string; name: string };
type Brought = Pick<AgentTemplateDetail, 'skills' | 'routines'>;

const INSTALL_MS = 1500;
/** No host can add this one. */
const UNFIT = 'Legacy Guide';
const FIRST_REPLIES = ['Hello! I have just moved in. What shall I know about you?'];

const added = ({ id: agentId, name }: AgentSummary): Added => ({ agentId, name });

function listed({ listingId, versionId }: Listing): MarketplaceAgentDetail {
  const entry = catalogEntry(CATALOG.agents, listingId, versionId);
  return existing(entry, 'The agent is no longer in the marketplace.');
}

/**
 * Records where the agent came from. update compares the listingId in it later, and replaces the
 * whole record.
 */
const sourceOf = ({ id: listingId, versionId, version, skills }: MarketplaceAgentDetail) =>
  ({
    listingId,
    versionId,
    version,
    skillIds: skills.map(({ skillId }) => skillId),
    routineIds: [],
  }) satisfies AgentMarketplaceSource;

/** Agents that come from the marketplace, or from a template that somebody shared. */
export class MarketplaceAgents {
  /**
   * Holds promises instead of results, so a repeated call finds the install while it is still
   * running.
   */
  readonly #byReceipt = new Map<string, Promise<Added>>();

  constructor(private readonly host: HostState) {}

  /** A receipt that comes twice belongs to the same press. */
  install(listing: Listing): Promise<Added> {
    const { receiptId } = listing;
    const known = receiptId && this.#byReceipt.get(receiptId);
    if (known) return known;
    // #install runs only up to its first await before it returns, so the receipt is stored before
    // another call can come in. Two calls with the same receipt 200 ms apart thus get one promise
    // and one agent.
    const adding = this.#install(listing);
    if (receiptId) this.#byReceipt.set(receiptId, adding);
    return adding;
  }

  async #install(listing: Listing): Promise<Added> {
    const entry = listed(listing);
    await wait(INSTALL_MS);
    if (entry.name === UNFIT) throw new Refusal(500, 'The agent could not be unpacked.');
    const { name, title, description, avatarSeed, avatarHue } = entry;
    // Catalog texts may be longer than a host allows, so name and title are cut to the limits.
    const face = {
      name: name.slice(0, INPUT_LIMITS.agentName),
      title: title.slice(0, INPUT_LIMITS.agentTitle),
      avatarSeed,
      avatarHue,
    };
    const agent = newAgent({ ...face, description, marketplaceSource: sourceOf(entry) });
    const result = added(this.host.addAgent(agent, FIRST_REPLIES).agent);
    // Skills of the catalog get their kind here because #bring chooses by it. The listing is
    // passed for its timezone.
    this.#bring(result.agentId, { ...entry, skills: entry.skills.map(marketplaceSkill) }, listing);
    this.host.of(AgentSetups).begin(result.agentId);
    return result;
  }

  async update(agentId: string, listing: Listing): Promise<Added> {
    const { agent } = this.host.chat(agentId);
    // An agent that was not installed from the marketplace has no source, so it is refused here
    // too.
    if (agent.marketplaceSource?.listingId !== listing.listingId) {
      throw new Refusal(409, 'The agent does not come from there.');
    }
    const entry = listed(listing);
    await wait(INSTALL_MS);
    // Only the source changes; name, description, skills and routines stay as they are. The agent
    // is changed in place, so the host has to be told separately.
    agent.marketplaceSource = sourceOf(entry);
    this.host.agentsChanged();
    return added(agent);
  }

  async installTemplate(
    templateId: string,
    expectedUpdatedAt: string,
    timezone?: string,
  ): Promise<Added> {
    const template = existing(
      this.host.registered.sharedTemplates.find(({ id }) => id === templateId),
      'The template is no longer there.',
    );
    // The timestamp works as a version: if the template was published again after the person
    // looked at it, nothing is installed.
    if (template.updatedAt !== expectedUpdatedAt) {
      throw new Refusal(409, 'The template has changed.');
    }
    await wait(INSTALL_MS);
    const { name, title, description, avatarSeed, avatarHue } = template;
    const agent = newAgent({ name, title, description, avatarSeed, avatarHue });
    const result = added(this.host.addAgent(agent, FIRST_REPLIES).agent);
    this.#bring(result.agentId, template, { timezone });
    return result;
  }

  /**
   * Needs an agent that the host already has, since skills and routines are attached by its id.
   * Without a timezone the routines run in UTC.
   */
  #bring(
    agentId: string,
    { skills, routines }: Brought,
    { timezone = 'UTC' }: { timezone?: string },
  ) {
    for (const skill of skills) {
      // Marketplace skills are installed through Skills; those that came inside a template are put
      // directly on the agent.
      if (skill.kind === 'marketplace') this.host.of(Skills).install({ agentId, ...skill });
      else this.host.chat(agentId).skills.push(ownSkill(skill));
    }
    for (const { schedule, ...routine } of routines as AgentTemplateRoutine[]) {
      // A template holds a bare schedule, while a routine expects a trigger, so the schedule is
      // wrapped. This is the reverse of what the preview in Templates does.
      const trigger = { kind: 'schedule', schedule } as const;
      this.host.of(Routines).add({ kind: 'agent', id: agentId }, { ...routine, timezone, trigger });
    }
  }
}

const marketplaceSkill = (skill: MarketplaceAgentDetail['skills'][number]) => ({
  kind: 'marketplace' as const,
  ...skill,
});

/**
 * Both versions are 1, so a skill that came with a template never appears to have an update
 * waiting. The slug serves as its id.
 */
const ownSkill = ({ slug, name }: { slug: string; name: string }): InstalledSkill => ({
  skillId: slug,
  slug,
  name,
  installedVersion: 1,
  availableVersion: 1,
  state: 'installed',
  origin: 'local',
});
