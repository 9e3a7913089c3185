import type { RoutineSchedule } from '#/contracts/automation/routine-schedule';
import type { ChannelCommand } from '#/contracts/channels/channel-commands';
import type {
  Channel,
  ChannelMemory,
  ChannelPage,
  ChannelRoutine,
  ChannelSummary,
} from '#/contracts/channels/channels';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import type { PromptAnswers } from '#/contracts/conversation/question-prompts';
import type { FileSource, RemoteFileUpload } from '#/team-client/peer/remote-peer-types';

/** The channels of one server as screens see them: a new object with each change. */
export type ChannelStoreState = {
  /** In the server's order. */
  channels: readonly ChannelSummary[];
  /** By channel id: the channels that are shown, or were a while ago. */
  pages: ReadonlyMap<string, ChannelPage>;
  supported: boolean;
  canDelete: boolean;
  canCancelTasks: boolean;
  /** Nothing is known yet, and the server is being asked. */
  loading: boolean;
  /** The list has been read once, or the server has no channels. */
  listed: boolean;
  /** Why the last refresh failed. */
  error: { cause: unknown } | null;
};

type ChannelRoutineInput = {
  channelId: string;
  name: string;
  instruction: string;
  active: boolean;
  schedule: RoutineSchedule;
  timezone: string;
};

/** The channels of all servers. */
export type ChannelStore = {
  /** Nothing is read in the background. */
  setActive(active: boolean): void;
  /** Forgets the channels of all other servers. */
  retainServers(serverIds: readonly string[]): void;
  get(serverId: string): ChannelStoreState;
  /** Settles once the list or an error has come, or after the time given; never fails. */
  whenListed(serverId: string, timeoutMs: number): Promise<ChannelStoreState>;
  subscribe(serverId: string, listener: () => void): () => void;
  configure(serverId: string, capabilities: readonly string[]): void;
  dispose(): void;
  /** For as long as a screen shows the channel; gives the function that ends it. */
  observe(serverId: string, channelId: string): () => void;
  refresh(serverId: string, channelId?: string): Promise<void>;
  /** Asks the server itself for its channels; fails where it can't be asked. */
  list(serverId: string): Promise<readonly ChannelSummary[]>;
  /** The same for one of them; null when there is none. */
  find(serverId: string, channelId: string): Promise<Channel | null>;
  /** Settles only with the channel's latest page. */
  refreshHistory(serverId: string, channelId: string, message?: string): Promise<void>;
  older(serverId: string, channelId: string): Promise<void>;
  respondToPrompt(
    serverId: string,
    channelId: string,
    /** Of the message that asks. */
    messageId: string,
    answers: PromptAnswers,
  ): Promise<void>;
  command(
    serverId: string,
    command: ChannelCommand,
    options?: {
      waitForRefresh?: boolean;
      /** The server has the command: from here on, it is only read from. */
      onTaken?(): void;
    },
  ): Promise<Channel>;
  /** The function gives a new id with each call. */
  markAllRead(serverId: string, operationId: () => string): Promise<void>;
  memories(serverId: string, channelId: string): Promise<ChannelMemory[]>;
  routines(serverId: string, channelId: string): Promise<ChannelRoutine[]>;
  saveMemory(
    serverId: string,
    channelId: string,
    text: string,
    memoryId?: string,
  ): Promise<ChannelMemory>;
  deleteMemory(serverId: string, channelId: string, memoryId: string): Promise<void>;
  createRoutine(serverId: string, input: ChannelRoutineInput): Promise<ChannelRoutine>;
  updateRoutine(
    serverId: string,
    input: Partial<ChannelRoutineInput> & { channelId: string; routineId: string },
  ): Promise<ChannelRoutine>;
  deleteRoutine(serverId: string, channelId: string, routineId: string): Promise<void>;
  testRoutine(serverId: string, channelId: string, routineId: string): Promise<void>;
  upload(
    serverId: string,
    file: FileSource | RemoteFileUpload,
    onProgress?: (fraction: number) => void,
  ): Promise<AttachmentSummary>;
  discard(serverId: string, attachmentId: string): Promise<void>;
  delete(serverId: string, channelId: string): Promise<void>;
};
