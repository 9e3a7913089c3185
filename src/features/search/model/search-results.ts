import type { RoutineCalendarOwner, RoutineCalendarRoutine } from '#/contracts/automation/routines';
import type { ChannelSummary } from '#/contracts/channels/channels';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { ConversationFileSearchResult } from '#/contracts/team-protocol/features/conversation/conversation-file-search-v1';
import { markdownPreviewText } from '#/features/message-content/model/markdown-preview';
import { isAgentStartPromptMessage } from '#/features/workspace/model/agent-start-prompts';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { ConversationSearchResult } from '#/team-client/requests/conversation-pages';
import type { MobileSearchSetting } from './search-settings';
import { normalizeMobileSearchQuery } from './search-text';
import type {
  MobileSearchInput,
  MobileSearchReader,
  MobileSearchResult,
  RoutineOwner,
} from './search-types';

// What matches, and the results made of it. Every letter that is typed asks for all of them anew: texts
// are made comparable once, and a result stays the same object while nothing of it changes.

const comparableTexts = new WeakMap<object, string>();

/** `fields` must follow from the item alone. */
function matches(wanted: string, item: object, fields: () => readonly string[]): boolean {
  if (wanted === '') return true;
  let text = comparableTexts.get(item);
  if (text === undefined) {
    // No query holds a line break, so none matches across two fields.
    text = fields().map(normalizeMobileSearchQuery).join('\n');
    comparableTexts.set(item, text);
  }
  return text.includes(wanted);
}

type Made = { result: MobileSearchResult; from: readonly unknown[] };
const madeResults = new WeakMap<object, Made>();

/** Makes the result of an item once, and again when something else has changed that it is made from. */
function resultOf(
  item: object,
  from: readonly unknown[],
  make: () => MobileSearchResult,
): MobileSearchResult {
  const before = madeResults.get(item);
  if (before?.from.every((value, place) => value === from[place])) return before.result;
  const result = make();
  madeResults.set(item, { result, from });
  return result;
}

const messagePreviews = new WeakMap<ConversationMessage, string>();

/** Empty for what the user never gets to see as a message. */
function previewOf(message: ConversationMessage): string {
  const known = messagePreviews.get(message);
  if (known !== undefined) return known;
  const isThought = message.author === 'assistant' && message.itemType === 'commentary';
  const isHidden = isThought || isAgentStartPromptMessage(message);
  const preview = isHidden ? '' : markdownPreviewText(message.text);
  messagePreviews.set(message, preview);
  return preview;
}

/** The name of another member who wrote the message. */
function otherMember(
  { senderMember }: ConversationMessage,
  reader: MobileSearchReader,
): string | null {
  if (!senderMember || reader.memberId === null) return null;
  const own = [reader.memberId, `local-user:${reader.accountUserId ?? ''}`];
  return own.includes(senderMember.id) ? null : senderMember.name;
}

/** For each kind, the result of one item; null where it does not match or can't be shown. */
export function searchResults(input: MobileSearchInput) {
  const wanted = normalizeMobileSearchQuery(input.query);
  const agents = new Map(input.agents.map((agent) => [agent.id, agent]));
  const channels = new Map(input.channels.map((channel) => [channel.id, channel]));

  function ownerOf(owner: RoutineCalendarOwner): RoutineOwner | null {
    if (owner.kind === 'agent') {
      const agent = agents.get(owner.agentId);
      return agent ? { kind: 'agent', agent, name: agent.name } : null;
    }
    const channel = channels.get(owner.channelId);
    return channel ? { kind: 'channel', channel, name: channel.name } : null;
  }

  return {
    agents: (agent: WorkspaceAgent) =>
      matches(wanted, agent, () => [agent.name, agent.title, agent.description, agent.preview])
        ? resultOf(agent, [], () => ({ kind: 'agent', id: `agent:${agent.id}`, agent }))
        : null,

    channels: (channel: ChannelSummary) =>
      matches(wanted, channel, () => [channel.name, channel.title])
        ? resultOf(channel, [], () => ({ kind: 'channel', id: `channel:${channel.id}`, channel }))
        : null,

    settings: (setting: MobileSearchSetting) =>
      matches(wanted, setting, () => [setting.title, setting.detail])
        ? resultOf(setting, [], () => ({ kind: 'setting', id: `setting:${setting.id}`, setting }))
        : null,

    routines(routine: RoutineCalendarRoutine) {
      const owner = ownerOf(routine.owner);
      if (!owner) return null;
      const isMatch =
        matches(wanted, routine, () => [routine.name]) ||
        normalizeMobileSearchQuery(owner.name).includes(wanted);
      if (!isMatch) return null;
      const record = owner.kind === 'agent' ? owner.agent : owner.channel;
      return resultOf(routine, [record], () => ({
        kind: 'routine',
        id: `routine:${routine.id}`,
        routine,
        owner,
      }));
    },

    /** What the server has found stands, however it was found. */
    messages(hit: ConversationSearchResult) {
      const agent = agents.get(hit.agentId);
      const text = agent ? previewOf(hit.message) : '';
      if (!agent || text === '') return null;
      const { message } = hit;
      const member = message.author === 'user' ? otherMember(message, input.reader) : null;
      const author = message.author === 'user' ? 'you' : 'agent';
      return resultOf(hit, [agent, author, member], () => ({
        kind: 'message',
        id: `message:${agent.id}:${message.id}`,
        agent,
        message,
        text,
        from: member === null ? author : { member },
      }));
    },

    files(file: ConversationFileSearchResult) {
      const agent = agents.get(file.agentId);
      if (!agent) return null;
      const id = `file:${agent.id}:${file.messageId}:${file.attachment.id}`;
      return resultOf(file, [agent], () => ({ kind: 'file', id, agent, file }));
    },
  };
}
