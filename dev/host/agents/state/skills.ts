/*
 * Installs, updates, switches and removes the skills in an agent's own list, which the host's chat
 * hands out and which is changed in place. Installing takes its facts from the marketplace
 * catalog, while the other operations look the skill up in the agent's list first. Checks come
 * before changes, so a refusal leaves the list as it was, and each change is followed by an event
 * for the agent.
 */
import { type InstalledSkill, isRemovableSkill } from '#/contracts/marketplace/skills';
import { CATALOG, catalogEntry } from '../../../sample/marketplace/catalog';
import type { HostState } from '../../host-state';
import { existing, Refusal } from '../../refusal';

export type SkillVersion = { agentId: string; skillId: string; versionId: string };

/** Adds skills to agents and takes them away. */
export class Skills {
  constructor(private readonly host: HostState) {}

  /** Brings a skill that is there already up to date. */
  install({ agentId, skillId, versionId }: SkillVersion): InstalledSkill {
    const { skills } = this.host.chat(agentId);
    const known = skills.find((skill) => skill.skillId === skillId);
    const { slug, name, description, version } = existing(
      catalogEntry(CATALOG.skills, skillId, versionId),
      'The skill is no longer in the marketplace.',
    );
    // This lookup names no version, so it can find another one than that being installed. If it
    // finds none, the installed version counts as the available one.
    const availableVersion = catalogEntry(CATALOG.skills, skillId)?.version ?? version;
    const skill: InstalledSkill = {
      skillId,
      slug,
      name: name.slice(0, 80),
      description: description.slice(0, 200),
      installedVersion: version,
      availableVersion,
      state: version < availableVersion ? 'update-available' : 'installed',
      origin: 'marketplace',
    };
    // Assigning onto the known object keeps its place in the list and its fields that aren't set
    // here, such as `enabled`.
    if (known) Object.assign(known, skill);
    else skills.push(skill);
    this.host.tell({ type: 'skills-changed', agentId });
    return skill;
  }

  setEnabled(agentId: string, skillId: string, enabled: boolean): InstalledSkill {
    const skill = this.#find(agentId, skillId);
    skill.enabled = enabled;
    this.host.tell({ type: 'skills-changed', agentId });
    return skill;
  }

  uninstall(agentId: string, skillId: string, removeModified = false): void {
    const skill = this.#find(agentId, skillId);
    // Comes before the check for changes, so `removeModified` can't force out a skill that belongs
    // to the agent.
    if (!isRemovableSkill(skill)) throw new Refusal(409, 'This skill belongs to the agent.');
    if (skill.state === 'modified' && !removeModified) {
      throw new Refusal(409, 'The skill was changed on this server.');
    }
    const { skills } = this.host.chat(agentId);
    // `indexOf` compares by identity, which works because the skill was found in this same list.
    skills.splice(skills.indexOf(skill), 1);
    this.host.tell({ type: 'skills-changed', agentId });
  }

  #find(agentId: string, skillId: string): InstalledSkill {
    const skill = this.host.chat(agentId).skills.find((one) => one.skillId === skillId);
    return existing(skill, 'The agent has no such skill.');
  }
}
