/*
 * Checks the data for moving agents to a server: the request, the preview, the progress reports
 * and the result. It builds on the instance transfer contracts, sharing their selection rules and
 * extending their result with members of its own. Each decoder takes an unknown value and returns
 * a typed one or throws.
 */
import { isAgentImportWarnings } from '../marketplace/agent-import';
import { copyDecoder, decodeRecord, guardedDecoder } from '../values/decoder-helpers';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  copyMembers,
  integerFrom,
  listOf,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import { isBoolean, isIdentifier } from '../values/value-guards';
import {
  decodeAgentSelection,
  decodeInstanceTransferResult,
  type InstanceTransferResult,
} from './instance-transfer';

export const MOVE_TO_SERVER_PHASES = [
  'preparing',
  'uploading',
  'applying',
  'done',
  'failed',
] as const;

export type MoveToServerPreview = {
  agents: {
    id: string;
    name: string;
    memoryCount: number;
    threadCount: number;
    messageCount: number;
    chatFileCount: number;
    fileCount: number;
    fileBytes: number;
  }[];
  /**
   * The totals are checked as counts in their own right and are not compared with the sums over
   * the agents.
   */
  threadCount: number;
  messageCount: number;
  chatFileCount: number;
  totalBytes: number;
  bundleCount: number;
  /** Whether the server can take chats. */
  chatsSupported: boolean;
  warnings: string[];
};

export type MoveToServerProgress = {
  moveId: string;
  phase: (typeof MOVE_TO_SERVER_PHASES)[number];
  step: number;
  steps: number;
  /** The agent being moved. */
  agentName: string | null;
};

/**
 * Contains a whole transfer result, so its agents must be full summaries and its signIn may name
 * only known providers; the reduced remote form does not pass.
 */
export type MoveToServerResult = InstanceTransferResult & {
  chatsSent: boolean;
  chatsUnsupported: boolean;
  bundles: number;
};

export type MoveToServerInput = {
  agentIds: string[];
  includeMemory: boolean;
  includeChats: boolean;
  includeFiles: boolean;
};

const isCount = integerFrom(0);
const isName = textUpTo(INPUT_LIMITS.agentName);

const isPreviewAgent = recordGuard<MoveToServerPreview['agents'][number]>({
  id: isIdentifier,
  name: isName,
  memoryCount: isCount,
  threadCount: isCount,
  messageCount: isCount,
  chatFileCount: isCount,
  fileCount: isCount,
  fileBytes: isCount,
});
/**
 * Leaves out the warnings, which decodeMoveToServerPreview reads from the original value with
 * their own decoder.
 */
const copyPreview = copyDecoder(
  recordGuard<Omit<MoveToServerPreview, 'warnings'>>({
    agents: listOf(isPreviewAgent, INPUT_LIMITS.agents),
    threadCount: isCount,
    messageCount: isCount,
    chatFileCount: isCount,
    totalBytes: isCount,
    bundleCount: isCount,
    chatsSupported: isBoolean,
  }),
  'Invalid move preview.',
);
const decodeWarnings = guardedDecoder(isAgentImportWarnings, 'move warnings');

/**
 * Rebuilds each agent from the guard's keys, so members that the contract does not name are
 * dropped inside the list too. The new list has to follow the spread in order to replace the first
 * one.
 */
export function decodeMoveToServerPreview(value: unknown): MoveToServerPreview {
  const preview = copyPreview(value);
  return {
    ...preview,
    agents: preview.agents.map((agent) => copyMembers(agent, isPreviewAgent.keys)),
    warnings: decodeWarnings(decodeRecord(value, 'move preview').warnings),
  };
}

export const decodeMoveToServerProgress = copyDecoder(
  recordGuard<MoveToServerProgress>({
    moveId: isIdentifier,
    phase: anyOf(MOVE_TO_SERVER_PHASES),
    step: isCount,
    steps: isCount,
    agentName: nullableOf(isName),
  }),
  'Invalid move progress.',
);

const decodeFlag = guardedDecoder(isBoolean, 'move result');
const decodeBundles = guardedDecoder(isCount, 'move result');

/**
 * The two chat flags are decoded before the shared result and bundles after it. When several
 * members are wrong, that order decides which error is thrown.
 */
export function decodeMoveToServerResult(value: unknown): MoveToServerResult {
  const record = decodeRecord(value, 'move result');
  const chatsSent = decodeFlag(record.chatsSent);
  const chatsUnsupported = decodeFlag(record.chatsUnsupported);
  return {
    ...decodeInstanceTransferResult(record),
    chatsSent,
    chatsUnsupported,
    bundles: decodeBundles(record.bundles),
  };
}

/**
 * All three flags are required here, unlike in an export request, where includeChats and
 * includeMemory may be missing.
 */
const copyOptions = copyDecoder(
  recordGuard<Omit<MoveToServerInput, 'agentIds'>>({
    includeMemory: isBoolean,
    includeChats: isBoolean,
    includeFiles: isBoolean,
  }),
  'Invalid move request.',
);

/**
 * The agent ids go through the selection decoder of instance transfers, so a change to its rules
 * also changes which moves are accepted.
 */
export function parseMoveToServerInput(value: unknown): MoveToServerInput {
  const record = decodeRecord(value, 'move request');
  return { agentIds: decodeAgentSelection(record.agentIds), ...copyOptions(record) };
}
