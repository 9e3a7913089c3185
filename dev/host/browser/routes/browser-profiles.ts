/*
 * Connects the profile requests to BrowserProfiles, which does the checking and the changing;
 * nothing is stored here. Its errors pass through these handlers uncaught.
 */
import type {
  AgentBrowserProfile,
  BrowserProfileSummary,
} from '#/contracts/agents/browser-profiles';
import {
  BROWSER_PROFILES_CAPABILITY,
  BROWSER_PROFILES_EVENTS_CAPABILITY,
  BROWSER_PROFILES_ROUTES,
} from '#/contracts/team-protocol/features/browser/browser-profiles-v1';
import { type Call, feature } from '../../feature';
import { BrowserProfiles } from '../profiles';

/**
 * With the default, unknown, the intersection adds nothing and the body is just the id.
 */
type OfProfile<Body = unknown> = Call<{ profileId: string } & Body>;
type OfAgent<Body = unknown> = Call<{ agentId: string } & Body>;

export const browserProfiles = feature({
  capabilities: [BROWSER_PROFILES_CAPABILITY, BROWSER_PROFILES_EVENTS_CAPABILITY],
  posts: {
    [BROWSER_PROFILES_ROUTES.list]: ({ state }) => state.of(BrowserProfiles).list,
    [BROWSER_PROFILES_ROUTES.tabs]: ({ state }) => ({ tabs: state.of(BrowserProfiles).tabs }),
    [BROWSER_PROFILES_ROUTES.create]: ({ state, body }: Call<{ name: string }>) =>
      state.of(BrowserProfiles).create(body.name),
    // The body goes on whole: a name or hue that is left out arrives as undefined, which the
    // update leaves unchanged.
    [BROWSER_PROFILES_ROUTES.update]: ({
      state,
      body,
    }: OfProfile<Partial<Pick<BrowserProfileSummary, 'name' | 'hue'>>>) =>
      state.of(BrowserProfiles).update(body),
    // Both ids may be missing; BrowserProfiles picks the session.
    [BROWSER_PROFILES_ROUTES.clear]: ({
      state,
      body,
    }: Call<{ profileId?: string; agentId?: string }>) => state.of(BrowserProfiles).clear(body),
    [BROWSER_PROFILES_ROUTES.delete]: ({ state, body }: OfProfile) =>
      state.of(BrowserProfiles).delete(body.profileId),
    // Asks with the id of the agent found through the chat, not with the one from the body.
    [BROWSER_PROFILES_ROUTES.agent]: ({ state, body }: OfAgent) =>
      state.of(BrowserProfiles).of(state.chat(body.agentId).agent.id),
    [BROWSER_PROFILES_ROUTES.updateAgent]: ({
      state,
      body,
    }: OfAgent<{ profile: AgentBrowserProfile }>) =>
      state.of(BrowserProfiles).choose(body.agentId, body.profile),
  },
});
