/*
 * Checks what a single unreadable time near the start of a long chat costs when messages are
 * turned into rows. The same projection runs on a chat whose times can all be read, as the
 * reference.
 */
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { projectChatMessages } from '#/features/chat/model/chat-messages';
import { atMost } from './at-most';
import type { Measure } from './measure';

const MESSAGES = 10_000;
const LATE = 20;

/** New objects each time, as nothing may be known of them. */
const chat = (isLate: boolean): ConversationMessage[] =>
  Array.from({ length: MESSAGES }, (_, number) => ({
    id: `message-${number}`,
    turnId: `turn-${number}`,
    author: 'assistant',
    status: 'completed',
    text: 'The ferry leaves at seven.',
    createdAt:
      isLate && number === LATE
        ? 'at some time'
        : new Date(Date.UTC(2026, 0, 1, 0, number)).toISOString(),
  }));

export const lateTurnMeasures: Measure[] = [
  {
    name: 'Chat of 10,000 messages, an early one without a readable time: its rows',
    run: () =>
      atMost(8, {
        name: 'the same with all times',
        // Either side builds its chat within the call, so that cost is part of both.
        reference: () => projectChatMessages(chat(false)),
        call: () => projectChatMessages(chat(true)),
      }),
  },
];
