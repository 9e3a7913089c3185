import { randomBytes, randomUUID } from 'node:crypto';
import type { McpTestResult } from '#/contracts/providers/mcp-servers';
import {
  loopbackCallback,
  MCP_SIGN_IN_TIMEOUT_MS,
  type SignInRelayFlow,
  type SignInRelayStatus,
} from '#/contracts/providers/sign-in-relay';
import { existing, Refusal } from '../../refusal';

type Flow = {
  authorizeUrl: string;
  startedAt: number;
  finish(): number;
  /** How it went, for the phone that asks again and again. */
  end?: SignInRelayStatus;
};

const over = (toolCount: number, error: string | null): SignInRelayStatus => ({
  authorizeUrl: null,
  callback: null,
  result: { toolCount, error } satisfies McpTestResult,
});

/** Sign-ins that the host begins, and a person finishes in the browser of a phone. */
export class SignInRelay {
  readonly #flows = new Map<string, Flow>();

  /** What `finish` gives is the number of tools that signing in opens up. */
  start(service: string, finish: Flow['finish']): SignInRelayFlow {
    const flowId = randomUUID();
    const page = new URL(`https://login.example/${encodeURIComponent(service)}/authorize`);
    page.searchParams.set('state', randomBytes(16).toString('hex'));
    page.searchParams.set('redirect_uri', 'http://localhost:41234/callback');
    this.#flows.set(flowId, { authorizeUrl: page.href, startedAt: Date.now(), finish });
    return { flowId };
  }

  status(flowId: string): SignInRelayStatus {
    const flow = this.#find(flowId);
    if (Date.now() - flow.startedAt >= MCP_SIGN_IN_TIMEOUT_MS) {
      flow.end ??= over(0, 'The sign-in took too long.');
    }
    const { authorizeUrl, end } = flow;
    return end ?? { authorizeUrl, callback: loopbackCallback(authorizeUrl), result: null };
  }

  /** Takes the query with which the page sent the browser back. */
  complete(flowId: string, query: string): SignInRelayStatus {
    const flow = this.#find(flowId);
    const answer = new URLSearchParams(query);
    if (answer.get('state') !== loopbackCallback(flow.authorizeUrl)?.state) {
      throw new Refusal(400, 'This address belongs to another sign-in.');
    }
    flow.end ??= answer.get('code')
      ? over(flow.finish(), null)
      : over(0, 'The page has refused the sign-in.');
    return flow.end;
  }

  cancel(flowId: string): void {
    this.#find(flowId);
    this.#flows.delete(flowId);
  }

  #find(flowId: string): Flow {
    return existing(this.#flows.get(flowId), 'The sign-in is over.');
  }
}
