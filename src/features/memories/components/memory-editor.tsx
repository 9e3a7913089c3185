/*
 * Edits one memory of an agent, or a new one, and lets the user choose how the agent keeps it in
 * mind. The text goes through the shared memory form, while the choice is sent as a change of its
 * own that runs through the same form, which thereby covers its busy state and errors. Memories
 * and selection are separate reads: the first tells whether the memory exists, the second gives
 * its inclusion and the space in use. Saving or forgetting a text refreshes both the agent's
 * records and what depends on them.
 */
import { useQueryClient } from '@tanstack/react-query';
import type {
  AgentMemory,
  AgentMemorySelection,
  AgentMemorySelectionState,
} from '#/contracts/agents/agent-memory';
import { AgentPageScreen } from '#/features/agents/components/agent-page-screen';
import { useAgentPage, useAgentPageParams } from '#/features/agents/model/use-agent-page';
import { useAgentMemories } from '#/features/agents/model/use-agent-records';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { readState, stateOfAll } from '#/features/pages/model/page-state';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { putAnswer } from '#/shared/lib/query-client';
import { requestFate } from '#/shared/lib/request-fate';
import { Footnote, List, Row, SectionLabel } from '#/ui/blocks/list';
import { useMemoryForm } from '../model/use-memory-form';
import { MemoryBudget } from './memory-budget';
import { MemoryFields } from './memory-fields';

/** One memory of an agent, or a new one. */
export function AgentMemoryScreen() {
  // An empty or absent id becomes null, which stands for a new memory from here on.
  const { recordId } = useAgentPageParams();
  // What was typed for one memory never reaches another.
  return <MemoryEditor key={recordId} memoryId={recordId || null} />;
}

function MemoryEditor({ memoryId }: { memoryId: string | null }) {
  const { t } = useText();
  const { agentId } = useAgentPageParams();
  const { serverId, available } = useAgentPage();
  const records = useAgentMemories({ id: agentId, serverId }, available);
  const { memories, selection, selectionRead } = records;
  const { saveAgentMemory, deleteAgentMemory, setAgentMemoryInclusion } =
    useMobileWorkspaceActions();
  const queryClient = useQueryClient();
  const scope = useQueryScope();

  /** What is always in mind changes with each text. */
  const refresh = () =>
    queryClient.invalidateQueries({ queryKey: queryKeys.agentInfo(scope, serverId, agentId) });
  const form = useMemoryForm<AgentMemory>(
    memoryId,
    {
      held: memories.data,
      // A failed read has to reject: without `throwOnError` the older list would pass for the
      // present one.
      readAll: async () => (await memories.refetch({ throwOnError: true })).data ?? [],
      async save(text, id) {
        const saved = await saveAgentMemory(agentId, text, serverId, id);
        void refresh();
        return saved;
      },
      remove: (id) => deleteAgentMemory(agentId, id, serverId),
      // The held list loses the memory before the refresh starts, so the two can't overwrite each
      // other in the wrong order. Nothing waits for either.
      forget(id) {
        const queryKey = queryKeys.agentRecord(scope, serverId, agentId, 'memories');
        void putAnswer<AgentMemory[]>(queryKey, (held) =>
          held?.filter((memory) => memory.id !== id),
        ).then(refresh);
      },
    },
    available,
  );

  const isIt = ({ id }: AgentMemory): boolean => id === memoryId;
  // Undefined for a new memory, and as long as no selection is there; the rows for choosing are
  // then left out.
  const entry = selection?.selections.find((other) => other.memoryId === memoryId);
  const choose = async (inclusion: Inclusion) => {
    if (!entry || !selection) return;
    const { revision: expectedRevision } = entry;
    // Worked out before sending, from the numbers the page shows now. It doesn't stop the request:
    // the server decides, and this only helps to explain a refusal.
    const lacksRoom = inclusion === 'essential' && !hasRoomFor(entry, form.record, selection);
    const send = async () => {
      // The revision is the one that this page has read, so the change names the state it was
      // based on.
      const changes = [{ memoryId: entry.memoryId, inclusion, expectedRevision }];
      try {
        await setAgentMemoryInclusion({ agentId, changes }, serverId);
      } catch (cause) {
        // Only a refusal of a choice that seemed too large is told as a lack of room. Any other
        // failure, such as a lost connection, passes on unchanged.
        if (!lacksRoom || requestFate(cause) !== 'refused') throw cause;
        throw new Error(t('mobile.agent.info.memory.inclusion.full'), { cause });
      }
    };
    await form.run(send, {
      failed: 'mobile.agent.record.saveFailed',
      // Asks anew whether the choice took effect. It compares what the rows would show, so a
      // choice of 'automatic' counts as done once the user no longer controls the entry, whatever
      // its inclusion is. An entry that has gone counts as not done.
      async hasHappened() {
        const { data } = await selectionRead.refetch({ throwOnError: true });
        const now = data?.selections.find((other) => other.memoryId === memoryId);
        return now !== undefined && inclusionIn(now) === inclusion;
      },
    });
  };

  // All at once; but what was typed in a tunnel stays.
  const isWaiting =
    memoryId !== null &&
    selection === undefined &&
    selectionRead.isFetching &&
    !form.isChanged &&
    !form.isBusy;
  // A new memory needs no lookup, and a running change must not replace the form with a loading or
  // missing page.
  const isSettled = memoryId === null || form.isBusy;
  const state = readState(memories, (list) => list.some(isIt));
  return (
    <AgentPageScreen
      title={t('mobile.agent.record.memory')}
      data={isSettled ? 'ready' : stateOfAll([state, isWaiting ? 'loading' : 'ready'])}
      changesAgent
      texts={{
        away: 'mobile.agent.info.memories.reconnect',
        stale: 'mobile.agent.info.reconnectToSave',
        failed: 'mobile.agent.info.memory.failed',
        gone: 'mobile.agent.info.memoryGone',
      }}
      onRetry={records.refetch}
      form={form}
    >
      {({ available: isOpen }) =>
        !isWaiting && (
          <MemoryFields form={form} isNew={memoryId === null} available={isOpen}>
            <MemoryBudget selection={selection} />
            {entry && (
              <InclusionRows
                entry={entry}
                disabled={!isOpen || form.isBusy || selectionRead.isError}
                onChoose={choose}
              />
            )}
          </MemoryFields>
        )
      }
    </AgentPageScreen>
  );
}

/**
 * In the order of the rows. The last is no inclusion of its own: it leaves the choice to the
 * agent.
 */
const INCLUSIONS = ['essential', 'searchable', 'automatic'] as const;
type Inclusion = (typeof INCLUSIONS)[number];

/** In what the agent always has in mind. */
function hasRoomFor(
  { inclusion }: AgentMemorySelection,
  memory: AgentMemory | null,
  { usedBytes, budgetBytes }: AgentMemorySelectionState,
): boolean {
  // Counts UTF-8 bytes and not characters, as the budget is in bytes: 'é' takes 2. With 900 of
  // 1000 used, a text of 100 bytes still fits and one of 101 does not. A missing memory counts as
  // 0, and one that is essential already needs no more room.
  const size = new TextEncoder().encode(memory?.text).length;
  return inclusion === 'essential' || usedBytes + size <= budgetBytes;
}

/**
 * An entry that is 'essential' by the agent's own decision reads as 'automatic' here, and as
 * 'essential' only if the user decided so.
 */
const inclusionIn = ({ userControlled, inclusion }: AgentMemorySelection): Inclusion =>
  userControlled ? inclusion : 'automatic';

type InclusionRowsProps = {
  entry: AgentMemorySelectionState['selections'][number];
  disabled: boolean;
  onChoose: (inclusion: Inclusion) => void;
};

/** Whether the agent always has the memory in mind, and who decides that. */
function InclusionRows({ entry, disabled, onChoose }: InclusionRowsProps) {
  const { t } = useText();
  const { userControlled, inclusion: current } = entry;
  // Exactly one row is selected, as `inclusionIn` gives one value. The 'automatic' row also tells,
  // as its subtitle, which inclusion holds at present.
  return (
    <>
      <SectionLabel title={t('mobile.agent.info.memory.inclusion.label')} />
      <List>
        {INCLUSIONS.map((inclusion) => (
          <Row
            key={inclusion}
            title={t(`mobile.agent.info.memory.inclusion.${inclusion}`)}
            subtitle={
              inclusion === 'automatic'
                ? t(`mobile.agent.info.memory.inclusion.${current}`)
                : undefined
            }
            wrap
            selected={inclusion === inclusionIn(entry)}
            disabled={disabled}
            onPress={() => onChoose(inclusion)}
          />
        ))}
      </List>
      <Footnote>
        {t(`mobile.agent.info.memory.inclusion.${userControlled ? 'user' : 'agent'}Controlled`)}
      </Footnote>
    </>
  );
}
