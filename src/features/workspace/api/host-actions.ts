import * as Effect from 'effect/Effect';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { TeamApiFunction } from '#/team-client/requests/request-types';
import { runTeamRequest } from '../model/team-request';
import type { HostRequestContext } from '../model/workspace-types';
import { requireServerCapability, serverHas } from './capability-gates';

/** Any request function of the team client, or a plain request. */
type HostRequestFunction<Input extends unknown[], Value> = (
  api: TeamApiFunction,
  ...input: Input
) => Effect.Effect<Value, { readonly cause: unknown }> | Promise<Value>;

/** What screens call: the input of the request, and last the server. */
type HostAction<Input extends unknown[], Value> = (
  ...args: [...input: Input, serverId: string]
) => Promise<Value>;

/**
 * Makes actions of request functions, by what happens on a server without the feature. A server's
 * capabilities are looked up when an action runs: it may have told them only then.
 */
export function hostActions(context: HostRequestContext) {
  /** For what every server can do. */
  const always =
    <Input extends unknown[], Value>(
      request: HostRequestFunction<Input, Value>,
    ): HostAction<Input, Value> =>
    async (...args) => {
      const input = args.slice(0, -1) as Input;
      const sent = request(context.teamApi(hostOf(args)), ...input);
      return Effect.isEffect(sent) ? runTeamRequest(sent) : sent;
    };

  return {
    always,

    /** Sends nothing to a server without the feature, and fails with the text of the key. */
    required:
      (capability: string, refusal: MobileKey) =>
      <Input extends unknown[], Value>(
        request: HostRequestFunction<Input, Value>,
      ): HostAction<Input, Value> =>
      async (...args) => {
        requireServerCapability(context, hostOf(args), capability, refusal);
        return always(request)(...args);
      },

    /** Sends nothing to a server without the feature, and gives null. */
    optional:
      (capability: string) =>
      <Input extends unknown[], Value>(
        request: HostRequestFunction<Input, Value>,
      ): HostAction<Input, Value | null> =>
      async (...args) =>
        serverHas(context, hostOf(args), capability) ? always(request)(...args) : null,
  };
}

function hostOf(args: readonly unknown[]): string {
  return args.at(-1) as string;
}
