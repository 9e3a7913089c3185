import type { MarketplaceAgentDetail } from '#/contracts/marketplace/marketplace-agents';
import type { MarketplaceSkillDetail } from '#/contracts/marketplace/marketplace-skills';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';

/** The agent has another version than the one offered: with `pinned` any other, else an older one. */
export function isOutdated(
  { marketplaceSource: source }: Pick<WorkspaceAgent, 'marketplaceSource'>,
  { versionId, version }: Pick<MarketplaceAgentDetail, 'versionId' | 'version'>,
  pinned: boolean,
): boolean {
  if (!source) return false;
  return pinned ? source.versionId !== versionId : source.version < version;
}

/** The text for agents, without a first line that only repeats the skill's name. */
export function skillInstructions({
  name,
  description,
  instructions,
}: Pick<MarketplaceSkillDetail, 'name' | 'description' | 'instructions'>): string {
  const text = instructions || description;
  const [first = '', ...others] = text.split(/\r?\n/);
  return first.replace(/^#\s+/, '').trim() === name ? others.join('\n').trim() : text;
}
