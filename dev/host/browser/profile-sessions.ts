/*
 * Leads from an agent to the browser context in which its pages open. An agent's chosen profile
 * gives a name, and one session is kept under each name, so agents with the same name share
 * cookies. A session starts its browser at the first new page; cookies that come earlier wait in a
 * list.
 */
import { join } from 'node:path';
import type { BrowserContext, Cookie, Page } from '@playwright/test';
import type { AgentBrowserProfile } from '#/contracts/agents/browser-profiles';
import type { HostState } from '../host-state';
import { BROWSER_PROFILES, OWN_SESSION_AGENTS } from '../sample/browser-profiles';
import { closeBrowser, openBrowser } from './chromium';

type NewCookie = Omit<Cookie, 'partitionKey'>;

const SHARED: AgentBrowserProfile = { kind: 'shared' };
const MOUSE_WATCH = join(import.meta.dirname, 'mouse-watch.js');

/** Where pages are signed in. It lasts, and costs no browser until somebody looks at a page. */
class ProfileSession {
  #context: Promise<BrowserContext> | null = null;
  #cookies: NewCookie[] = [];

  async newPage(): Promise<Page> {
    // The promise is kept, not its result, so that two calls at the same time start one browser.
    this.#context ??= this.#start();
    const context = await this.#context.catch((error) => {
      // A failed start is forgotten; otherwise each later page would fail with the same error.
      this.#context = null;
      throw error;
    });
    return context.newPage();
  }

  async addCookies(cookies: NewCookie[]): Promise<void> {
    // The list comes first, for a browser that starts later. Without a context, the next line has
    // nothing to do.
    this.#cookies.push(...cookies);
    await (await this.#context)?.addCookies(cookies);
  }

  async clear(): Promise<void> {
    this.#cookies = [];
    await (await this.#context)?.clearCookies();
  }

  async close(): Promise<void> {
    // A start that failed has left no context to close.
    const context = await this.#context?.catch(() => null);
    if (context) await closeBrowser(context);
  }

  async #start(): Promise<BrowserContext> {
    const context = await openBrowser();
    // Script and cookies go in before anyone gets the context, so that the first page already has
    // both.
    await context.addInitScript({ path: MOUSE_WATCH });
    await context.addCookies(this.#cookies);
    return context;
  }
}

/** In which session each agent browses: the host's, its own, or a named one that some share. */
export class ProfileSessions {
  /** Agents that are not here use the host's shared session. */
  readonly #chosen: Map<string, AgentBrowserProfile>;
  readonly #sessions = new Map<string, ProfileSession>();

  constructor(host: HostState) {
    const own = OWN_SESSION_AGENTS.map((agentId) => [agentId, { kind: 'agent' }] as const);
    const named = (BROWSER_PROFILES[host.content.name] ?? []).flatMap(({ id, agentIds }) =>
      agentIds.map((agentId) => [agentId, { kind: 'profile', profileId: id }] as const),
    );
    // Later entries win: an agent in both lists gets the named profile.
    this.#chosen = new Map<string, AgentBrowserProfile>([...own, ...named]);
  }

  chosenBy(agentId: string | null): AgentBrowserProfile {
    return this.#chosen.get(agentId ?? '') ?? SHARED;
  }

  choose(agentId: string, profile: AgentBrowserProfile): void {
    this.#chosen.set(agentId, profile);
  }

  of(agentId: string | null): ProfileSession {
    const profile = this.chosenBy(agentId);
    if (profile.kind === 'profile') return this.#named(profile.profileId);
    // The prefix keeps an agent's own session apart from a profile whose id equals the agent's.
    return this.#named(profile.kind === 'agent' ? `agent ${agentId}` : 'shared');
  }

  ofProfile(profileId: string): ProfileSession {
    return this.#named(profileId);
  }

  async close(): Promise<void> {
    for (const session of this.#sessions.values()) await session.close();
  }

  /**
   * Makes the session at the first request. Later ones get the same object, by which callers may
   * compare sessions.
   */
  #named(name: string): ProfileSession {
    const session = this.#sessions.get(name) ?? new ProfileSession();
    this.#sessions.set(name, session);
    return session;
  }
}
