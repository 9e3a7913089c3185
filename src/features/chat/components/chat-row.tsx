import { memo } from 'react';
import { View } from 'react-native';
import { RowContext } from '#/features/message-content/model/latest-playing';
import { OneOfMany } from '#/ui/blocks/error-boundary';
import { SPACE } from '#/ui/tokens';
import { useChatRow, useTurnOfAnswer } from '../model/chat-row-context';
import { ChatTurnStepsRow } from './chat-turn-steps-row';
import { MessageRow } from './message-row';

/** One row of the list: drawn again only when its own message changes, or what is said about it. */
export const ChatRow = memo(function ChatRow({ id }: { id: string }) {
  const row = useChatRow(id);
  if (!row) return null;
  const { gap, ...message } = row;
  return (
    <RowContext value={id}>
      <View style={{ paddingHorizontal: SPACE.gutter, paddingBottom: gap }}>
        <OneOfMany>
          <MessageRow {...message} />
        </OneOfMany>
      </View>
    </RowContext>
  );
});

/** Stands above the first answer of a finished turn. */
export const TurnStepsLine = memo(function TurnStepsLine({ answerId }: { answerId: string }) {
  const { summary, openTurn } = useTurnOfAnswer(answerId);
  if (!summary || !openTurn) return null;
  return (
    <View style={{ paddingHorizontal: SPACE.gutter, paddingBottom: SPACE.xs }}>
      <ChatTurnStepsRow summary={summary} onPress={() => openTurn(summary.turnId)} />
    </View>
  );
});
