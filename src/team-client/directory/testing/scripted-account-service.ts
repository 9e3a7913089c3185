import type { HttpFetch } from '#/base/logged-fetch';

/** For tests: an account service that answers as it is told, and keeps what it was asked. */
export type ScriptedAccountService = {
  fetch: HttpFetch;
  /** Answers by request, such as "GET /v2/remote/hosts/"; a function sees the body. */
  answers: Record<string, ScriptedAnswer | ((body: unknown) => ScriptedAnswer)>;
  asked: { request: string; body: unknown; authorization: string | null }[];
};

type ScriptedAnswer = { status?: number; body?: unknown };

/** What is not told is answered with 204. */
export function scriptedAccountService(): ScriptedAccountService {
  const service: ScriptedAccountService = {
    answers: {},
    asked: [],
    async fetch(target, options) {
      const request = `${options?.method} ${new URL(String(target)).pathname}`;
      const body = options?.body ? JSON.parse(String(options.body)) : null;
      const authorization = new Headers(options?.headers).get('Authorization');
      service.asked.push({ request, body, authorization });
      const told = service.answers[request] ?? { status: 204 };
      const answer = typeof told === 'function' ? told(body) : told;
      const { status = 200 } = answer;
      return new Response(status === 204 ? null : JSON.stringify(answer.body), { status });
    },
  };
  return service;
}
