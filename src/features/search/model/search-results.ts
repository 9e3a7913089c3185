import type { RoutineCalendarOwner, RoutineCalendarRoutine } from '#/contracts/automation/routines';
import type { ChannelSummary } from '#/contracts/channels/channels';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { ConversationFileSearchResult } from '#/contracts/team-protocol/features/conversation/conversation-file-search-v1';
import { markdownPreviewText } from '#/features/message-content/model/markdown-preview';
import { isAgentStartPromptMessage } from '#/features/workspace/model/agent-start-prompts';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { madeOnce } from '#/shared/lib/made-once';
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

const comparableTexts = madeOnce<string>();

/** `fields` must follow from the item alone. */
function matches(wanted: string, item: object, fields: () => readonly string[]): boolean {
  if (wanted === '') return true;
  // No query holds a line break, so none matches across two fields.
  const text = comparableTexts(item, () => fields().map(normalizeMobileSearchQuery).join('\n'));
  return text.includes(wanted);
}

const results = madeOnce<MobileSearchResult>();
const previews = madeOnce<string>();

/** Empty for what the user never gets to see as a message. */
function previewOf(message: ConversationMessage): string {
  const isThought = message.author === 'assistant' && message.itemType === 'commentary';
  const isHidden = isThought || isAgentStartPromptMessage(message);
  return isHidden ? '' : markdownPreviewText(message.text);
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
        ? results(agent, () => ({ kind: 'agent', id: `agent:${agent.id}`, agent }))
        : null,

    channels: (channel: ChannelSummary) =>
      matches(wanted, channel, () => [channel.name, channel.title])
        ? results(channel, () => ({ kind: 'channel', id: `channel:${channel.id}`, channel }))
        : null,

    settings: (setting: MobileSearchSetting) =>
      matches(wanted, setting, () => [setting.title, setting.detail])
        ? results(setting, () => ({ kind: 'setting', id: `setting:${setting.id}`, setting }))
        : null,

    routines(routine: RoutineCalendarRoutine) {
      const owner = ownerOf(routine.owner);
      if (!owner) return null;
      const isMatch =
        matches(wanted, routine, () => [routine.name]) ||
        normalizeMobileSearchQuery(owner.name).includes(wanted);
      if (!isMatch) return null;
      const record = owner.kind === 'agent' ? owner.agent : owner.channel;
      const id = `routine:${routine.id}`;
      return results(routine, () => ({ kind: 'routine', id, routine, owner }), [record]);
    },

    /** What the server has found stands, however it was found. */
    messages(hit: ConversationSearchResult) {
      const agent = agents.get(hit.agentId);
      const text = agent ? previews(hit.message, () => previewOf(hit.message)) : '';
      if (!agent || text === '') return null;
      const { message } = hit;
      const member = message.author === 'user' ? otherMember(message, input.reader) : null;
      const author = message.author === 'user' ? 'you' : 'agent';
      const id = `message:${agent.id}:${message.id}`;
      const from = member === null ? author : { member };
      return results(hit, () => ({ kind: 'message', id, agent, message, text, from }), [
        agent,
        author,
        member,
      ]);
    },

    files(file: ConversationFileSearchResult) {
      const agent = agents.get(file.agentId);
      if (!agent) return null;
      const id = `file:${agent.id}:${file.messageId}:${file.attachment.id}`;
      return results(file, () => ({ kind: 'file', id, agent, file }), [agent]);
    },
  };
}
