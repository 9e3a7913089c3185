import { copyDecoder } from '../values/decoder-helpers';
import { INPUT_LIMITS } from '../values/input-limits';
import { anyOf, recordGuard, textUpTo } from '../values/record-guard';
import { isBoolean, isIdentifier } from '../values/value-guards';

export const AGENT_INSTRUCTION_FILE_NAMES = ['AGENTS.md', 'CLAUDE.md'] as const;
export const AGENT_INSTRUCTIONS_CHANGE_ITEM_TYPE = 'instructions-change';
/** A file written outside the app may be longer than one that the app saves. */
export const AGENT_INSTRUCTIONS_READ_LIMIT = 8 * INPUT_LIMITS.agentInstructionsFile;

/** The text of an agent's instruction file before and after a change. */
export type AgentInstructionsChange = { before: string; after: string };

export type AgentInstructionsFile = {
  fileName: (typeof AGENT_INSTRUCTION_FILE_NAMES)[number];
  exists: boolean;
  text: string;
};

export type SaveAgentInstructionsInput = {
  agentId: string;
  text: string;
  /** What the caller expects the file to hold. */
  expected: string;
};

const isSavedText = textUpTo(INPUT_LIMITS.agentInstructionsFile);
const isReadText = textUpTo(AGENT_INSTRUCTIONS_READ_LIMIT);

export const isAgentInstructionsChange = recordGuard<AgentInstructionsChange>({
  before: isSavedText,
  after: isSavedText,
});

const isAgentInstructionsFile = recordGuard<AgentInstructionsFile>({
  fileName: anyOf(AGENT_INSTRUCTION_FILE_NAMES),
  exists: isBoolean,
  text: isReadText,
});

const isSaveInput = recordGuard<SaveAgentInstructionsInput>({
  agentId: isIdentifier,
  text: isSavedText,
  expected: isReadText,
});

export const decodeAgentInstructionsFileFromMain = copyDecoder(
  isAgentInstructionsFile,
  'Invalid agent instructions.',
);

export const parseSaveAgentInstructionsInput = copyDecoder(
  isSaveInput,
  'Invalid agent instructions input.',
);
