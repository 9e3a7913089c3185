/*
 * Shows the memories of one agent as a page with a button for adding another. The page parameters
 * give the agent's id, and one hook reads the memories together with the selection that says how
 * they are included. The list gets that whole result, and is drawn only once both parts have been
 * read.
 */
import { AgentPageScreen } from '#/features/agents/components/agent-page-screen';
import {
  openAgentPage,
  useAgentPage,
  useAgentPageParams,
} from '#/features/agents/model/use-agent-page';
import { useAgentMemories } from '#/features/agents/model/use-agent-records';
import { readState } from '#/features/pages/model/page-state';
import { useText } from '#/i18n/text-bundle';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { AgentMemories } from './agent-memories';

/** What an agent remembers, and how it takes part in what the agent has in mind. */
export function AgentMemoriesScreen() {
  const { t } = useText();
  const { agentId: id } = useAgentPageParams();
  const { serverId, available } = useAgentPage();
  const records = useAgentMemories({ id, serverId }, available);
  // A null selection counts as read, because only undefined means that it is not there yet. Below,
  // false becomes undefined, so that `readState` sees missing data and not a value.
  const isRead = records.data !== undefined && records.selection !== undefined;
  return (
    <AgentPageScreen
      title={t('mobile.agent.info.memories.title')}
      data={readState({ ...records, data: isRead || undefined })}
      texts={{
        away: 'mobile.agent.info.memories.reconnect',
        failed: 'mobile.agent.info.memories.failed',
      }}
      onRetry={records.refetch}
      changesAgent
      scroll={false}
      right={({ agent }) => (
        <IconButton
          glyph={GLYPHS.plus}
          label={t('mobile.agent.info.addMemory')}
          onPress={() => openAgentPage(agent, 'memory')}
        />
      )}
    >
      {({ agent }) =>
        isRead && <AgentMemories agent={agent} available={available} records={records} />
      }
    </AgentPageScreen>
  );
}
