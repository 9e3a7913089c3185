import { create } from 'zustand';
import type { AgentProvider } from '#/contracts/providers/agent-providers';

type Account = { serverId: string; provider: AgentProvider; accountId: string };

/**
 * The account whose own page leads to that of its provider, to be signed in again there. No address says so: any other
 * app can open one.
 */
export const useWantedSignIn = create<{ account: Account | null }>()(() => ({ account: null }));
