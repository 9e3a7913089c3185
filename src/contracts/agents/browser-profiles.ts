/*
 * Turns unknown input into browser profile values, or throws when it doesn't fit. Guards only say
 * whether a value fits; the object decoders and parsers build on them and return new objects with
 * the known fields. The rule for names sits in one function, so summaries, tabs and updates agree
 * on it. Further helpers pick a hue for a new profile and derive an agent's session choice from
 * its summary fields.
 */
import { guardedDecoder } from '../values/decoder-helpers';
import { integerFrom, listOf, recordGuard, textMatching } from '../values/record-guard';
import {
  type DynamicRecord,
  isDynamicRecord,
  isIdentifier,
  isString,
} from '../values/value-guards';
import { type AvatarHue, isAvatarHue } from './avatar-values';

export const BROWSER_PROFILE_NAME_MAX = 60;
/** The most profiles of one host. */
export const BROWSER_PROFILE_LIMIT = 100;
/** The hues offered for new profiles, the preferred first. */
export const BROWSER_PROFILE_HUES = [215, 30, 150, 320, 55, 185, 245, 0] as const;

/**
 * Lower case only and anchored at both ends: the same digits in upper case are refused, not
 * converted.
 */
const PROFILE_ID = /^[0-9a-f]{32}$/;
const isIdentifierList = listOf(isIdentifier);

export const isBrowserProfileId = textMatching(PROFILE_ID);

export const parseBrowserProfileId = guardedDecoder(isBrowserProfileId, 'browser profile');

/** The name as it is stored, trimmed, or null when it can't be one. */
export function browserProfileName(value: unknown): string | null {
  // Anything but a string becomes the empty text and so ends as null. The length is taken after
  // trimming: 60 letters with a space on each side pass, 61 letters don't.
  const name = isString(value) ? value.trim() : '';
  return name.length > 0 && name.length <= BROWSER_PROFILE_NAME_MAX ? name : null;
}

export function parseBrowserProfileName(value: unknown): string {
  const name = browserProfileName(value);
  if (name === null) throw new Error('Invalid browser profile name.');
  return name;
}

/** The hue that the fewest profiles have. */
export function nextBrowserProfileHue(hues: readonly number[]): AvatarHue {
  // Counts exact matches, so hues outside the offered list have no effect on the choice.
  const uses = (hue: AvatarHue) => hues.filter((used) => used === hue).length;
  // The strict comparison keeps the earlier hue on a tie, which makes the list order the order of
  // preference. With 215 and 30 in use, both count 1 and 150 is the first with 0. Once each hue
  // has been used equally often, the choice starts again at 215.
  return BROWSER_PROFILE_HUES.reduce<AvatarHue>(
    (best, hue) => (uses(hue) < uses(best) ? hue : best),
    BROWSER_PROFILE_HUES[0],
  );
}

/** A named browser profile: the cookies and sign-ins that its agents share. */
export type BrowserProfileSummary = {
  id: string;
  name: string;
  hue: AvatarHue;
  agentIds: string[];
  /** Its open tabs. */
  tabCount: number;
};

const isBrowserProfileSummary = recordGuard<BrowserProfileSummary>({
  id: isBrowserProfileId,
  // Tests the trimmed name but leaves the value as it came, so the decoder has to trim it once
  // more.
  name: (value): value is string => browserProfileName(value) !== null,
  hue: isAvatarHue,
  agentIds: isIdentifierList,
  tabCount: integerFrom(0),
});

export function decodeBrowserProfileSummary(value: unknown): BrowserProfileSummary {
  if (!isBrowserProfileSummary(value)) throw new Error('Invalid browser profile.');
  const { id, name, hue, agentIds, tabCount } = value;
  // Built field by field, so unknown keys that the guard let through are dropped, and the list of
  // agents is copied rather than shared with the input.
  return { id, name: name.trim(), hue, agentIds: [...agentIds], tabCount };
}

export type BrowserProfileList = {
  profiles: BrowserProfileSummary[];
  /** The agents that use the host's shared session. */
  sharedAgentIds: string[];
};

export function decodeBrowserProfileList(value: unknown): BrowserProfileList {
  // A value that isn't a record is read as an empty one; its profiles are then undefined and fail
  // the array check below.
  const { profiles, sharedAgentIds }: DynamicRecord = isDynamicRecord(value) ? value : {};
  if (
    !Array.isArray(profiles) ||
    profiles.length > BROWSER_PROFILE_LIMIT ||
    !isIdentifierList(sharedAgentIds)
  ) {
    throw new Error('Invalid browser profiles.');
  }
  // One bad entry throws from the mapping, so a shortened list is never returned.
  return {
    profiles: profiles.map(decodeBrowserProfileSummary),
    sharedAgentIds: [...sharedAgentIds],
  };
}

/** The browser session that an agent works in. */
export type AgentBrowserProfile =
  | { kind: 'shared' }
  /** A session of the agent's own. */
  | { kind: 'agent' }
  | { kind: 'profile'; profileId: string };

export function isAgentBrowserProfile(value: unknown): value is AgentBrowserProfile {
  if (!isDynamicRecord(value)) return false;
  // The exact number of keys is part of the rule: a shared choice that still carries a profile id
  // is refused instead of having the id ignored.
  const keyCount = Object.keys(value).length;
  return value.kind === 'profile'
    ? keyCount === 2 && isBrowserProfileId(value.profileId)
    : keyCount === 1 && (value.kind === 'shared' || value.kind === 'agent');
}

export function decodeAgentBrowserProfile(value: unknown): AgentBrowserProfile {
  if (!isAgentBrowserProfile(value)) throw new Error('Invalid browser profile.');
  return { ...value };
}

export function agentBrowserProfile(agent: {
  browserProfileId?: string;
  ownBrowserSession?: boolean;
}): AgentBrowserProfile {
  // A profile id wins over the agent's own session when both are set. It is taken as it is,
  // without a check of its form.
  if (agent.browserProfileId !== undefined) {
    return { kind: 'profile', profileId: agent.browserProfileId };
  }
  return { kind: agent.ownBrowserSession === true ? 'agent' : 'shared' };
}

export function sameAgentBrowserProfile(a: AgentBrowserProfile, b: AgentBrowserProfile): boolean {
  return a.kind === 'profile' && b.kind === 'profile'
    ? a.profileId === b.profileId
    : a.kind === b.kind;
}

/** The profile that a browser tab runs in; without name and hue when it has none. */
export type BrowserTabProfile =
  { tabId: string; name: string; hue: AvatarHue } | { tabId: string; name: null; hue: null };

function decodeBrowserTabProfile(value: unknown): BrowserTabProfile {
  if (isDynamicRecord(value) && isIdentifier(value.tabId)) {
    const { tabId, hue } = value;
    // Compared with null because 0 is a real hue. A name without a hue, or a hue without a name,
    // falls through to the error.
    if (value.name === null && hue === null) return { tabId, name: null, hue };
    const name = browserProfileName(value.name);
    if (name !== null && isAvatarHue(hue)) return { tabId, name, hue };
  }
  throw new Error('Invalid browser tab profile.');
}

export function decodeBrowserTabProfiles(value: unknown): BrowserTabProfile[] {
  if (!Array.isArray(value)) throw new Error('Invalid browser tab profiles.');
  return value.map(decodeBrowserTabProfile);
}

export function decodeHostBrowserTabProfiles(value: unknown): BrowserTabProfile[] {
  return decodeBrowserTabProfiles(isDynamicRecord(value) ? value.tabs : undefined);
}

export type UpdateBrowserProfileInput =
  { profileId: string; name: string; hue?: AvatarHue } | { profileId: string; hue: AvatarHue };

export function parseUpdateBrowserProfileInput(value: unknown): UpdateBrowserProfileInput {
  const { profileId, name, hue }: DynamicRecord = isDynamicRecord(value) ? value : {};
  if (!isBrowserProfileId(profileId)) throw new Error('Invalid browser profile.');
  // Checked before the name, so input with both wrong reports the color. Only undefined means left
  // out; a null hue or name is refused.
  if (hue !== undefined && !isAvatarHue(hue)) throw new Error('Invalid browser profile color.');
  if (name !== undefined) {
    const update = { profileId, name: parseBrowserProfileName(name) };
    return hue === undefined ? update : { ...update, hue };
  }
  if (hue === undefined) throw new Error('Invalid browser profile.');
  return { profileId, hue };
}

/** Whose browser data to clear: a profile's, or an agent's own session's. */
export type ClearBrowserDataInput = { profileId: string } | { agentId: string };

export function parseClearBrowserDataInput(value: unknown): ClearBrowserDataInput {
  // Naming both owners gives two keys and is refused, so neither silently wins.
  if (isDynamicRecord(value) && Object.keys(value).length === 1) {
    const { profileId, agentId } = value;
    if (isBrowserProfileId(profileId)) return { profileId };
    if (isIdentifier(agentId)) return { agentId };
  }
  throw new Error('Invalid browser data target.');
}

export type UpdateAgentBrowserProfileInput = { agentId: string; profile: AgentBrowserProfile };

export function parseUpdateAgentBrowserProfileInput(
  value: unknown,
): UpdateAgentBrowserProfileInput {
  if (!isDynamicRecord(value) || !isIdentifier(value.agentId)) {
    throw new Error('Invalid browser profile.');
  }
  return { agentId: value.agentId, profile: decodeAgentBrowserProfile(value.profile) };
}
