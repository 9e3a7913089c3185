import type { ReactElement } from 'react';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { PulledList } from '#/ui/blocks/pulled-list';
import type { AttentionCardData } from '../model/attention-items';
import { AttentionCard, type AttentionCardProps } from './attention-card';

const ESTIMATED_CARD = 170;
/** A few screens, so that a quick thumb meets no gaps. */
const DRAWN_AHEAD = 2500;

const idOf = ({ item }: AttentionCardData) => item.id;

type Props = {
  cards: readonly AttentionCardData[];
  /** What all cards need. */
  shared: Pick<AttentionCardProps, 'serverId' | 'online' | 'opening' | 'onOpen'> & {
    agents: readonly WorkspaceAgent[];
  };
  refreshing: boolean;
  onRefresh: () => void;
  /** Stands above the cards, and in their place. */
  header: ReactElement;
};

/** All that waits, drawn as far as the user has come: many threads may have ended. */
export function AttentionList({ cards, shared, ...list }: Props) {
  const { agents, ...props } = shared;
  return (
    <PulledList
      {...list}
      data={cards}
      keyExtractor={idOf}
      // Cards that stay have to learn what else has changed.
      extraData={[cards, shared]}
      renderItem={({ item: card, index }) => (
        <AttentionCard
          {...props}
          card={card}
          agent={agents.find(({ id }) => id === card.item.agentId)}
          above={cards.slice(0, index).map(idOf).join()}
        />
      )}
      estimatedItemSize={ESTIMATED_CARD}
      drawDistance={DRAWN_AHEAD}
    />
  );
}
