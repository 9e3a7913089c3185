import { randomBytes, randomUUID } from 'node:crypto';
import type { McpTestResult } from '#/contracts/providers/mcp-servers';
import {
  loopbackCallback,
  MCP_SIGN_IN_TIMEOUT_MS,
  type SignInRelayFlow,
  type SignInRelayStatus,
} from '#/contracts/providers/sign-in-relay';
import { existing, Refusal } from '../../refusal';
import { SIGN_IN_PAGES } from '../../sample/providers';

/** The host has to ask for the page first. */
const PAGE_MS = 1000;

/** How a person leaves the page of a sign-in. */
export type SignInOutcome = 'finish' | 'refuse' | 'run out';

export const SIGN_IN_PROBLEMS = {
  refuse: 'The page has refused the sign-in.',
  'run out': 'The sign-in took too long.',
} as const;

type Flow = {
  service: string;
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

  /** How many wait for a person. */
  get openCount(): number {
    return [...this.#flows.values()].filter(({ end }) => !end).length;
  }

  /** What `finish` gives is the number of tools that signing in opens up. */
  start(service: string, finish: Flow['finish']): SignInRelayFlow {
    const flowId = randomUUID();
    const kind = SIGN_IN_PAGES.get(service);
    const scheme = kind === 'plain http' ? 'http' : 'https';
    const page = new URL(`${scheme}://login.example/${encodeURIComponent(service)}/authorize`);
    if (kind !== 'ends by itself') {
      page.searchParams.set('redirect_uri', 'http://localhost:41234/callback');
      if (kind !== 'no state') page.searchParams.set('state', randomBytes(16).toString('hex'));
    }
    const authorizeUrl = page.href;
    this.#flows.set(flowId, { service, authorizeUrl, startedAt: Date.now(), finish });
    return { flowId };
  }

  status(flowId: string): SignInRelayStatus {
    const flow = this.#find(flowId);
    const age = Date.now() - flow.startedAt;
    if (age >= MCP_SIGN_IN_TIMEOUT_MS) flow.end ??= over(0, SIGN_IN_PROBLEMS['run out']);
    const { authorizeUrl, end } = flow;
    if (end) return end;
    return age < PAGE_MS
      ? { authorizeUrl: null, callback: null, result: null }
      : { authorizeUrl, callback: loopbackCallback(authorizeUrl), result: null };
  }

  /** The person has come to the end of a page that tells the host itself. False when there is none. */
  settle(service: string, outcome: SignInOutcome): boolean {
    const flow = [...this.#flows.values()].findLast((one) => one.service === service && !one.end);
    if (!flow) return false;
    flow.end =
      outcome === 'finish' ? over(flow.finish(), null) : over(0, SIGN_IN_PROBLEMS[outcome]);
    return true;
  }

  /** Takes the query with which the page sent the browser back. */
  complete(flowId: string, query: string): SignInRelayStatus {
    const flow = this.#find(flowId);
    const answer = new URLSearchParams(query);
    if (answer.get('state') !== loopbackCallback(flow.authorizeUrl)?.state) {
      throw new Refusal(400, 'This address belongs to another sign-in.');
    }
    flow.end ??= answer.get('code') ? over(flow.finish(), null) : over(0, SIGN_IN_PROBLEMS.refuse);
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
