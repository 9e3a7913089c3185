/*
 * Gathers what a chat's footer needs: the waiting approvals, the browser requests and the
 * functions that answer them. Browser requests depend on the chat being in view, approvals do not.
 * Every answer function is bound to the server of this chat, so the footer passes just the request
 * and the answer.
 */
import { useIsFocused } from 'expo-router';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import { asksForSecret } from '#/contracts/agents/browser-takeover';
import type { PendingApproval } from '#/features/workspace/model/live-types';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useAppForeground } from '#/shared/lib/app-foreground';
import type { ShownRequests } from './request-types';

type Requests = {
  approvals: readonly PendingApproval[];
  browserRequests: readonly BrowserTakeoverRequest[];
};

/**
 * One shared array, so the list keeps its identity from render to render while the chat is out of
 * view.
 */
const NO_REQUESTS: Requests['browserRequests'] = [];

/** What a chat's footer shows of the requests that wait in it, each answered on the chat's own server. */
export function useChatRequests(
  { serverId, name: agentName }: Pick<WorkspaceAgent, 'serverId' | 'name'>,
  { approvals, browserRequests }: Requests,
  isOnline: boolean,
  canSend: boolean,
): ShownRequests {
  const { respondToApproval, respondToBrowserTakeover, respondToBrowserSecret } =
    useMobileWorkspaceActions();
  // Falls back to an empty name when the server is not in the list.
  const serverName = useMobileWorkspaceSelector(
    ({ servers }) => servers.find(({ id }) => id === serverId)?.name ?? '',
  );
  // What is typed for a page goes as soon as nobody looks at it.
  const isInView = [useAppForeground(), useIsFocused(), isOnline].every(Boolean);
  // The app must be in the foreground, the screen focused and the server online. If one of these
  // fails, `secretRequest` goes as well, because it is looked up in this list. The conditions sit
  // in an array so that both hooks run on every render; with && the second could be skipped, which
  // React does not allow.
  const shownRequests = isInView ? browserRequests : NO_REQUESTS;
  return {
    serverId,
    approvals: {
      approvals,
      agentName,
      serverName,
      canAnswer: isOnline && canSend,
      onRespond: (approval, decision) => respondToApproval(serverId, approval, decision),
    },
    browserRequests: shownRequests,
    respondToTakeover: (request, decision) => respondToBrowserTakeover(serverId, request, decision),
    secretRequest: shownRequests.find(asksForSecret),
    respondToSecret: (request, answer) => respondToBrowserSecret(serverId, request, answer),
  };
}
