/*
 * Describes one made-up export of another app: agents, a channel and a warning. Channels refer to
 * agents by key, not by name, so a renamed key has to change in memberKeys and leadKey as well.
 * The lists are first checked against their types and then widened, which lets a reader ask any
 * agent for its problem, though only one has it.
 */
import type {
  AgentImportPreviewAgent,
  AgentImportPreviewChannel,
} from '#/contracts/marketplace/agent-import';

/**
 * The two omitted fields have to be added before an entry is a complete preview agent.
 */
type ArchivedAgent = Omit<AgentImportPreviewAgent, 'avatarUrl' | 'nameExists'> & {
  /** Why the host can't take it. */
  problem?: string;
};

/** What every archive holds that somebody uploads. */
export const ARCHIVE = {
  sourceApp: 'Grok Bot',
  agents: [
    {
      key: 'nora',
      name: 'Nora',
      title: 'Reiseplanung',
      description: 'Plant Reisen mit dem Zug und kennt jeden Bahnhof mit gutem Kaffee.',
      skillCount: 2,
      routineCount: 1,
      memoryCount: 34,
      fileCount: 12,
      fileBytes: 4_820_311,
    },
    {
      key: 'mira',
      name: 'Mira',
      title: 'Notes',
      description: 'Writes meetings down, and what was meant by them.',
      skillCount: 0,
      routineCount: 0,
      memoryCount: 7,
      fileCount: 0,
      fileBytes: 0,
    },
    {
      key: 'ledger-2019',
      name: 'Ledger 2019',
      title: '',
      description: '',
      skillCount: 0,
      routineCount: 0,
      memoryCount: 0,
      fileCount: 3,
      fileBytes: 91_204,
      problem: 'This agent uses a tool that the server does not have.',
    },
  ] satisfies ArchivedAgent[] as ArchivedAgent[],
  channels: [
    {
      key: 'holiday',
      name: 'Urlaub 2027',
      title: '',
      memberKeys: ['nora', 'mira'],
      leadKey: 'nora',
      memoryCount: 2,
      routineCount: 0,
    },
  ] satisfies AgentImportPreviewChannel[] as AgentImportPreviewChannel[],
  warnings: ['Passwords are not part of an export. Nora will ask for two of them.'],
};
