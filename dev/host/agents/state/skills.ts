import { type InstalledSkill, isRemovableSkill } from '#/contracts/marketplace/skills';
import type { HostState } from '../../host-state';
import { existing, Refusal } from '../../refusal';
import { nameFromId } from './name-from-id';

export type SkillVersion = { agentId: string; skillId: string; versionId: string };

/** Adds skills to agents and takes them away. */
export class Skills {
  constructor(private readonly host: HostState) {}

  /** Brings a skill that is there already up to date. */
  install({ agentId, skillId }: SkillVersion): InstalledSkill {
    const { skills } = this.host.chat(agentId);
    const known = skills.find((skill) => skill.skillId === skillId);
    const skill: InstalledSkill = known ?? {
      skillId,
      slug: skillId,
      name: nameFromId(skillId),
      installedVersion: 1,
      availableVersion: 1,
      state: 'installed',
      origin: 'marketplace',
    };
    if (known)
      Object.assign(known, { installedVersion: known.availableVersion, state: 'installed' });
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
    if (!isRemovableSkill(skill)) throw new Refusal(409, 'This skill belongs to the agent.');
    if (skill.state === 'modified' && !removeModified) {
      throw new Refusal(409, 'The skill was changed on this server.');
    }
    const { skills } = this.host.chat(agentId);
    skills.splice(skills.indexOf(skill), 1);
    this.host.tell({ type: 'skills-changed', agentId });
  }

  #find(agentId: string, skillId: string): InstalledSkill {
    const skill = this.host.chat(agentId).skills.find((one) => one.skillId === skillId);
    return existing(skill, 'The agent has no such skill.');
  }
}
