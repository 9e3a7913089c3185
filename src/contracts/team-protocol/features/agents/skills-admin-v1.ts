/*
 * Pairs the admin routes for the skills of an agent with their codecs. The request shapes grow
 * from one another: an agent, then a skill of that agent, then an exact version or a switch.
 * Installing and switching answer with one skill, listing with all of them, and uninstalling with
 * nothing.
 */
import { decodeInstalledSkill, decodeInstalledSkills } from '../../../marketplace/skills';
import { isTrue } from '../../../values/record-guard';
import {
  adminRoute,
  boolean,
  empty,
  fields,
  guarded,
  identifier,
  type RouteCodecs,
} from '../route-codecs';

export const SKILLS_ADMIN_CAPABILITY = 'skills-admin-v1';

export const SKILLS_ADMIN_ROUTES = {
  list: '/v1/admin/agents/skills',
  install: '/v1/admin/agents/skills/install',
  setEnabled: '/v1/admin/agents/skills/set-enabled',
  uninstall: '/v1/admin/agents/skills/uninstall',
} as const;

const AGENT = { agentId: identifier };
const SKILL = { ...AGENT, skillId: identifier };

/** An exact version of a skill for an agent. */
export const skillInstall = fields({ ...SKILL, versionId: identifier });

/**
 * The flag removeModified sits among the optional members, so an uninstall request is complete
 * without it.
 */
export const SKILLS_ADMIN_CODECS: RouteCodecs = new Map([
  [SKILLS_ADMIN_ROUTES.list, adminRoute(fields(AGENT), decodeInstalledSkills)],
  [SKILLS_ADMIN_ROUTES.install, adminRoute(skillInstall, decodeInstalledSkill)],
  [
    SKILLS_ADMIN_ROUTES.setEnabled,
    adminRoute(fields({ ...SKILL, enabled: boolean }), decodeInstalledSkill),
  ],
  [
    SKILLS_ADMIN_ROUTES.uninstall,
    adminRoute(fields(SKILL, { removeModified: guarded(isTrue, 'flag') }), empty),
  ],
]);
