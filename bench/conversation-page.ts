/*
 * Compares the guard, the decoder and the encoder for a page of 100 long messages with JSON.parse
 * of the same data. The page, its texts and its wire form are made once, as the module loads, so
 * the timed calls don't include making them.
 */
import {
  type ConversationMessage,
  type ConversationPage,
  isConversationPage,
} from '#/contracts/conversation/conversation-messages';
import { sampleMessage, samplePage } from '#/contracts/conversation/testing/sample-events';
import { encodeTeamProtocolV8WebRtcHttpResponse } from '#/contracts/team-protocol/adapters/v8-webrtc';
import { decodeTeamProtocolV9WebRtcHttpResponse } from '#/contracts/team-protocol/adapters/v9-webrtc';
import { comparedWith, type Measure } from './measure';

// A page as an agent's chat fills it: long answers, and a message with everything in between.

const PARAGRAPH =
  'The release is **ready**: the tests pass on both platforms, and the notes name every change.\n\n';

/**
 * Each tenth message, from 0 on, is the sample with an id and a long text of its own. The others
 * are plain and each has its own turn. A page of 100 has 10 samples, 50 messages from the user and
 * 40 plain answers.
 */
export function longMessage(index: number): ConversationMessage {
  const text = PARAGRAPH.repeat(30);
  if (index % 10 === 0) return { ...sampleMessage, id: `message-${index}`, text };
  return {
    id: `message-${index}`,
    turnId: `turn-${index}`,
    author: index % 2 === 0 ? 'assistant' : 'user',
    status: 'completed',
    createdAt: sampleMessage.createdAt,
    itemType: 'agentMessage',
    text,
  };
}

const page: ConversationPage = {
  ...samplePage,
  messages: Array.from({ length: 100 }, (_, index) => longMessage(index)),
};

/**
 * Method, path and status, which the encoder and the decoder both take as their first arguments.
 */
const CALL = ['GET', '/v1/agents/mira/conversation-page?limit=100', 200] as const;
const encode = () =>
  encodeTeamProtocolV8WebRtcHttpResponse(...CALL, page, {
    preserveSemanticTags: true,
    historyExtent: true,
    uiBlocks: 'v2',
    subagents: true,
    promptMultiSelect: true,
  });

const text = JSON.stringify(page);
const wireText = JSON.stringify(encode());
/**
 * Goes through text and back, so the decoder gets plain parsed data and no objects shared with the
 * page.
 */
const wire = JSON.parse(wireText);

export const conversationPageMeasures: Measure[] = [
  {
    name: 'Page of 100 long messages: guard',
    run: () =>
      comparedWith(
        'JSON.parse',
        () => JSON.parse(text),
        () => isConversationPage(page),
      ),
  },
  {
    name: 'Page of 100 long messages: version 9 answer, decode',
    // The reference parses the wire text here and not the page's, as that is what the decoder's
    // input was parsed from.
    run: () =>
      comparedWith(
        'JSON.parse',
        () => JSON.parse(wireText),
        () => decodeTeamProtocolV9WebRtcHttpResponse(...CALL, wire),
      ),
  },
  {
    name: 'Page of 100 long messages: version 9 answer, encode',
    run: () => comparedWith('JSON.parse', () => JSON.parse(wireText), encode),
  },
];
