/*
 * Answers three questions about one server: who can own routines, which routines an owner has, and
 * which runs a routine had. Agents are asked with GET and ids in the path, channels with POST and
 * ids in the body; the owner's kind picks the way. Answers from the server pass a decoder before
 * anybody gets them. Nothing is remembered between calls, so owners are asked for anew unless the
 * options already hold them.
 */
import * as Effect from 'effect/Effect';
import {
  isRoutine,
  isRoutineRun,
  type RoutineCalendarOwner,
} from '#/contracts/automation/routines';
import {
  decodeChannelRoutineRuns,
  decodeChannelRoutines,
  decodeChannelSummaries,
} from '#/contracts/channels/channels';
import { CHANNEL_ROUTES } from '#/contracts/team-protocol/features/channels/channel-routes';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { copyDecoder, type Decoder, listDecoder } from '#/contracts/values/decoder-helpers';
import type { RoutineCalendarSource } from '#/features/schedules/model/routine-calendar';
import { ownersAmong } from '#/features/schedules/model/routine-owners';
import type { TeamApiOperation, TeamRequestError } from '#/team-client/requests/request-types';

const INVALID_ROUTINES = 'The host returned invalid routines.';
const INVALID_HISTORY = 'The host returned an invalid routine history.';

/**
 * One bad entry refuses the whole list, with the same message as an answer that is no list. `[{
 * id: 'r1' }]` therefore gives no routines at all.
 */
const decodeRoutines = listDecoder(copyDecoder(isRoutine, INVALID_ROUTINES), INVALID_ROUTINES);
const decodeHistory = listDecoder(copyDecoder(isRoutineRun, INVALID_HISTORY), INVALID_HISTORY);

export const readChannelList = (request: TeamApiOperation) =>
  request('GET', CHANNEL_ROUTES.list, decodeChannelSummaries);

export const readChannelRoutines = (request: TeamApiOperation, channelId: string) =>
  request('POST', CHANNEL_ROUTES.routines, decodeChannelRoutines, { channelId });

export const readChannelRoutineRuns = (
  request: TeamApiOperation,
  channelId: string,
  routineId: string,
  limit: number,
) =>
  request('POST', CHANNEL_ROUTES.routineRuns, decodeChannelRoutineRuns, {
    channelId,
    routineId,
    limit,
  });

export type RoutineCalendarSourceOptions = {
  /** Whether the server has channels. */
  channels: boolean;
  /** Spares the server the question for its agents and channels. */
  knownOwners?: readonly RoutineCalendarOwner[];
  /**
   * Only the ids are used, so a decoder of fuller agents fits too. With `knownOwners` it is never
   * called.
   */
  decodeAgents: Decoder<readonly { id: string }[]>;
};

/**
 * Asks for both lists at the same time, and fails if either fails. Without channels an empty list
 * takes the second place, so the server gets no request for a route it lacks.
 */
const readOwners = (
  request: TeamApiOperation,
  { channels, decodeAgents }: RoutineCalendarSourceOptions,
) =>
  Effect.map(
    Effect.all(
      [
        request('GET', TEAM_API_ROUTES.agents.all, decodeAgents),
        channels ? readChannelList(request) : Effect.succeed([]),
      ],
      { concurrency: 'unbounded' },
    ),
    ([agents, channelList]) => ownersAmong(agents, channelList),
  );

/** The routines of one server's agents and channels. */
export function routineCalendarSource(
  request: TeamApiOperation,
  options: RoutineCalendarSourceOptions,
): RoutineCalendarSource<TeamRequestError> {
  const { knownOwners } = options;
  return {
    // Only undefined leads to a request: an empty `knownOwners` counts as known and gives no
    // owners.
    owners: () =>
      knownOwners === undefined ? readOwners(request, options) : Effect.succeed(knownOwners),
    routines: (owner) =>
      owner.kind === 'agent'
        ? request('GET', TEAM_API_ROUTES.agent.routines(owner.agentId), decodeRoutines)
        : readChannelRoutines(request, owner.channelId),
    runs: (owner, routineId, limit) =>
      owner.kind === 'agent'
        ? request(
            'GET',
            `${TEAM_API_ROUTES.agent.routineRuns(owner.agentId, routineId)}?limit=${limit}`,
            decodeHistory,
          )
        : readChannelRoutineRuns(request, owner.channelId, routineId, limit),
  };
}
