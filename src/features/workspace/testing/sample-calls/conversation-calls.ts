/*
 * Tables of sample calls for conversations and for agent tasks, each entry pairing what a server
 * without the feature does with a function that tries the action. Entries run in the order
 * written, and later ones search the server for what earlier ones left there: the task started
 * with the text about cups is the one then messaged, read, renamed, stopped and deleted. The two
 * helpers do that search and hand ids to the entries. The satisfies clauses make an action without
 * an entry a type error.
 */
import type { createConversationActions } from '../../api/conversation-actions';
import type { createTaskActions } from '../../api/task-actions';
import { type HostActions, kept, keptId, type SampleCalls } from './sample-call';

const TASKS = 'mobile.server.threads.unsupported';
const THREADS = 'mobile.chat.threads.unsupported';

/**
 * Takes the first search result that belongs to this agent, since the search itself covers the
 * whole server. Without such a result kept throws, and the reaction is never sent.
 */
async function messageOf(a: HostActions, id: string, on: string) {
  const { results } = await a.searchMessages('newsletter', on);
  return kept(results, ({ agentId }) => agentId === id).message;
}

/**
 * The list goes to keptId as a promise that is not awaited, so that a rejected load turns into the
 * id 'none' and the request that needs the id is still sent. A list that loads but has no such
 * task throws. The pattern ignores case, so it fits "Count the cups" and, after renameAgentThread,
 * also "Cups and saucers"; a new title without that word would break the stop and delete entries.
 */
async function taskOf(a: HostActions, agentId: string, on: string) {
  const tasks = a.loadAgentTasks(agentId, on, 'interactive').then((answer) => answer.tasks);
  return { agentId, taskId: await keptId(tasks, ({ title }) => /cups/i.test(title)) };
}

export const CONVERSATION_CALLS = {
  searchMessages: ['works', messageOf],
  searchFiles: ['refused', (a, _, on) => a.searchFiles('a', on)],
  setMessageReaction: [
    'works',
    async (a, id, on) => a.setMessageReaction(id, on, (await messageOf(a, id, on)).id, '👍'),
  ],
  downloadAttachment: ['works', (a, _, on, { fileId }) => a.downloadAttachment(on, fileId)],

  loadQueue: ['works', (a, id, on) => a.loadQueue(id, on)],
  editQueue: [
    'refused',
    async (a, _, on, { busyAgentId: id }) => {
      const { deliveries } = await a.loadQueue(id, on);
      // Only a delivery still queued is picked; the busy agent must have one, or the entry ends
      // here.
      const { id: deliveryId } = kept(deliveries, ({ status }) => status === 'queued');
      // Both steps of the edit send the same pair of ids, so the save refers to the edit that was
      // begun.
      const edit = { deliveryId, editId: 'edit-1' };
      await a.editQueue(id, on, { ...edit, action: 'begin' });
      const files = { keepAttachmentIds: [], attachmentDraftIds: [] };
      await a.editQueue(id, on, { ...edit, action: 'save', text: 'No hurry.', ...files });
      // Loads the queue afresh, because only a new answer shows whether the server kept the text.
      return kept((await a.loadQueue(id, on)).deliveries, ({ text }) => text === 'No hurry.');
    },
  ],
  changeQueue: [
    'works',
    async (a, _, on, { busyAgentId: id }) => {
      const { deliveries } = await a.loadQueue(id, on);
      const deliveryIds = deliveries.map((delivery) => delivery.id);
      // Reverses the array that map has just made, so the loaded deliveries keep their order: d1,
      // d2 is sent as d2, d1.
      await a.changeQueue(id, on, 'reorder', { deliveryIds: deliveryIds.reverse() });
    },
  ],
} satisfies SampleCalls<keyof ReturnType<typeof createConversationActions>>;

export const TASK_CALLS = {
  startAgentTask: [
    TASKS,
    (a, agentId, on) => a.startAgentTask({ agentId, text: 'Count the cups' }, on),
  ],
  loadAgentTasks: [TASKS, (a, id, on) => a.loadAgentTasks(id, on)],
  sendAgentTaskMessage: [
    TASKS,
    async (a, id, on) =>
      a.sendAgentTaskMessage({ ...(await taskOf(a, id, on)), text: 'The large ones too.' }, on),
  ],
  loadAgentTaskConversation: [
    TASKS,
    async (a, id, on) => a.loadAgentTaskConversation(await taskOf(a, id, on), on),
  ],
  loadAgentThreadReads: [THREADS, (a, id, on) => a.loadAgentThreadReads(id, on)],
  markAgentThreadRead: [
    THREADS,
    async (a, id, on) => {
      const task = await taskOf(a, id, on);
      // Left as a promise for keptId: if the conversation cannot be loaded the id becomes 'none',
      // while an empty conversation throws. Otherwise the first message listed is the one marked
      // as read through.
      const chat = a.loadAgentTaskConversation(task, on).then(({ messages }) => messages);
      const throughMessageId = await keptId(chat, () => true);
      return a.markAgentThreadRead({ ...task, throughMessageId }, on);
    },
  ],
  renameAgentThread: [
    THREADS,
    async (a, id, on) =>
      a.renameAgentThread({ ...(await taskOf(a, id, on)), title: 'Cups and saucers' }, on),
  ],
  controlAgentTask: [
    TASKS,
    async (a, id, on) => a.controlAgentTask('stop', await taskOf(a, id, on), on),
  ],
  deleteAgentThread: [
    THREADS,
    async (a, id, on) => a.deleteAgentThread(await taskOf(a, id, on), on),
  ],
} satisfies SampleCalls<keyof ReturnType<typeof createTaskActions>>;
