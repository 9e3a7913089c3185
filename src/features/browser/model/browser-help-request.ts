import { asksForSecret, type BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';

/**
 * What the agent asks the person for who looks at this tab. What it asks in the tab itself comes first: another
 * thread may wait for help in another one.
 */
export function browserHelpRequest(
  requests: readonly BrowserTakeoverRequest[],
  tabId: string | null,
): BrowserTakeoverRequest | null {
  const inTab = requests.filter((request) => request.tabId === tabId);
  const some = inTab.length > 0 ? inTab : requests;
  return some.find((request) => !asksForSecret(request)) ?? some[0] ?? null;
}
