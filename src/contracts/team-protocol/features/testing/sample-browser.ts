/*
 * Pairs the page state, user control, sign-in and profile routes of the browser with example
 * inputs and answers. One tab id and one profile id run through the fragments, so inputs and
 * answers refer to the same tab and profile.
 */
import { BROWSER_PAGE_STATE_ROUTES } from '../browser/browser-page-state';
import { BROWSER_PROFILES_ROUTES } from '../browser/browser-profiles-v1';
import { BROWSER_SIGN_IN_ROUTES } from '../browser/browser-sign-in-v1';
import { BROWSER_USER_CONTROL_ROUTES } from '../browser/browser-user-control';
import type { RouteExample } from './sample-route';

const tab = { tabId: 'tab-1' };
const pages = { tabs: [{ ...tab, canGoBack: true, canGoForward: false }] };
const controlled = { tabIds: ['tab-1'] };

/**
 * The id has 32 hexadecimal characters. Inputs and agentProfile call it profileId, while the
 * profile record below exposes the same value as id.
 */
const id = { profileId: '0123456789abcdef0123456789abcdef' };
const profile = { id: id.profileId, name: 'Shop', hue: 215, agentIds: ['mira'], tabCount: 2 };
const agentProfile = { kind: 'profile', ...id };

/**
 * A null expirationDate stands for a cookie without an expiry. The import row sends this one
 * cookie and gets back cookies: 1, a count and not a list.
 */
const cookie = {
  name: 'session',
  value: 's-1',
  domain: 'shop.example',
  path: '/',
  secure: true,
  httpOnly: true,
  sameSite: 'lax',
  expirationDate: null,
};

export const BROWSER_EXAMPLES: readonly RouteExample[] = [
  [BROWSER_PAGE_STATE_ROUTES.state, {}, pages],
  [BROWSER_PAGE_STATE_ROUTES.stop, tab, pages],
  [BROWSER_USER_CONTROL_ROUTES.state, {}, controlled],
  [BROWSER_USER_CONTROL_ROUTES.take, tab, controlled],
  [BROWSER_USER_CONTROL_ROUTES.release, tab, { tabIds: [] }],
  [BROWSER_SIGN_IN_ROUTES.import, { ...tab, cookies: [cookie] }, { cookies: 1 }],

  [BROWSER_PROFILES_ROUTES.list, {}, { profiles: [profile], sharedAgentIds: ['nora'] }],
  [BROWSER_PROFILES_ROUTES.create, { name: 'Shop' }, profile],
  [BROWSER_PROFILES_ROUTES.update, { ...id, name: 'Shop', hue: 215 }, profile],
  [BROWSER_PROFILES_ROUTES.clear, id, {}],
  [BROWSER_PROFILES_ROUTES.delete, id, {}],
  [BROWSER_PROFILES_ROUTES.agent, { agentId: 'mira' }, { kind: 'shared' }],
  [BROWSER_PROFILES_ROUTES.updateAgent, { agentId: 'mira', profile: agentProfile }, agentProfile],
  [BROWSER_PROFILES_ROUTES.tabs, {}, { tabs: [{ ...tab, name: 'Shop', hue: 215 }] }],
];
