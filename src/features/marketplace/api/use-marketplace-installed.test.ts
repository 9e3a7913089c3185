/*
 * Checks which agents `installedOn` names for a skill, depending on the version and state each has
 * it in. Every agent's id says what its skill list is like, so the expected ids read as cases.
 */
import { expect, test } from 'vitest';
import type { InstalledSkill } from '#/contracts/marketplace/skills';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { installedOn } from './use-marketplace-installed';

const charts = (skill: Partial<InstalledSkill>): InstalledSkill => ({
  skillId: 'charts',
  slug: 'charts',
  name: 'Charts',
  installedVersion: 4,
  availableVersion: 4,
  state: 'installed',
  ...skill,
});

/**
 * Ids and lists are both taken from this record, so they share the order by which `installedOn`
 * pairs them.
 */
const SKILLS: Record<string, InstalledSkill[] | null | undefined> = {
  current: [charts({})],
  older: [charts({ installedVersion: 3, state: 'update-available' })],
  newer: [charts({ installedVersion: 5 })],
  off: [charts({ enabled: false })],
  broken: [charts({ state: 'needs-repair' })],
  other: [charts({ skillId: 'maps' })],
  untold: null,
  unread: undefined,
};
const agents = Object.keys(SKILLS).map((id) => ({ id }) as WorkspaceAgent);
const has = installedOn(agents, Object.values(SKILLS), null);

// For version 4, `newer` with 5 passes unless the match is exact, and `older` with 3 fails; `off`
// and `broken` have version 4 but can't use it.
test.each([
  ['have it', has.skillAgentIds('charts'), ['current', 'older', 'newer', 'off', 'broken']],
  ['have this version', has.skillVersionAgentIds('charts', 4), ['current', 'off', 'broken']],
  ['can use it at least so new', has.usableSkillAgentIds('charts', 4), ['current', 'newer']],
  ['can use this very version', has.usableSkillAgentIds('charts', 4, true), ['current']],
])('agents that %s', (_, found, expected) => {
  expect(found).toEqual(expected);
});
