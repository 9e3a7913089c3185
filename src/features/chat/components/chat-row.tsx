import { memo } from 'react';
import { View } from 'react-native';
import { Box } from '#/ui/primitives/box';
import { SPACE } from '#/ui/tokens';
import { useChatRow } from '../model/chat-row-context';
import type { TurnSummary } from '../model/chat-types';
import { ChatTurnStepsRow } from './chat-turn-steps-row';
import { MessageRow } from './message-row';

/** One item of the list: drawn again only when its own message changes, or what is said about it. */
export const ChatRow = memo(function ChatRow({ id }: { id: string }) {
  const row = useChatRow(id);
  if (!row) return null;
  const { gap, summary, openTurn, ...message } = row;
  return (
    <View style={{ paddingHorizontal: SPACE.gutter, paddingBottom: gap }}>
      {summary && openTurn && <TurnStepsLine summary={summary} openTurn={openTurn} />}
      <MessageRow {...message} />
    </View>
  );
});

const TurnStepsLine = memo(function TurnStepsLine({
  summary,
  openTurn,
}: {
  summary: TurnSummary;
  openTurn: (turnId: string) => void;
}) {
  return (
    <Box pb="xs">
      <ChatTurnStepsRow summary={summary} onPress={() => openTurn(summary.turnId)} />
    </Box>
  );
});
