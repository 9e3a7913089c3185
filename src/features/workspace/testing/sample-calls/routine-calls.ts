/*
 * Sample calls for routines, first those on a daily schedule and then those that a webhook sets
 * off. Both kinds are built from the same settings, and each goes from creating through reading
 * and changing to deleting. Later entries find the routine on the server again through two
 * helpers, so the creating entry must run first and the deleting one last. Between the two kinds
 * of routine's life cycles stand no shared ids: everything is looked up anew.
 */
import type { createRoutineActions } from '../../api/routine-actions';
import { type HostActions, keptId, type SampleCalls } from './sample-call';

const EVENTS = 'mobile.agent.record.eventsUnsupported';
const RESULTS = 'mobile.agent.record.resultDestinationUnsupported';

/**
 * The name is also the search key of routineOf, so the two must be changed together.
 */
const settings = {
  name: 'Tea',
  instruction: 'Put the kettle on.',
  active: true,
  timezone: 'Asia/Tokyo',
};
const schedule = { kind: 'daily', time: '16:00' } as const;
/**
 * The const assertion keeps kind as the literal 'agent'; as a plain string it would not fit a
 * union of owner kinds.
 */
const ownerOf = (id: string) => ({ kind: 'agent', id }) as const;

/**
 * Gives exactly the two ids that requests spread into their input. It also serves as the
 * loadAgentRoutines entry itself, where a list without the routine makes it throw. If the list
 * cannot be loaded, routineId is 'none' and no error is raised here.
 */
const routineOf = async (a: HostActions, agentId: string, on: string) => ({
  agentId,
  routineId: await keptId(a.loadAgentRoutines(agentId, on), ({ name }) => name === 'Tea'),
});

/**
 * Searches by the kind of trigger, not by name, and takes the first match. Owner and id are
 * returned together because the event requests take both.
 */
async function webhookOf(a: HostActions, agentId: string, on: string) {
  const owner = ownerOf(agentId);
  const routines = a.listEventRoutines(owner, on);
  return { owner, id: await keptId(routines, ({ trigger }) => trigger.kind === 'webhook') };
}

const weekFromNow = () => {
  const now = Date.now();
  // Seven days of 86,400,000 ms make 604,800,000 ms. Both ends come from one reading of the clock,
  // so the span is exact, and toISOString writes them in UTC.
  const [from, to] = [now, now + 7 * 86_400_000].map((time) => new Date(time).toISOString());
  // The list has two members, but its type does not say so, hence the assertions.
  return { from: from as string, to: to as string };
};

export const ROUTINE_CALLS = {
  createAgentRoutine: [
    'works',
    (a, agentId, on) => a.createAgentRoutine({ agentId, ...settings, schedule }, on),
  ],
  loadAgentRoutines: ['works', routineOf],
  updateAgentRoutine: [
    'works',
    async (a, id, on) =>
      a.updateAgentRoutine({ ...(await routineOf(a, id, on)), active: false }, on),
  ],
  testAgentRoutine: [
    'works',
    async (a, id, on) => a.testAgentRoutine(id, (await routineOf(a, id, on)).routineId, on),
  ],
  loadRoutineCalendar: [
    'works',
    (a, id, on) => a.loadRoutineCalendar(weekFromNow(), on, [{ kind: 'agent', agentId: id }]),
  ],

  loadRoutineResultOptions: [RESULTS, (a, _, on) => a.loadRoutineResultOptions(on)],
  setRoutineResultDestination: [
    RESULTS,
    async (a, id, on) => {
      // The place is taken from what the server offers, its first option and that option's first
      // place. A rejected load is not caught, so it ends the entry before anything is set.
      const [option] = await a.loadRoutineResultOptions(on);
      // From here on the defaults stand in for a missing option or place, so that an empty list
      // does not make the destructuring throw.
      const [place] = option?.places ?? [];
      const { connectionId = '' } = option ?? {};
      const { id: placeId, name: placeName } = place ?? { id: '', name: '' };
      const destination = { connectionId, placeId, placeName };
      return a.setRoutineResultDestination({ ...(await routineOf(a, id, on)), destination }, on);
    },
  ],
  loadRoutineResultDestination: [
    RESULTS,
    async (a, id, on) => {
      // The answer is not used, but a rejection here ends the entry before the destination is
      // asked for.
      await a.loadRoutineResultOptions(on);
      return a.loadRoutineResultDestination(await routineOf(a, id, on), on);
    },
  ],
  deleteAgentRoutine: [
    'works',
    async (a, id, on) => a.deleteAgentRoutine(id, (await routineOf(a, id, on)).routineId, on),
  ],

  saveEventRoutine: [
    EVENTS,
    (a, id, on) => {
      const trigger = { kind: 'webhook', eventType: null, filters: [] } as const;
      // The const assertion above makes filters a readonly empty tuple; the fresh array replaces
      // it with one that can be assigned to a mutable list.
      const routine = { owner: ownerOf(id), ...settings, trigger: { ...trigger, filters: [] } };
      return a.saveEventRoutine(routine, on);
    },
  ],
  listEventRoutines: [EVENTS, (a, id, on) => a.listEventRoutines(ownerOf(id), on)],
  testEventRoutine: [
    EVENTS,
    async (a, id, on) => a.testEventRoutine(await webhookOf(a, id, on), on),
  ],
  rotateEventRoutineSecret: [
    EVENTS,
    async (a, id, on) => a.rotateEventRoutineSecret(await webhookOf(a, id, on), on),
  ],
  listEventActivity: [
    EVENTS,
    async (a, id, on) => {
      // The activity request calls the id routineId, so it is renamed here.
      const { owner, id: routineId } = await webhookOf(a, id, on);
      return a.listEventActivity({ owner, routineId, limit: 20 }, on);
    },
  ],
  deleteEventRoutine: [
    EVENTS,
    async (a, id, on) => a.deleteEventRoutine(await webhookOf(a, id, on), on),
  ],
} satisfies SampleCalls<keyof ReturnType<typeof createRoutineActions>>;
