/*
 * Maps the calls about an owner's routines to the host's state, in two features. Both use the same
 * handlers for listing and saving, so a routine saved through one shows up in the other. The
 * second feature is marked as new, so an older host has the first without it. Routines and their
 * runs come from one state class, secrets, activity and test events from another, and each call
 * names the owner it acts for.
 */
import type { EventRoutineOwner } from '#/contracts/automation/event-routines';
import {
  EVENTS_CAPABILITY,
  EVENTS_ROUTES,
} from '#/contracts/team-protocol/features/automation/events-v1';
import {
  ROUTINE_RECOVERY_CAPABILITY,
  ROUTINE_RECOVERY_ROUTES,
} from '#/contracts/team-protocol/features/automation/routine-recovery-v1';
import {
  WEBHOOK_TESTS_CAPABILITY,
  WEBHOOK_TESTS_ROUTES,
} from '#/contracts/team-protocol/features/automation/webhook-tests-v1';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { type Call, feature } from '../../feature';
import { type RoutineDraft, Routines } from '../state/routines';
import { Webhooks } from '../state/webhooks';

type OfOwner<Body = unknown> = Call<{ owner: EventRoutineOwner } & Body>;
type OfRoutine = OfOwner<{ id: string }>;
type Page = OfOwner<{ routineId: string; limit?: number }>;

/**
 * The first `of` gives the host's routines, the second those of one owner.
 */
const list = ({ state, body }: OfOwner) => state.of(Routines).of(body.owner);

/**
 * `id` and `owner` are split off, so the draft holds just the routine's own fields. Only a missing
 * id adds a routine; any other value, even an empty string, means a change.
 */
const save = ({ state, body: { id, owner, ...draft } }: OfOwner<RoutineDraft & { id?: string }>) =>
  id === undefined
    ? state.of(Routines).add(owner, draft)
    : state.of(Routines).change(owner, id, draft);

export const eventRoutines = feature({
  capabilities: [EVENTS_CAPABILITY],
  posts: {
    [EVENTS_ROUTES.status]: () => ({ supported: true, connected: true }),
    [EVENTS_ROUTES.listRoutines]: list,
    [EVENTS_ROUTES.saveRoutine]: save,
    [EVENTS_ROUTES.deleteRoutine]: ({ state, body }: OfRoutine) =>
      state.of(Routines).remove(body.owner, body.id),
    // The braces drop the run, so the caller gets no result and finds the run in the lists
    // instead.
    [EVENTS_ROUTES.testRoutine]: ({ state, body }: OfRoutine) => {
      state.of(Routines).run(body.owner, body.id);
    },
    [EVENTS_ROUTES.rotateSecret]: ({ state, body }: OfRoutine) => ({
      secret: state.of(Webhooks).rotateSecret(body.owner, body.id),
    }),
    // A missing limit is passed on as undefined and left to `activity`.
    [EVENTS_ROUTES.listActivity]: ({ state, body: { owner, routineId, limit } }: Page) =>
      state.of(Webhooks).activity(owner, routineId, limit),
  },
});

export const routineRecovery = feature({
  isNew: true,
  capabilities: [ROUTINE_RECOVERY_CAPABILITY, WEBHOOK_TESTS_CAPABILITY],
  posts: {
    [ROUTINE_RECOVERY_ROUTES.listRoutines]: list,
    [ROUTINE_RECOVERY_ROUTES.saveRoutine]: save,
    // Here the default is filled in before the call. `??` replaces only a missing limit, so 0
    // stays 0.
    [ROUTINE_RECOVERY_ROUTES.listRuns]: ({ state, body: { owner, routineId, limit } }: Page) =>
      state.of(Routines).runs(owner, routineId, limit ?? INPUT_LIMITS.routineRunsPage),
    [WEBHOOK_TESTS_ROUTES.send]: ({ state, body }: OfRoutine) =>
      state.of(Webhooks).sendTestEvent(body.owner, body.id),
  },
});
