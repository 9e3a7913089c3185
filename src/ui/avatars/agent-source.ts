import type { UseQueryOptions } from '@tanstack/react-query';
import { createContext, use, useSyncExternalStore } from 'react';
import type { AvatarMood } from './mood-table';

/** What avatars know of living agents. An agent's id is unique on its server only. */
export type AgentSource = {
  /** Tells of whatever may change an answer. */
  subscribe(listener: () => void): () => void;
  /** For an agent that is known by its id alone. */
  serverOf(agentId: string): string | undefined;
  isOnline(serverId: string): boolean;
  mood(serverId: string, agentId: string): AvatarMood;
  /** Another one for each new photo; null for an agent without a photo. */
  photoUrl(serverId: string, agentId: string): string | null;
  /** Gives the address to show that photo from. */
  photoQuery(
    serverId: string,
    agentId: string,
    photoUrl: string,
  ): Pick<UseQueryOptions<string>, 'queryKey' | 'queryFn' | 'initialData' | 'select'>;
};

/** Without one, avatars draw what they are given. */
export const AgentSourceContext = createContext<AgentSource | null>(null);

const subscribeToNothing = () => () => {};

/** Draws the caller anew when the answer changes; undefined where there is nobody to ask. */
export function useAgentSource<Answer extends string | boolean | null | undefined>(
  ask: (source: AgentSource) => Answer,
): Answer | undefined {
  const source = use(AgentSourceContext);
  const read = () => (source ? ask(source) : undefined);
  return useSyncExternalStore(source?.subscribe ?? subscribeToNothing, read, read);
}
