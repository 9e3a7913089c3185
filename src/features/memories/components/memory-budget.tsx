import type { AgentMemorySelectionState } from '#/contracts/agents/agent-memory';
import { useText } from '#/i18n/text-bundle';
import { Note } from '#/ui/blocks/cards';

/** How much the agent can always have in mind; nothing where the server does not tell. */
export function MemoryBudget({ selection }: { selection?: AgentMemorySelectionState | null }) {
  const { t, format } = useText();
  if (!selection) return null;
  const text = format.sentences(
    t('mobile.agent.info.memory.inclusion.explanation'),
    t('mobile.agent.info.memory.inclusion.capacity', {
      used: format.fileSize(selection.usedBytes),
      total: format.fileSize(selection.budgetBytes),
    }),
  );
  return <Note>{text}</Note>;
}
