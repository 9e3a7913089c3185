/*
 * Sample browser profiles by host, each with the ids of the agents that use it. A host without an
 * entry has none.
 */
import type { BrowserProfileSummary } from '#/contracts/agents/browser-profiles';
import type { HostName } from './host-content';

/**
 * A full summary also needs a `tabCount`, which samples can't state.
 */
type ProfileSample = Omit<BrowserProfileSummary, 'tabCount'>;

export const BROWSER_PROFILES: Partial<Record<HostName, ProfileSample[]>> = {
  studio: [
    {
      id: '7d1c0f9ab2e84c5f93d6a1e07b52c480',
      name: 'Reisen',
      hue: 185,
      agentIds: ['finn'],
    },
    {
      id: '20e5b7c4d1f64a0c8e937f1b6a2d5c09',
      name: '仕事の買い物',
      hue: 320,
      agentIds: ['otto', 'priya'],
    },
  ],
};

/** They browse in sessions of their own. */
export const OWN_SESSION_AGENTS = ['yulia'];
