import { LegendList } from '@legendapp/list/react-native';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { PulledList } from '#/ui/blocks/pulled-list';
import { SPACE } from '#/ui/tokens';
import type { AttentionCardData } from '../model/attention-items';
import { AttentionCard, type AttentionCardProps } from './attention-card';

const ESTIMATED_CARD = 170;
/** A few screens, so that a quick thumb meets no gaps. */
const DRAWN_AHEAD = 2500;

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingBottom: SPACE.xxxl },
});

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
export function AttentionList({ cards, shared, header, ...pull }: Props) {
  const { agents, ...props } = shared;
  return (
    <PulledList {...pull}>
      {(refreshControl) => (
        <LegendList
          style={styles.list}
          contentContainerStyle={styles.content}
          data={cards}
          keyExtractor={idOf}
          // Cards that stay have to learn what else has changed.
          extraData={[cards, shared]}
          renderItem={({ item: card, index }: { item: AttentionCardData; index: number }) => (
            <AttentionCard
              {...props}
              card={card}
              agent={agents.find(({ id }) => id === card.item.agentId)}
              above={cards.slice(0, index).map(idOf).join()}
            />
          )}
          estimatedItemSize={ESTIMATED_CARD}
          drawDistance={DRAWN_AHEAD}
          refreshControl={refreshControl}
          // In a browser, its upper margin would else make the list higher than the screen.
          ListHeaderComponent={<View>{header}</View>}
        />
      )}
    </PulledList>
  );
}
