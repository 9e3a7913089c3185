/*
 * Keeps the host's named profiles and works out who uses them. The profiles are held here, the
 * agents' choices in ProfileSessions; users and tab counts are gathered from both at every read,
 * so there is no second record to keep in step. Creating, updating, choosing and deleting check
 * first, then write, then tell the host. Clearing changes no profile: it empties a session and
 * reloads the tabs in it.
 */
import { randomBytes } from 'node:crypto';
import {
  type AgentBrowserProfile,
  BROWSER_PROFILE_LIMIT,
  type BrowserProfileList,
  type BrowserProfileSummary,
  browserProfileName,
  nextBrowserProfileHue,
} from '#/contracts/agents/browser-profiles';
import type { HostState } from '../host-state';
import { existing, Refusal } from '../refusal';
import { BROWSER_PROFILES } from '../sample/browser-profiles';
import { Browser } from './browser';
import { ProfileSessions } from './profile-sessions';

type Profile = Pick<BrowserProfileSummary, 'id' | 'name' | 'hue'>;

/** The sessions in which agents browse: the host's, their own, or a named one that some share. */
export class BrowserProfiles {
  readonly #profiles: Profile[];

  constructor(private readonly host: HostState) {
    const sample = BROWSER_PROFILES[host.content.name] ?? [];
    // Copies, because an update writes into these objects and would otherwise change the sample.
    this.#profiles = sample.map(({ id, name, hue }) => ({ id, name, hue }));
  }

  get list(): BrowserProfileList {
    const sharedAgentIds = this.host.agents
      .filter(({ id }) => this.of(id).kind === 'shared')
      .map(({ id }) => id);
    return { profiles: this.#profiles.map((profile) => this.#summary(profile)), sharedAgentIds };
  }

  /** What the tabs show of their sessions. */
  get tabs() {
    return this.host.of(Browser).display.tabs.map(({ id: tabId, ownerAgentId }) => {
      const chosen = this.of(ownerAgentId);
      // Just a named profile has a name and a hue to show; for the shared session and an agent's
      // own, both are null.
      const profile = chosen.kind === 'profile' ? this.#find(chosen.profileId) : null;
      return { tabId, name: profile?.name ?? null, hue: profile?.hue ?? null };
    });
  }

  of(agentId: string | null): AgentBrowserProfile {
    return this.#sessions.chosenBy(agentId);
  }

  choose(agentId: string, profile: AgentBrowserProfile): AgentBrowserProfile {
    // Both lookups come before the write: if one of them throws, the old choice stands.
    this.host.chat(agentId);
    if (profile.kind === 'profile') this.#find(profile.profileId);
    this.#sessions.choose(agentId, profile);
    this.#tell();
    return profile;
  }

  create(name: string): BrowserProfileSummary {
    // The limit itself is the last count allowed: a list that has reached it takes no more.
    if (this.#profiles.length >= BROWSER_PROFILE_LIMIT) {
      throw new Refusal(409, 'The host has too many profiles. Delete one first.');
    }
    const id = randomBytes(16).toString('hex');
    // Chosen from the hues in use before the new profile joins the list.
    const hue = nextBrowserProfileHue(this.#profiles.map((profile) => profile.hue));
    const profile = { id, name: this.#usable(name), hue };
    this.#profiles.push(profile);
    this.#tell();
    return this.#summary(profile);
  }

  update({
    profileId,
    name,
    hue,
  }: { profileId: string } & Partial<Pick<Profile, 'name' | 'hue'>>): BrowserProfileSummary {
    const profile = this.#find(profileId);
    // The name goes first because it can be refused, and then the hue must not have changed
    // either. The profile is the object in the list, so writing to it is enough.
    if (name !== undefined) profile.name = this.#usable(name, profileId);
    if (hue !== undefined) profile.hue = hue;
    this.#tell();
    return this.#summary(profile);
  }

  /** Signs out everywhere: whoever browses in the session begins anew. */
  async clear({ profileId, agentId }: { profileId?: string; agentId?: string }): Promise<void> {
    if (profileId) this.#find(profileId);
    if (agentId) this.host.chat(agentId);
    // A profile goes before an agent if both are given. With neither, it is the session of tabs
    // that have no agent.
    const session = profileId
      ? this.#sessions.ofProfile(profileId)
      : this.#sessions.of(agentId ?? null);
    // The cookies must be gone before the reload, or the pages would send them once more.
    await session.clear();
    const browser = this.host.of(Browser);
    for (const { id, ownerAgentId } of browser.display.tabs) {
      // Compares the objects, which works because there is one session per name. If two agents
      // share the profile, the tabs of both are reloaded.
      if (this.#sessions.of(ownerAgentId) === session) browser.tab(id).reload();
    }
    browser.changed();
  }

  /** Its agents go on in the host's shared session. */
  delete(profileId: string): void {
    // The users are noted while their choices still point to the profile; the loop below changes
    // these.
    const users = this.#usersOf(profileId);
    this.#profiles.splice(this.#profiles.indexOf(this.#find(profileId)), 1);
    for (const agentId of users) this.#sessions.choose(agentId, { kind: 'shared' });
    this.#tell();
  }

  get #sessions(): ProfileSessions {
    return this.host.of(ProfileSessions);
  }

  #summary(profile: Profile): BrowserProfileSummary {
    // The tabs of all users count together: agents with two tabs and one tab give a tabCount of 3.
    const agentIds = this.#usersOf(profile.id);
    const { tabs } = this.host.of(Browser).display;
    const tabCount = tabs.filter(({ ownerAgentId }) =>
      agentIds.includes(ownerAgentId ?? ''),
    ).length;
    return { ...profile, agentIds, tabCount };
  }

  /**
   * Goes through the host's agents and not through the stored choices, so a choice of an agent
   * that the host does not list is not counted.
   */
  #usersOf(profileId: string): string[] {
    return this.host.agents
      .map(({ id }) => id)
      .filter((id) => {
        const chosen = this.of(id);
        return chosen.kind === 'profile' && chosen.profileId === profileId;
      });
  }

  /**
   * Compares the name as browserProfileName gives it back, not as it was typed. An update passes
   * its own id, so that a profile may keep its name; a new one passes none and is compared with
   * every profile.
   */
  #usable(text: string, profileId?: string): string {
    const name = browserProfileName(text);
    if (!name) throw new Refusal(400, 'Enter a name for the profile.');
    if (this.#profiles.some((profile) => profile.name === name && profile.id !== profileId)) {
      throw new Refusal(409, 'Another profile has this name.');
    }
    return name;
  }

  #find(profileId: string): Profile {
    const profile = this.#profiles.find(({ id }) => id === profileId);
    return existing(profile, 'The profile is no longer there.');
  }

  #tell(): void {
    this.host.tell({ type: 'browser-profiles-changed' });
  }
}
