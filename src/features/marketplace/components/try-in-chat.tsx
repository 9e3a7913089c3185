import { memo, useState } from 'react';
import { useChatHandover } from '#/features/chat/model/use-chat-handover';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { Row } from '#/ui/blocks/list';
import { ActionSheet } from '#/ui/blocks/sheet';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';

/** Leaves the listing for an agent's chat, with a request in its composer. Nothing is sent. */
export function useTryInChat(serverId: string): (agentId: string, text: string) => void {
  const handOver = useChatHandover();
  return (agentId, text) => {
    haptics.impact('light');
    handOver({ serverId, agentId, text });
  };
}

export type TryTargets = {
  /** Who can take the request. */
  agents: readonly Pick<WorkspaceAgent, 'id' | 'name'>[];
  onTry: (agentId: string) => void;
};

export type TryRowProps = {
  /** The request, as people read it. */
  text: string;
  targets: TryTargets;
  /** Why nobody can take it. */
  caption?: string;
};

/** A request to try. Where several agents can take it, the user chooses one. */
export const TryRow = memo(function TryRow({
  text,
  targets: { agents, onTry },
  caption,
}: TryRowProps) {
  const { t } = useText();
  const [isChoosing, setChoosing] = useState(false);
  const [first, ...others] = agents;
  const label =
    first && others.length === 0
      ? t('mobile.marketplace.try.in', { name: first.name })
      : t('mobile.marketplace.try.label');
  return (
    <>
      <Row
        wrap
        leading={<IconTile glyph={GLYPHS.messageText} />}
        title={text}
        subtitle={caption ?? label}
        chevron={first !== undefined}
        disabled={first === undefined}
        accessibilityLabel={`${label}: ${text}`}
        onPress={() => {
          if (others.length > 0) setChoosing(true);
          else if (first) onTry(first.id);
        }}
      />
      <ActionSheet
        visible={isChoosing}
        title={t('mobile.marketplace.try.choose')}
        actions={agents.map(({ id, name }) => ({ key: id, label: name }))}
        onClose={() => setChoosing(false)}
        onSelect={onTry}
      />
    </>
  );
});
