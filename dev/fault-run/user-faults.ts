import { setTimeout as wait } from 'node:timers/promises';
import { AGENT_TASKS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-tasks-v1';
import { CHANNEL_ROUTES } from '#/contracts/team-protocol/features/channels/channel-routes';
import { Channels } from '../host/channels/state/channels';
import { type Fault, PLATFORM_FAULTS, type World } from './faults';

export type UserWorld = Pick<World, 'platform' | 'hostIds' | 'lostAnswers'> & {
  agentId: string;
  channelId: string;
};

/** Where a message or an order of the user arrives. */
const WRITING_PATHS = [
  '/v1/agents/mira/messages',
  AGENT_TASKS_ROUTES.start,
  AGENT_TASKS_ROUTES.send,
  CHANNEL_ROUTES.command,
];

/** What goes wrong around a user who writes to the agents of one host. */
export const USER_FAULTS: Readonly<Record<string, Fault<UserWorld>>> = {
  ...PLATFORM_FAULTS,
  async 'host away for a while'({ platform: { switches }, hostIds: [hostId = ''] }, random) {
    switches.takeHostOffline({ hostId });
    // Long enough for the user to write, and to think better of it.
    await wait(random.integer(2000, 8000));
    switches.bringHostBack({ hostId });
  },
  'agent at work for long'({ platform, hostIds: [hostId = ''], agentId }, random) {
    const chat = platform.hosts.get(hostId)?.state.chat(agentId);
    if (!chat || chat.conversation.activeTurnId) return;
    // Long enough for messages to wait, and for the user to do something with them.
    chat.play(async (turn) => {
      await turn.pause(random.integer(5000, 20_000));
      await turn.say('The report is ready.');
    });
  },
  'answer to a message lost'({ platform: { switches }, hostIds: [hostId = ''] }, random) {
    switches.spoilNextRequest({ hostId, kind: 'lost', path: random.pick(WRITING_PATHS) });
  },
  'message refused'({ platform: { switches }, hostIds: [hostId = ''] }, random) {
    switches.spoilNextRequest({ hostId, kind: 'error', path: random.pick(WRITING_PATHS) });
  },
  'work in the channel ends early'({ platform, hostIds: [hostId = ''], channelId }, random) {
    const room = platform.hosts.get(hostId)?.state.of(Channels).room(channelId);
    const isAtWork = room?.tasks.some(({ state }) => state === 'running' || state === 'queued');
    const outcome = random.pick(['failed', 'interrupted'] as const);
    if (isAtWork) platform.switches.endChannelTask({ hostId, channelId, outcome });
  },
};

/** What gives the user the most to do comes more often. */
export const USER_FAULT_NAMES = [
  ...Object.keys(USER_FAULTS),
  ...['host away for a while', 'agent at work for long', 'agent at work for long'],
  ...Array<string>(4).fill('answer to a message lost'),
  ...Array<string>(2).fill('message refused'),
];
