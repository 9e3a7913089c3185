/*
 * Answers the posts about a channel's memories and its routines. The memory posts pass the body's
 * members straight on to ChannelMemories. The routine posts go to Routines, which files routines
 * under an owner, so the channel's id is first turned into such an owner. On the way back,
 * routines and runs are given the channel's id, in the shape that the channel contract wants.
 */
import type { EventRoutine } from '#/contracts/automation/event-routines';
import type { RoutineSchedule } from '#/contracts/automation/routine-schedule';
import type { ChannelRoutine } from '#/contracts/channels/channels';
import { CHANNEL_ROUTES } from '#/contracts/team-protocol/features/channels/channel-routes';
import { channelRun, scheduled } from '../../automation/state/routine-records';
import { type RoutineDraft, Routines } from '../../automation/state/routines';
import { type Call, feature } from '../../feature';
import { ChannelMemories } from '../state/channel-memories';

type OfChannel<Body = unknown> = Call<{ channelId: string } & Body>;
type OfMemory<Body = unknown> = OfChannel<{ memoryId: string } & Body>;
type OfRoutine<Body = unknown> = OfChannel<{ routineId: string } & Body>;
/**
 * A channel sends a bare schedule where Routines wants a trigger; the two handlers that take a
 * Draft translate.
 */
type Draft = Omit<RoutineDraft, 'trigger'> & { schedule: RoutineSchedule };

const channel = (id: string) => ({ kind: 'channel', id }) as const;

/**
 * One routine may yield several records or none, since `scheduled` gives a list; the channel's id
 * is added to each.
 */
const recordsOf = (channelId: string, routine: EventRoutine): ChannelRoutine[] =>
  scheduled(routine).map((fields) => ({ ...fields, channelId }));

/** What channels remember, and what they do again and again. */
export const channelSettings = feature({
  posts: {
    [CHANNEL_ROUTES.memories]: ({ state, body }: OfChannel) =>
      state.of(ChannelMemories).of(body.channelId),
    [CHANNEL_ROUTES.memoryCreate]: ({ state, body }: OfChannel<{ text: string }>) =>
      state.of(ChannelMemories).add(body.channelId, body.text),
    [CHANNEL_ROUTES.memoryUpdate]: ({ state, body }: OfMemory<{ text: string }>) =>
      state.of(ChannelMemories).rewrite(body.channelId, body.memoryId, body.text),
    [CHANNEL_ROUTES.memoryDelete]: ({ state, body }: OfMemory) =>
      state.of(ChannelMemories).remove(body.channelId, body.memoryId),
    [CHANNEL_ROUTES.memoryClear]: ({ state, body }: OfChannel) =>
      state.of(ChannelMemories).clear(body.channelId),

    [CHANNEL_ROUTES.routines]: ({ state, body: { channelId } }: OfChannel) => {
      const all = state.of(Routines).of(channel(channelId));
      return all.flatMap((routine) => recordsOf(channelId, routine));
    },
    [CHANNEL_ROUTES.routineCreate]: ({ state, body }: OfChannel<Draft>) => {
      // Takes channelId and schedule out of the rest, so that the draft holds neither: {
      // channelId, schedule: s, ...rest } becomes { ...rest, trigger: { kind: 'schedule',
      // schedule: s } }.
      const { channelId, schedule, ...members } = body;
      const draft = { ...members, trigger: { kind: 'schedule', schedule } } as const;
      return recordsOf(channelId, state.of(Routines).add(channel(channelId), draft).routine)[0];
    },
    [CHANNEL_ROUTES.routineUpdate]: ({ state, body }: OfRoutine<Partial<Draft>>) => {
      const { channelId, routineId, schedule, ...members } = body;
      // Without a schedule in the body the spread adds nothing, so the change has no trigger
      // member at all rather than an undefined one.
      const { routine } = state.of(Routines).change(channel(channelId), routineId, {
        ...members,
        ...(schedule && { trigger: { kind: 'schedule', schedule } }),
      });
      return recordsOf(channelId, routine)[0];
    },
    [CHANNEL_ROUTES.routineDelete]: ({ state, body }: OfRoutine) =>
      state.of(Routines).remove(channel(body.channelId), body.routineId),
    [CHANNEL_ROUTES.routineTest]: ({ state, body: { channelId, routineId } }: OfRoutine) =>
      channelRun(channelId, state.of(Routines).run(channel(channelId), routineId)),
    [CHANNEL_ROUTES.routineRuns]: ({ state, body }: OfRoutine<{ limit: number }>) => {
      const runs = state.of(Routines).runs(channel(body.channelId), body.routineId, body.limit);
      return runs.map((run) => channelRun(body.channelId, run));
    },
  },
});
