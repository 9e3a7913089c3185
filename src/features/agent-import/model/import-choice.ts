import type {
  AgentImportPreview,
  AgentImportPreviewChannel,
} from '#/contracts/marketplace/agent-import';

type Switches = {
  /** The keys of the agents, and of the channels, that the user has switched off. */
  agents: ReadonlySet<string>;
  channels: ReadonlySet<string>;
};

export type ChannelChoice = {
  channel: AgentImportPreviewChannel;
  /** One of its agents is imported, at least. */
  isPossible: boolean;
  isChosen: boolean;
  /** The names of its agents that stay behind. */
  without: string[];
};

/** What of an archive is to be imported. A channel goes with its last agent, and comes back with the first. */
export function importChoice({ agents, channels }: AgentImportPreview, off: Switches) {
  const names = new Map(agents.map(({ key, name }) => [key, name]));
  const choices = channels.map((channel): ChannelChoice => {
    const left = channel.memberKeys.filter((key) => off.agents.has(key));
    const isPossible = left.length < channel.memberKeys.length;
    return {
      channel,
      isPossible,
      isChosen: isPossible && !off.channels.has(channel.key),
      without: left.map((key) => names.get(key) ?? key),
    };
  });
  return {
    agents: agents.filter(({ key }) => !off.agents.has(key)),
    channels: choices,
    channelKeys: choices.filter(({ isChosen }) => isChosen).map(({ channel }) => channel.key),
  };
}
