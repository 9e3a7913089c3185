import type { RoutineCalendarRoutine } from '#/contracts/automation/routines';
import type { ChannelSummary } from '#/contracts/channels/channels';
import type { ConversationFileSearchResult } from '#/contracts/team-protocol/features/conversation/conversation-file-search-v1';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { ConversationSearchResult } from '#/team-client/requests/conversation-pages';
import type { MobileSearchSetting } from './search-settings';

/** In the order in which they are shown. */
export const MOBILE_SEARCH_FILTERS = [
  'all',
  'agents',
  'channels',
  'messages',
  'files',
  'routines',
  'settings',
] as const;
export type MobileSearchFilter = (typeof MOBILE_SEARCH_FILTERS)[number];

/** Who searches; either may be unknown. */
export type MobileSearchReader = { memberId: string | null; accountUserId: string | null };

type ReadStatus = 'loading' | 'ready' | 'error';

export type MobileSearchRoutines = {
  status: 'idle' | ReadStatus;
  items: readonly RoutineCalendarRoutine[];
};

/** What a server has found so far; "idle" while it is not asked. */
export type MobileSearchPages<Hit> =
  | { status: 'idle' }
  | {
      status: ReadStatus;
      items: readonly Hit[];
      /** The server can tell more. */
      hasMore: boolean;
      /** How many are loaded; 1 when absent. */
      pages?: number;
    };

export type MobileSearchInput = {
  /** As typed. */
  query: string;
  filter: MobileSearchFilter;
  reader: MobileSearchReader;
  /** What the user sees of the active server, in that order. */
  agents: readonly WorkspaceAgent[];
  channels: readonly ChannelSummary[];
  settings: readonly MobileSearchSetting[];
  routines: MobileSearchRoutines;
  messages: MobileSearchPages<ConversationSearchResult>;
  files: MobileSearchPages<ConversationFileSearchResult>;
};

export type RoutineOwner =
  | { kind: 'agent'; agent: WorkspaceAgent; name: string }
  | { kind: 'channel'; channel: ChannelSummary; name: string };

/** The id is unique within one view. */
export type MobileSearchResult =
  | { kind: 'agent'; id: string; agent: WorkspaceAgent }
  | { kind: 'channel'; id: string; channel: ChannelSummary }
  | { kind: 'setting'; id: string; setting: MobileSearchSetting }
  | { kind: 'routine'; id: string; routine: RoutineCalendarRoutine; owner: RoutineOwner }
  | {
      kind: 'message';
      id: string;
      agent: WorkspaceAgent;
      message: ConversationSearchResult['message'];
      /** On one line. */
      text: string;
      from: 'agent' | 'you' | { member: string };
    }
  | { kind: 'file'; id: string; agent: WorkspaceAgent; file: ConversationFileSearchResult };

export type MobileSearchSection = {
  key: Exclude<MobileSearchFilter, 'all'>;
  results: readonly MobileSearchResult[];
  /** There are more than these. */
  more: boolean;
};

export type MobileSearchView = {
  /** "hint" asks for a word to look for. */
  state: 'results' | 'loading' | 'error' | 'hint' | 'empty';
  sections: readonly MobileSearchSection[];
  loading: boolean;
  /** Something could not be read, whatever else is shown. */
  failed: boolean;
  canLoadMore: boolean;
  /** Load the next page now: nothing of those before can be shown. */
  readOn: { messages: boolean; files: boolean };
};
