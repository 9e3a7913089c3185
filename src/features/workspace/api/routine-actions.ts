/*
 * Reads and changes the routines of agents, both those on a schedule and those set off by events,
 * and loads the calendar drawn from them. createRoutineActions binds each request to a host
 * context: some go out as they are, others only with a capability of the server. Answers with
 * scheduled routines are checked against the agent that was asked about. Creating and updating
 * also pass through saveRoutine, which ties them to the cached routines of that agent.
 */
import type { EventRoutineOwner } from '#/contracts/automation/event-routines';
import type { RoutineSchedule } from '#/contracts/automation/routine-schedule';
import {
  isRoutine,
  type Routine,
  type RoutineCalendarOwner,
} from '#/contracts/automation/routines';
import { CHANNEL_CHATS_CAPABILITY } from '#/contracts/channels/channels';
import { EVENTS_CAPABILITY } from '#/contracts/team-protocol/features/automation/events-v1';
import { ROUTINE_RECOVERY_CAPABILITY } from '#/contracts/team-protocol/features/automation/routine-recovery-v1';
import { ROUTINE_RESULTS_CAPABILITY } from '#/contracts/team-protocol/features/automation/routine-results-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { ignoreResponse } from '#/contracts/values/decoder-helpers';
import { buildRoutineCalendar } from '#/features/schedules/model/routine-calendar';
import type { RequestLane } from '#/team-client/links/link-types';
import { effectRequest } from '#/team-client/requests/request-types';
import {
  deleteEventRoutine,
  getRoutineResultDestination,
  listEventActivity,
  listEventRoutines,
  listRoutineResultOptions,
  rotateEventRoutineSecret,
  type SaveEventRoutineInput,
  saveEventRoutine,
  setRoutineResultDestination,
  testEventRoutine,
} from '#/team-client/team-admin/event-routine-requests';
import { decodeAgentSummaries } from '../model/agent-records';
import { queryKeys, saveAgentRecord } from '../model/query-keys';
import { runTeamRequest } from '../model/team-request';
import type { HostRequestContext } from '../model/workspace-types';
import { capabilityApi, laneTeamApi, serverHas } from './capability-gates';
import { hostActions } from './host-actions';
import { routineCalendarSource } from './routine-calendar-source';

const { routine, routines, routineTest } = TEAM_API_ROUTES.agent;

/**
 * Shared by the events wrapper and eventsApi, so both ways to the event requests give the same
 * text.
 */
const NO_EVENTS = 'mobile.agent.record.eventsUnsupported';

type RoutineSettings = Pick<Routine, 'name' | 'instruction' | 'active'> & {
  schedule: RoutineSchedule;
};
/**
 * The time zone is given only here: RoutineChange has no field for it, so an update cannot move a
 * routine to another zone.
 */
type NewRoutine = RoutineSettings & { agentId: string; timezone: string };
/** What is absent stays as it is. */
type RoutineChange = Partial<RoutineSettings> & { agentId: string; routineId: string };

/**
 * The first call fixes which ids are expected, the second checks the answer. Creating leaves
 * routineId out, as the id is not known before the server answers. Updating passes it, so an
 * answer with routine r2 to a change of r1 is refused.
 */
const savedRoutineDecoder =
  (agentId: string, routineId?: string) =>
  (answer: unknown): Routine => {
    // isRoutine has to come first: the answer is of unknown shape until then, and the id
    // comparisons read its fields.
    if (
      !isRoutine(answer) ||
      answer.agentId !== agentId ||
      (routineId !== undefined && answer.id !== routineId)
    ) {
      throw new Error('The host returned an invalid saved record.');
    }
    return answer;
  };

/**
 * All or nothing: a single malformed item, or one of another agent, fails the whole list and is
 * not filtered out. An empty array passes, as an agent may have no routines.
 */
const routinesDecoder =
  (agentId: string) =>
  (answer: unknown): Routine[] => {
    const isOwn = (item: unknown) => isRoutine(item) && item.agentId === agentId;
    if (!Array.isArray(answer) || !answer.every(isOwn)) {
      throw new Error('The host returned invalid routines.');
    }
    return answer;
  };

export function createRoutineActions(context: HostRequestContext) {
  const { queryClient, queryScope, request } = context;
  const { always, required } = hostActions(context);

  const events = required(EVENTS_CAPABILITY, NO_EVENTS);
  const results = required(
    ROUTINE_RESULTS_CAPABILITY,
    'mobile.agent.record.resultDestinationUnsupported',
  );
  // For the two event requests that also need to know whether the server recovers runs. The events
  // wrapper takes a request function as it is and leaves no place to work out that extra argument
  // per server.
  const eventsApi = (serverId: string) =>
    capabilityApi(context, serverId, EVENTS_CAPABILITY, NO_EVENTS);
  const recoversRuns = (serverId: string) =>
    serverHas(context, serverId, ROUTINE_RECOVERY_CAPABILITY);

  // Takes the save as a function, so that saveAgentRecord runs the request itself. The key holds
  // scope, server and agent, which keeps agents with the same id on two servers apart.
  const saveRoutine = (agentId: string, serverId: string, save: () => Promise<Routine>) =>
    saveAgentRecord(
      queryClient,
      queryKeys.agentRecord(queryScope, serverId, agentId, 'routines'),
      save,
    );

  return {
    async createAgentRoutine({ agentId, ...input }: NewRoutine, serverId: string) {
      // Names each field that goes out, so further properties on the caller's object do not reach
      // the server. The agent id travels in the path and not in the body.
      const { name, instruction, active, timezone, schedule } = input;
      const body = { name, instruction, active, timezone, schedule };
      return saveRoutine(agentId, serverId, () =>
        request('POST', routines(agentId), savedRoutineDecoder(agentId), body, serverId),
      );
    },
    async updateAgentRoutine({ agentId, routineId, ...change }: RoutineChange, serverId: string) {
      const { name, instruction, active, schedule } = change;
      // Spreading false adds nothing, so absent fields stay out of the body. The test is against
      // undefined and not for truth: { active: false } must still be sent to pause a routine, and
      // an empty text is sent as well.
      const body = {
        ...(name !== undefined && { name }),
        ...(instruction !== undefined && { instruction }),
        ...(active !== undefined && { active }),
        ...(schedule !== undefined && { schedule }),
      };
      const decode = savedRoutineDecoder(agentId, routineId);
      return saveRoutine(agentId, serverId, () =>
        request('PATCH', routine(agentId, routineId), decode, body, serverId),
      );
    },
    deleteAgentRoutine: always((api, agentId: string, routineId: string) =>
      api('DELETE', routine(agentId, routineId), ignoreResponse),
    ),
    testAgentRoutine: always((api, agentId: string, routineId: string) =>
      api('POST', routineTest(agentId, routineId), ignoreResponse),
    ),
    loadAgentRoutines: always((api, agentId: string) =>
      api('GET', routines(agentId), routinesDecoder(agentId)),
    ),

    // Being async, it turns whatever eventsApi throws at once into a rejected promise, so callers
    // have one way to handle failure.
    listEventRoutines: async (owner: EventRoutineOwner, serverId: string) =>
      runTeamRequest(listEventRoutines(eventsApi(serverId), { owner }, recoversRuns(serverId))),
    saveEventRoutine: async (input: SaveEventRoutineInput, serverId: string) =>
      runTeamRequest(saveEventRoutine(eventsApi(serverId), input, recoversRuns(serverId))),
    deleteEventRoutine: events(deleteEventRoutine),
    testEventRoutine: events(testEventRoutine),
    rotateEventRoutineSecret: events(rotateEventRoutineSecret),
    listEventActivity: events(listEventActivity),

    loadRoutineResultOptions: results(listRoutineResultOptions),
    loadRoutineResultDestination: results(getRoutineResultDestination),
    setRoutineResultDestination: results(setRoutineResultDestination),

    /** The window is given as texts. Whoever knows the owners spares the server a question. */
    async loadRoutineCalendar(
      { from, to }: { from: string; to: string },
      serverId: string,
      knownOwners?: readonly RoutineCalendarOwner[],
      lane?: RequestLane,
    ) {
      // Collects what the calendar needs to ask the server: requests in the given lane, whether
      // channels exist there, and the owners already known. Without knownOwners, undefined is
      // passed on.
      const source = routineCalendarSource(effectRequest(laneTeamApi(context, serverId, lane)), {
        channels: serverHas(context, serverId, CHANNEL_CHATS_CAPABILITY),
        knownOwners,
        decodeAgents: decodeAgentSummaries,
      });
      // Turns the texts into milliseconds since 1970: '1970-01-02T00:00:00Z' becomes 86400000. A
      // text that is no date becomes NaN and is not caught here, so callers must pass valid ones.
      const window = { from: Date.parse(from), to: Date.parse(to) };
      // The present moment is read once and handed over, so the builder gets a single now for the
      // whole window.
      return runTeamRequest(buildRoutineCalendar(window, Date.now(), source));
    },
  };
}
