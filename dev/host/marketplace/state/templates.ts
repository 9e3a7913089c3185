/*
 * Publishes agents as templates by placing a snapshot of them in the host's registered
 * sharedTemplates, where MarketplaceAgents also looks when it installs one. The map of
 * publications remembers which template belongs to which agent. preview is the common source: it
 * is shown to the person, checked before publishing and turned into the snapshot. Later changes to
 * an agent reach its template only when it is published again.
 */
import { randomBytes } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { createAgentTemplateShareUrl } from '#/contracts/links/agent-template-links';
import {
  type AgentTemplateSkill,
  agentTemplateSnapshotProblem,
  toAgentTemplateSnapshot,
} from '#/contracts/marketplace/agent-template';
import type { InstalledSkill } from '#/contracts/marketplace/skills';
import { Routines } from '../../automation/state/routines';
import type { HostState } from '../../host-state';
import { now } from '../../now';
import { existing, Refusal } from '../../refusal';
import { PUBLISHED, UNREADABLE_SKILLS } from '../../sample/templates';

type Publication = { templateId: string; shareUrl: string; publishedAt: string };

/** Agents that others may copy. */
export class Templates {
  /** By the agent. */
  readonly #publications = new Map<string, Publication>();

  constructor(private readonly host: HostState) {
    // The sample's publication is shared at construction, but only on the host that has this
    // agent.
    if (host.chats.some(({ agent }) => agent.id === PUBLISHED.agentId)) {
      this.#share(PUBLISHED.agentId, PUBLISHED.templateId);
    }
  }

  /**
   * Collects the agent's present state without changing anything. Routines that run once or have
   * no schedule are left out, and the others have their schedule lifted out of the trigger. The
   * photo is read from disk on each call.
   */
  preview(agentId: string) {
    const { agent, photo, skills } = this.host.chat(agentId);
    const { name, title, description, avatarSeed, avatarHue, updatedAt } = agent;
    return {
      agentId,
      name,
      title,
      description,
      avatarSeed,
      avatarHue,
      avatarImage: photo && {
        mimeType: photo.mimeType,
        data: readFileSync(photo.path).toString('base64'),
      },
      skills: skills.map(templateSkill),
      routines: this.host
        .of(Routines)
        .of({ kind: 'agent', id: agentId })
        .flatMap(({ trigger, ...routine }) =>
          trigger.kind === 'schedule' && trigger.schedule.kind !== 'once'
            ? { ...routine, schedule: trigger.schedule }
            : [],
        ),
      updatedAt,
      publication: this.#publications.get(agentId) ?? null,
      skillsError: UNREADABLE_SKILLS.get(agentId) ?? null,
    };
  }

  /** Published again, a template keeps its address. */
  publish(agentId: string): Publication {
    const problem = agentTemplateSnapshotProblem(this.preview(agentId));
    if (problem) throw new Refusal(409, 'The agent needs a name and instructions first.');
    // A first publication gets 16 random bytes, which are 22 characters in base64url. After
    // unpublish the entry is gone, so publishing once more gives a new address.
    const templateId =
      this.#publications.get(agentId)?.templateId ?? randomBytes(16).toString('base64url');
    return this.#share(agentId, templateId);
  }

  unpublish(agentId: string): void {
    // The templateId has to be read before the entry is deleted, as the snapshot is found by it.
    const { templateId } = existing(this.#publications.get(agentId), 'The agent is not published.');
    this.#publications.delete(agentId);
    this.#withdraw(templateId);
  }

  /** Gives the agent as it is now to the account service, which shows it to whoever has the link. */
  #share(agentId: string, templateId: string): Publication {
    const publication = publicationOf(templateId);
    const { people, registered } = this.host;
    // Removes the earlier snapshot first, so a template id occurs only once in the list.
    this.#withdraw(templateId);
    registered.sharedTemplates.push({
      ...toAgentTemplateSnapshot(this.preview(agentId)),
      id: templateId,
      avatarUrl: null,
      creatorName: people.find(({ role }) => role === 'owner')?.name ?? '',
      updatedAt: publication.publishedAt,
    });
    this.#publications.set(agentId, publication);
    return publication;
  }

  #withdraw(templateId: string): void {
    const { sharedTemplates } = this.host.registered;
    const place = sharedTemplates.findIndex(({ id }) => id === templateId);
    // At a first publication there is nothing to remove. Without this check, splice would take -1
    // as the last place and drop another template.
    if (place >= 0) sharedTemplates.splice(place, 1);
  }
}

const publicationOf = (templateId: string): Publication => ({
  templateId,
  shareUrl: createAgentTemplateShareUrl(templateId),
  publishedAt: now(),
});

function templateSkill(skill: InstalledSkill): AgentTemplateSkill {
  // A skill without a description uses its name instead, so the embedded text is never left
  // without a body for that reason.
  const { skillId, slug, name, installedVersion: version, origin, description = name } = skill;
  // Marketplace skills are only referred to: skillId 'notes' in version 3 becomes versionId
  // 'notes-3'. Other skills carry their text along.
  return origin === 'marketplace'
    ? { kind: 'marketplace', skillId, versionId: `${skillId}-${version}`, slug, name, version }
    : { kind: 'embedded', slug, name, markdown: `# ${name}\n\n${description}` };
}
