/*
 * Defines the admin calls that manage browser profiles, choose one for an agent and name the
 * profile of each tab, along with the event for changes. Checks for id, hue and name are shared by
 * requests and answers, so what a call may send is also what an answer may hold. Clearing data has
 * a rule beyond its keys, which is added on top of the field codec.
 */
import { isAvatarHue } from '../../../agents/avatar-values';
import {
  BROWSER_PROFILE_LIMIT,
  BROWSER_PROFILE_NAME_MAX,
  type BrowserProfileSummary,
  isBrowserProfileId,
} from '../../../agents/browser-profiles';
import { byKind, eventDecoder } from '../codec-combinators';
import {
  adminRoute,
  type CodecsOf,
  count,
  empty,
  fields,
  guarded,
  identifier,
  list,
  nullable,
  type RouteCodecs,
  refined,
  string,
} from '../route-codecs';

export const BROWSER_PROFILES_CAPABILITY = 'browser-profiles-v1';
export const BROWSER_PROFILES_EVENTS_CAPABILITY = 'browser-profiles-events-v1';

export const BROWSER_PROFILES_ROUTES = {
  list: '/v1/admin/browser-profiles',
  create: '/v1/admin/browser-profiles/create',
  update: '/v1/admin/browser-profiles/update',
  clear: '/v1/admin/browser-profiles/clear',
  delete: '/v1/admin/browser-profiles/delete',
  agent: '/v1/admin/agents/browser-profile',
  updateAgent: '/v1/admin/agents/browser-profile/update',
  tabs: '/v1/browser/tab-profiles',
} as const;

const profileId = guarded(isBrowserProfileId, 'browser profile id');
/**
 * Accepts certain hues, not a whole range: 0 and 280 pass, 90 is refused.
 */
const hue = guarded(isAvatarHue, 'browser profile color');
const name = string(BROWSER_PROFILE_NAME_MAX);
const agentIds = list(identifier, 10_000);

const profile = fields({
  id: profileId,
  name,
  hue,
  agentIds,
  tabCount: count,
} satisfies CodecsOf<BrowserProfileSummary>);
/**
 * The kind decides which keys follow: "profile" needs a profileId, while "shared" and "agent"
 * stand alone. The same codec reads the choice of an agent and writes it.
 */
const agentProfile = byKind({ shared: {}, agent: {}, profile: { profileId } });

/** The data of a profile, or of an agent's own session. */
const clearRequest = refined(
  fields({}, { profileId, agentId: identifier }),
  (target) => Object.keys(target).length === 1,
  'browser data clear request',
);

/**
 * A clear request is counted after its unknown keys are gone: { agentId, extra } has one target
 * and passes, { name } has none, and { profileId, agentId } has two. An update may name the new
 * name, the hue, both or neither. In the tab list a tab without a profile has null for name and
 * hue.
 */
export const BROWSER_PROFILES_CODECS: RouteCodecs = new Map([
  [
    BROWSER_PROFILES_ROUTES.list,
    adminRoute(
      empty,
      fields({ profiles: list(profile, BROWSER_PROFILE_LIMIT), sharedAgentIds: agentIds }),
    ),
  ],
  [BROWSER_PROFILES_ROUTES.create, adminRoute(fields({ name }), profile)],
  [BROWSER_PROFILES_ROUTES.update, adminRoute(fields({ profileId }, { name, hue }), profile)],
  [BROWSER_PROFILES_ROUTES.clear, adminRoute(clearRequest, empty)],
  [BROWSER_PROFILES_ROUTES.delete, adminRoute(fields({ profileId }), empty)],
  [BROWSER_PROFILES_ROUTES.agent, adminRoute(fields({ agentId: identifier }), agentProfile)],
  [
    BROWSER_PROFILES_ROUTES.updateAgent,
    adminRoute(fields({ agentId: identifier, profile: agentProfile }), agentProfile),
  ],
  [
    BROWSER_PROFILES_ROUTES.tabs,
    adminRoute(
      empty,
      fields({
        tabs: list(fields({ tabId: identifier, name: nullable(name), hue: nullable(hue) }), 1000),
      }),
    ),
  ],
]);

/**
 * Carries no data beyond its type, so a receiver has to ask for the list again.
 */
export const browserProfilesEvent = eventDecoder('browser-profiles-changed', empty);
