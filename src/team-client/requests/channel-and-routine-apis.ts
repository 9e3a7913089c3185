/*
 * Builds three groups of request functions over one `TeamApiFunction`: channels with their
 * memories and routines, the routines of an agent, and routine flows. Each function picks a route
 * and a decoder and hands back the promise of the decoded answer. A body passes through
 * `decodeTeamProtocolV2Json` before the request function is called, so a bad one throws at the
 * call itself instead of rejecting the promise. The groups keep no state besides the request
 * function.
 */
import {
  type ConnectRoutineFlowInput,
  type DisconnectRoutineFlowInput,
  isRoutineFlowCanvas,
  isRoutineFlowLink,
  type RemoveRoutineFlowPositionInput,
  type SaveRoutineFlowPositionInput,
  type UpdateRoutineFlowLinkInput,
} from '#/contracts/automation/routine-flows';
import type { RoutineSchedule } from '#/contracts/automation/routine-schedule';
import { isRoutine, isRoutineRun } from '#/contracts/automation/routines';
import type { ChannelCommand, ChannelRead } from '#/contracts/channels/channel-commands';
import {
  decodeChannel,
  decodeChannelMemories,
  decodeChannelMemory,
  decodeChannelPage,
  decodeChannelRoutine,
  decodeChannelRoutineRun,
  decodeChannelRoutineRuns,
  decodeChannelRoutines,
  decodeChannelSummaries,
} from '#/contracts/channels/channels';
import { ROUTINE_FLOWS_ROUTES } from '#/contracts/team-protocol/features/automation/routine-flows-v1';
import { CHANNEL_ROUTES } from '#/contracts/team-protocol/features/channels/channel-routes';
import { decodeTeamProtocolV2Json } from '#/contracts/team-protocol/frames/protocol-frames';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import {
  type Decoder,
  guardedDecoder,
  guardedListDecoder,
  ignoreResponse,
} from '#/contracts/values/decoder-helpers';
import type { TeamApiFunction } from './request-types';

// The requests of one host about channels, routines and routine flows. What cannot travel as JSON is
// refused at once, and nothing is sent.

const poster =
  (request: TeamApiFunction) =>
  <Value>(route: string, decode: Decoder<Value>, body: object): Promise<Value> =>
    request('POST', route, decode, decodeTeamProtocolV2Json(body));

type ChannelMemoryId = { channelId: string; memoryId: string };
type ChannelRoutineId = { channelId: string; routineId: string };
type AgentRoutineId = { agentId: string; routineId: string };

/**
 * Updates make these members optional with `Partial`. The time zone is kept apart from them: the
 * update of a channel routine does not accept it, while the update of an agent routine does.
 */
type RoutineSettings = {
  name: string;
  instruction: string;
  active: boolean;
  schedule: RoutineSchedule;
};
type NewRoutine = RoutineSettings & { timezone: string };

export function teamChannelsApi(request: TeamApiFunction) {
  const post = poster(request);
  return {
    // The list needs no input, so it is the one channel request that goes out as a GET without a
    // body.
    listChannels: () => request('GET', CHANNEL_ROUTES.list, decodeChannelSummaries),
    readChannel: (input: ChannelRead) => post(CHANNEL_ROUTES.read, decodeChannelPage, input),
    channelCommand: (input: ChannelCommand) => post(CHANNEL_ROUTES.command, decodeChannel, input),

    // A bare id is wrapped into an object, because the channel routes are fixed strings: ids
    // travel in the body and not in the address.
    listChannelMemories: (channelId: string) =>
      post(CHANNEL_ROUTES.memories, decodeChannelMemories, { channelId }),
    createChannelMemory: (input: { channelId: string; text: string }) =>
      post(CHANNEL_ROUTES.memoryCreate, decodeChannelMemory, input),
    updateChannelMemory: (input: ChannelMemoryId & { text: string }) =>
      post(CHANNEL_ROUTES.memoryUpdate, decodeChannelMemory, input),
    deleteChannelMemory: (input: ChannelMemoryId) =>
      post(CHANNEL_ROUTES.memoryDelete, ignoreResponse, input),
    clearChannelMemories: (channelId: string) =>
      post(CHANNEL_ROUTES.memoryClear, ignoreResponse, { channelId }),

    listChannelRoutines: (channelId: string) =>
      post(CHANNEL_ROUTES.routines, decodeChannelRoutines, { channelId }),
    createChannelRoutine: (input: NewRoutine & { channelId: string }) =>
      post(CHANNEL_ROUTES.routineCreate, decodeChannelRoutine, input),
    // A setting that is not meant to change must be left out. One that is present but undefined is
    // not dropped: the JSON check refuses the whole body.
    updateChannelRoutine: (input: Partial<RoutineSettings> & ChannelRoutineId) =>
      post(CHANNEL_ROUTES.routineUpdate, decodeChannelRoutine, input),
    deleteChannelRoutine: (input: ChannelRoutineId) =>
      post(CHANNEL_ROUTES.routineDelete, ignoreResponse, input),
    testChannelRoutine: (input: ChannelRoutineId) =>
      post(CHANNEL_ROUTES.routineTest, decodeChannelRoutineRun, input),
    listChannelRoutineRuns: (input: ChannelRoutineId & { limit: number }) =>
      post(CHANNEL_ROUTES.routineRuns, decodeChannelRoutineRuns, input),
  };
}

/**
 * Shared by create and update, which both answer with the routine as it now stands.
 */
const decodeRoutine = guardedDecoder(isRoutine, 'routine');

export function teamAgentRoutinesApi(request: TeamApiFunction) {
  const { routines, routine, routineTest, routineRuns } = TEAM_API_ROUTES.agent;
  return {
    listRoutines: (agentId: string) =>
      request('GET', routines(agentId), guardedListDecoder(isRoutine, 'routine list')),
    // The agent id is used twice: it builds the address, and it stays in the body because the
    // whole input is sent.
    createRoutine: (input: NewRoutine & { agentId: string }) =>
      poster(request)(routines(input.agentId), decodeRoutine, input),
    // `poster` is bound to POST, so this PATCH has to call the JSON check itself. Without that
    // call, an undefined setting would reach the request function unchecked.
    updateRoutine: (input: Partial<NewRoutine> & AgentRoutineId) =>
      request(
        'PATCH',
        routine(input.agentId, input.routineId),
        decodeRoutine,
        decodeTeamProtocolV2Json(input),
      ),
    deleteRoutine: ({ agentId, routineId }: AgentRoutineId) =>
      request('DELETE', routine(agentId, routineId), ignoreResponse),
    // Both ids are in the address and no body is sent, unlike the test of a channel routine, which
    // posts them.
    testRoutine: ({ agentId, routineId }: AgentRoutineId) =>
      request('POST', routineTest(agentId, routineId), guardedDecoder(isRoutineRun, 'routine run')),
    // The limit goes into the query, as this GET has no body: a limit of 20 ends the address with
    // `?limit=20`. For a channel routine the same number is a member of the body.
    listRoutineRuns: ({ agentId, routineId, limit }: AgentRoutineId & { limit: number }) =>
      request(
        'GET',
        `${routineRuns(agentId, routineId)}?limit=${limit}`,
        guardedListDecoder(isRoutineRun, 'routine run list'),
      ),
  };
}

const decodeLink = guardedDecoder(isRoutineFlowLink, 'routine flow link');

export function teamRoutineFlowsApi(request: TeamApiFunction) {
  const post = poster(request);
  return {
    // Reading the canvas is a POST too, since the agent id travels in the body.
    canvas: (agentId: string) =>
      post(
        ROUTINE_FLOWS_ROUTES.canvas,
        guardedDecoder(isRoutineFlowCanvas, 'routine flow canvas'),
        { agentId },
      ),
    // The answer is ignored here, as it is for removing a position and for disconnecting. Only
    // `connect` and `updateLink` give the caller a decoded link.
    savePosition: (input: SaveRoutineFlowPositionInput) =>
      post(ROUTINE_FLOWS_ROUTES.savePosition, ignoreResponse, input),
    removePosition: (input: RemoveRoutineFlowPositionInput) =>
      post(ROUTINE_FLOWS_ROUTES.removePosition, ignoreResponse, input),
    connect: (input: ConnectRoutineFlowInput) =>
      post(ROUTINE_FLOWS_ROUTES.connect, decodeLink, input),
    disconnect: (input: DisconnectRoutineFlowInput) =>
      post(ROUTINE_FLOWS_ROUTES.disconnect, ignoreResponse, input),
    updateLink: (input: UpdateRoutineFlowLinkInput) =>
      post(ROUTINE_FLOWS_ROUTES.updateLink, decodeLink, input),
  };
}
