/*
 * Gives a caller direct switches on the state of a running host, so that work can start, end, fail
 * or arrive with no agent or outside service behind it. Each switch takes one object, splits the
 * host's id from the rest, asks `running` for that host and passes the rest on to one of its
 * stores or chats. Nothing is kept here between two calls.
 */
import type { EventRoutineOwner, EventRoutineRun } from '#/contracts/automation/event-routines';
import { AgentTasks } from '../host/agents/state/agent-tasks';
import { Routines } from '../host/automation/state/routines';
import { Webhooks } from '../host/automation/state/webhooks';
import { Workflows } from '../host/automation/state/workflows';
import { Channels } from '../host/channels/state/channels';
import type { TurnEnd } from '../host/conversation/state/turn';
import type { DevelopmentHost } from '../host/host';

type OneHost = { hostId: string };
type OneAgent = OneHost & { agentId: string };
type OneThread = OneAgent & { taskId: string };
type OneChannel = OneHost & { channelId: string };
type OneWorkflow = OneHost & { workflowId: string };

/** What happens in threads, channels and routines while nobody looks. */
export function workSwitches(running: (hostId: string) => DevelopmentHost) {
  // Looked up anew at each call, so a switch acts on whichever host `running` returns at that
  // moment.
  const state = ({ hostId }: OneHost) => running(hostId).state;
  return {
    startThread({ agentId, text, ...where }: OneAgent & { text: string }) {
      state(where).of(AgentTasks).start(agentId, { text });
    },
    /** A thread that something else held back begins. */
    releaseThread({ hostId, ...address }: OneThread) {
      // With the host taken out, `address` holds the agent's and the thread's id.
      state({ hostId }).of(AgentTasks).release(address);
    },
    endThread({
      hostId,
      outcome,
      error,
      ...address
    }: OneThread & { outcome: TurnEnd; error?: string }) {
      state({ hostId }).of(AgentTasks).find(address).endTurn(outcome, error);
    },

    writeInChannel({
      channelId,
      agentId: recipientAgentId,
      email,
      text,
      ...where
    }: OneChannel & OneAgent & { email: string; text: string }) {
      const { people } = state(where);
      const member = people.find((person) => person.email === email);
      // Thrown before anything is written. The comparison is exact, so another spelling or case of
      // the address finds nobody.
      if (!member) throw new Error(`${email} is no member of the host.`);
      // Only a missing name gives way to the address; an empty one stays empty.
      const author = { id: member.id, name: member.name ?? email };
      state(where).of(Channels).write(channelId, author, { text, recipientAgentId });
    },
    /** "interrupted" leaves the task paused. */
    endChannelTask({
      channelId,
      outcome,
      error,
      ...where
    }: OneChannel & { outcome: TurnEnd; error?: string }) {
      state(where).of(Channels).endTask(channelId, outcome, error);
    },

    runRoutine({
      owner,
      routineId,
      status,
      ...where
    }: OneHost & {
      owner: EventRoutineOwner;
      routineId: string;
      status: EventRoutineRun['status'];
    }) {
      // Whatever status is asked for, the run goes in as a scheduled one.
      state(where).of(Routines).run(owner, routineId, { kind: 'scheduled', status });
    },

    sendToWebhook({
      owner,
      routineId,
      eventType,
      body,
      ...where
    }: OneHost & {
      owner: EventRoutineOwner;
      routineId: string;
      eventType: string;
      body: unknown;
    }) {
      state(where).of(Webhooks).receive(owner, routineId, eventType, body);
    },

    changeWorkflow({
      workflowId,
      nodeId,
      fields,
      ...where
    }: OneWorkflow & { nodeId: string; fields: Record<string, string> }) {
      state(where).of(Workflows).changeStep(workflowId, nodeId, fields);
    },
    decideWorkflow({ workflowId, approved, ...where }: OneWorkflow & { approved: boolean }) {
      state(where).of(Workflows).decideWaiting(workflowId, approved);
    },
    failNextWorkflowStep(where: OneHost) {
      // Takes no workflow, as the flag sits on the runs of the whole host.
      state(where).of(Workflows).runs.failsNextStep = true;
    },

    failTurn({ agentId, error, ...where }: OneAgent & { error: string }) {
      const chat = state(where).chat(agentId);
      // Without a turn there is nothing to end, so the caller hears of it and the chat stays as it
      // was.
      if (!chat.turnMembers) throw new Error('The agent does nothing at the moment.');
      chat.endTurn('failed', error);
    },
  };
}
