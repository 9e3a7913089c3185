/*
 * Offers an agent's scheduled routines over plain paths, on hosts of every age. The same state
 * also holds routines with other triggers and owners, so each handler turns the agent's id into an
 * owner on the way in and the stored routine or run into the older record form on the way out.
 * Creating and changing wrap the schedule in a trigger for the same reason.
 */
import type { EventRoutine } from '#/contracts/automation/event-routines';
import type { RoutineSchedule } from '#/contracts/automation/routine-schedule';
import type { Routine } from '#/contracts/automation/routines';
import { type Call, feature } from '../../feature';
import { agentRun, scheduled } from '../state/routine-records';
import { type RoutineDraft, Routines } from '../state/routines';

/**
 * Callers of these paths send a bare schedule where the state expects a trigger.
 */
type Draft = Omit<RoutineDraft, 'trigger'> & { schedule: RoutineSchedule };
type OfRoutine<Body = unknown> = Call<Body, 'agentId' | 'routineId'>;

const DEFAULT_LIMIT = 50;

const agent = (id: string) => ({ kind: 'agent', id }) as const;

/**
 * One routine can give any number of records, hence a list. The agent's id is added here because
 * the fields come without it.
 */
const recordsOf = (agentId: string, routine: EventRoutine): Routine[] =>
  scheduled(routine).map((fields) => ({ ...fields, agentId }));

export const routines = feature({
  isCore: true,
  routes: {
    'GET /v1/agents/:agentId/routines': ({ state, ids: { agentId } }) => {
      // The result isn't used. The call comes first so that an agent the host turns down ends the
      // request before any routine is read.
      state.chat(agentId);
      const all = state.of(Routines).of(agent(agentId));
      return all.flatMap((routine) => recordsOf(agentId, routine));
    },

    'POST /v1/agents/:agentId/routines': ({ state, ids: { agentId }, body }: Call<Draft>) => {
      state.chat(agentId);
      // Picks the known fields by name, so anything else in the body doesn't reach the state.
      const { name, instruction, active, timezone, schedule } = body;
      const trigger = { kind: 'schedule', schedule } as const;
      const draft = { name, instruction, active, timezone, trigger };
      const { routine } = state.of(Routines).add(agent(agentId), draft);
      return recordsOf(agentId, routine)[0];
    },

    'PATCH /v1/agents/:agentId/routines/:routineId': ({
      state,
      ids: { agentId, routineId },
      body: { name, instruction, active, schedule },
    }: OfRoutine<Partial<Draft>>) => {
      // Only fields that were sent are passed on. `{ active: false }` changes just that flag,
      // because the test is for undefined and not for a falsy value; spreading false adds nothing.
      const { routine } = state.of(Routines).change(agent(agentId), routineId, {
        ...(name !== undefined && { name }),
        ...(instruction !== undefined && { instruction }),
        ...(active !== undefined && { active }),
        ...(schedule && { trigger: { kind: 'schedule', schedule } }),
      });
      return recordsOf(agentId, routine)[0];
    },

    'DELETE /v1/agents/:agentId/routines/:routineId': ({ state, ids }) =>
      state.of(Routines).remove(agent(ids.agentId), ids.routineId),

    'POST /v1/agents/:agentId/routines/:routineId/test': ({ state, ids }) =>
      agentRun(ids.agentId, state.of(Routines).run(agent(ids.agentId), ids.routineId)),

    'GET /v1/agents/:agentId/routines/:routineId/runs': ({ state, ids, query }) => {
      // A missing limit becomes 0 and a word becomes NaN, and both fall back to 50; '20' gives 20.
      const limit = Number(query.get('limit')) || DEFAULT_LIMIT;
      const runs = state.of(Routines).runs(agent(ids.agentId), ids.routineId, limit);
      return runs.map((run) => agentRun(ids.agentId, run));
    },
  },
});
