/*
 * Draws an agent's memories in two ways that share one kind of row: a long list that scrolls and
 * refreshes by itself, and a plain one for a page with other content. Both are handed memories
 * that were read elsewhere, and look up by id how each is included. A row opens its memory by id;
 * the last cell of the long list opens the same page without an id, for a new one.
 */
import type { AgentMemory, AgentMemorySelection } from '#/contracts/agents/agent-memory';
import { agentPageHref } from '#/features/agents/model/use-agent-page';
import type { useAgentMemories } from '#/features/agents/model/use-agent-records';
import { useAgentViewOnly } from '#/features/workspace/model/servers/use-agent-view-only';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import { LinkRow } from '#/ui/blocks/link-row';
import { List, Row } from '#/ui/blocks/list';
import { ListCell } from '#/ui/blocks/list-cell';
import { PulledList } from '#/ui/blocks/pulled-list';
import { GLYPHS } from '#/ui/icons/glyphs';
import { MemoryBudget } from './memory-budget';

/**
 * Only an estimate for the list: real rows differ in height, as a text may wrap over several
 * lines.
 */
const ESTIMATED_ROW = 82;
/** Enough to tell one memory from the next. */
const SHOWN_LINES = 3;

type Agent = Pick<WorkspaceAgent, 'id' | 'serverId'>;
/**
 * Keyed by memory id. An id that is missing here gives a row without a subtitle.
 */
type Inclusions = ReadonlyMap<string, AgentMemorySelection['inclusion']>;

type Props = {
  agent: Agent;
  /** The server can be asked now. */
  available: boolean;
  /** The page around it tells what they wait for. */
  records: ReturnType<typeof useAgentMemories>;
};

/** All that an agent remembers: it scrolls by itself, and draws only what is in sight. */
export function AgentMemories({ agent, available, records }: Props) {
  const { t } = useText();
  const { data: memories = [], selection, inclusionById } = records;
  const isViewOnly = useAgentViewOnly(agent.serverId, agent.id);
  // It would wait for the server, and the mark with it.
  const { refreshing, refresh } = useRefreshing(async () => available && records.refetch());
  // The footer is part of the same block of cells, so it alone is marked as last, and no memory
  // is, not even the final one. The selection is passed as extra data because the subtitles come
  // from it and not from the memories: a change there alone must redraw the rows too.
  return (
    <PulledList
      data={memories}
      keyExtractor={({ id }) => id}
      extraData={selection}
      renderItem={({ item, index }) => (
        <ListCell first={index === 0} last={false}>
          <MemoryRow agent={agent} memory={item} inclusion={inclusionById.get(item.id)} />
        </ListCell>
      )}
      recycleItems
      estimatedItemSize={ESTIMATED_ROW}
      refreshing={refreshing}
      onRefresh={refresh}
      header={<MemoryBudget selection={selection} />}
      ListEmptyComponent={
        <ListCell first last={false}>
          <Row title={t('mobile.agent.info.noMemories')} />
        </ListCell>
      }
      footer={
        <ListCell first={false} last>
          <LinkRow
            glyph={GLYPHS.plus}
            title={t('mobile.agent.info.addMemory')}
            chevron={false}
            disabled={isViewOnly}
            href={agentPageHref(agent, 'memory')}
          />
        </ListCell>
      }
    />
  );
}

type RowsProps = {
  agent: Agent;
  memories: readonly AgentMemory[];
  inclusionById: Inclusions;
  /** Only the first ones. */
  limit?: number;
};

/** Some of what an agent remembers, on a page that shows other things too. */
export function MemoryRows({ agent, memories, inclusionById, limit }: RowsProps) {
  const { t } = useText();
  // Without a limit, `slice(0, undefined)` keeps all; with a limit of 3, five memories give the
  // first three. The row for none depends on the full length, not on what the limit leaves.
  return (
    <List>
      {memories.slice(0, limit).map((memory) => (
        <MemoryRow
          key={memory.id}
          agent={agent}
          memory={memory}
          inclusion={inclusionById.get(memory.id)}
        />
      ))}
      {memories.length === 0 && <Row title={t('mobile.agent.info.noMemories')} />}
    </List>
  );
}

type RowProps = {
  agent: Agent;
  memory: AgentMemory;
  inclusion: AgentMemorySelection['inclusion'] | undefined;
};

function MemoryRow({ agent, memory, inclusion }: RowProps) {
  const { t } = useText();
  return (
    <LinkRow
      glyph={GLYPHS.lightBulb}
      title={memory.text}
      wrap={SHOWN_LINES}
      subtitle={inclusion && t(`mobile.agent.info.memory.inclusion.${inclusion}`)}
      href={agentPageHref(agent, 'memory', { recordId: memory.id })}
    />
  );
}
