import { parseWebAddress } from '#/contracts/values/web-address';

/** Opens the chat of an agent, or with null the list of chats. */
export type LiveActivityNavigator = (agentId: string | null, serverId?: string) => void;

let navigator: LiveActivityNavigator | null = null;

/** Gives the function that takes the navigator away, unless another one has taken its place. */
export function setLiveActivityNavigator(navigate: LiveActivityNavigator): () => void {
  navigator = navigate;
  return () => {
    if (navigator === navigate) navigator = null;
  };
}

export function isLiveActivityLink(link: string): boolean {
  const url = parseWebAddress(link);
  return url?.protocol === 'vosel-bot:' && url.hostname === 'live-activity';
}

/** The route that a tapped live activity opens; null when the running app has gone there already. */
export function liveActivityRoute(link: string, initial: boolean): string | null {
  const query = new URL(link).searchParams;
  const agentId = query.get('agent');
  const serverId = query.get('server');
  const target = agentId && serverId ? { agentId, serverId } : null;
  if (!initial && navigator) {
    navigator(target?.agentId ?? null, target?.serverId);
    return null;
  }
  if (!target) return '/';
  return `/chat/${encodeURIComponent(target.agentId)}?serverId=${encodeURIComponent(target.serverId)}`;
}
