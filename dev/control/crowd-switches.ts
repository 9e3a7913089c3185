/*
 * Fills a running host with chats, threads, routines or channel messages in large numbers. Names
 * and titles come from numbered passengers and histories from logOf, so nothing has to be written
 * by hand. Chats and threads are filled up to a total, while routines are added on top of those
 * already there. Agents have limits, and threads and routines fail with an error once no agent has
 * room.
 */
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { AgentTasks } from '../host/agents/state/agent-tasks';
import { newAgent } from '../host/agents/state/new-agent';
import { newTaskFacts } from '../host/agents/state/task-thread';
import { Routines } from '../host/automation/state/routines';
import { Channels } from '../host/channels/state/channels';
import type { DevelopmentHost } from '../host/host';
import { passenger } from '../host/sample/crowd';
import { logOf } from '../host/sample/log/log';

type Crowd = { hostId: string; count: number };

/** Of each routine that comes with the others, in a day. */
const RUNS_OF_ROUTINE = 20;

/** Much of everything, to see what becomes slow. */
export function crowdSwitches(running: (hostId: string) => DevelopmentHost) {
  return {
    /** As many agents as a host can have, and channels for the rest. */
    fillChats({ hostId, count }: Crowd) {
      const { state } = running(hostId);
      const channels = state.of(Channels);
      // Agents and channels count together: with 4 agents, 3 channels and a count of 10, three
      // chats are added, numbered 7 to 9. Agents come first, and once their limit is reached the
      // rest become channels of the first two agents.
      for (let chats = state.agents.length + channels.count; chats < count; chats++) {
        const { name, title } = passenger(chats);
        if (state.agents.length < INPUT_LIMITS.agents) {
          const chat = state.addAgent(newAgent({ name, title }), ['Aye.']);
          for (const line of logOf(chat.agent.id, 2)) chat.add(line);
          chat.publish();
        } else {
          const members = state.agents.slice(0, 2).map(({ id: agentId }) => ({ agentId }));
          channels.create({ name, title, instructions: '', members, leadAgentId: null });
        }
      }
    },

    fillThreads({ hostId, count }: Crowd) {
      const { state } = running(hostId);
      const tasks = state.of(AgentTasks);
      // This sum only gives the loop its start, so threads that exist already count towards the
      // total.
      const all = () => state.agents.reduce((sum, { id }) => sum + tasks.of(id).length, 0);
      for (let number = all(); number < count; number++) {
        // The search starts anew for each thread, so the first agent is filled to its limit before
        // the next gets any.
        const agent = state.agents.find(({ id }) => tasks.of(id).length < INPUT_LIMITS.agentTasks);
        if (!agent) throw new Error('The agents of this host have no room for so many threads.');
        const facts = newTaskFacts(agent.id, `${passenger(number).title} ${number}`);
        tasks.open(
          { ...facts, outcome: 'completed' },
          logOf(facts.id, 2),
          number % 3 === 0 ? 1 : 0,
        );
      }
      // The lists are told once at the end, not after each thread.
      for (const { id } of state.agents) tasks.tellList(id);
    },

    fillRoutines({ hostId, count }: Crowd) {
      const { state } = running(hostId);
      const routines = state.of(Routines);
      // The count means runs in a day, not routines. For 50, the numbers 0, 1 and 2 pass, as 0, 20
      // and 40 lie below it, which makes three routines with 60 runs.
      for (let number = 0; number * RUNS_OF_ROUTINE < count; number++) {
        const owner = state.agents
          .map(({ id }) => ({ kind: 'agent', id }) as const)
          .find((agent) => routines.of(agent).length < INPUT_LIMITS.agentRoutines);
        if (!owner) throw new Error('The agents of this host have no room for so many routines.');
        // The routine runs once an hour from 0 to 19 o'clock, which gives its 20 runs. The minute
        // follows the number, so that they don't all start together: number 61 runs at minute 1.
        const expression = `${number % 60} 0-${RUNS_OF_ROUTINE - 1} * * *`;
        routines.add(owner, {
          name: `${passenger(number).title} ${number}`,
          instruction: 'Count the gulls.',
          active: true,
          timezone: 'UTC',
          trigger: { kind: 'schedule', schedule: { kind: 'custom', expression } },
        });
      }
    },

    fillChannel({ hostId, channelId, count }: Crowd & { channelId: string }) {
      const channels = running(hostId).state.of(Channels);
      channels.fill(channelId, logOf(channelId, count));
    },
  };
}
