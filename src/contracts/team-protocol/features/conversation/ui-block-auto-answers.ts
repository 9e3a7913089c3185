import {
  normalizeConversationUiBlock,
  type UiBlockAutoAnswer,
} from '../../../question-blocks/ui-block-record';
import { type DynamicRecord, isDynamicRecord, isString } from '../../../values/value-guards';
import { decodeTeamProtocolV2Json } from '../../frames/protocol-frames';

// The answers that question blocks will give by themselves. They are copied apart from the blocks: only
// hosts from protocol version 9 on send them.

/** How deep below the value a block is still found. */
const MAX_DEPTH = 12;

/** Calls `visit` for each record with an id and a question block, the records inside it after it. */
function eachBlock(
  value: unknown,
  visit: (messageId: string, block: DynamicRecord) => void,
  depth = 0,
): void {
  if (typeof value !== 'object' || value === null || depth > MAX_DEPTH) return;
  if (Array.isArray(value)) {
    for (const item of value) eachBlock(item, visit, depth + 1);
    return;
  }
  const record = value as DynamicRecord;
  if (isString(record.id) && isDynamicRecord(record.uiBlock)) visit(record.id, record.uiBlock);
  for (const key of Object.keys(record)) eachBlock(record[key], visit, depth + 1);
}

const answerKey = (messageId: string, blockId: string) => `${messageId}\n${blockId}`;

function autoAnswersOf(wire: unknown): ReadonlyMap<string, UiBlockAutoAnswer> {
  const answers = new Map<string, UiBlockAutoAnswer>();
  eachBlock(wire, (messageId, block) => {
    // Few blocks have one: the others need no reading.
    if (!isDynamicRecord(block.state) || block.state.autoAnswer === undefined) return;
    const known = normalizeConversationUiBlock(block);
    const answer = known?.state.autoAnswer;
    if (known && answer) answers.set(answerKey(messageId, known.blockId), answer);
  });
  return answers;
}

function writeAutoAnswers(target: unknown, answers: ReadonlyMap<string, UiBlockAutoAnswer>): void {
  eachBlock(target, (messageId, { blockId, state }) => {
    const answer = isString(blockId) ? answers.get(answerKey(messageId, blockId)) : undefined;
    if (answer && isDynamicRecord(state)) state.autoAnswer = { ...answer };
  });
}

/** Writes the answers of the wire's blocks into the same blocks of the target. */
export function addUiBlockAutoAnswers(target: unknown, wire: unknown): void {
  const answers = autoAnswersOf(wire);
  if (answers.size > 0) writeAutoAnswers(target, answers);
}

/** The same for a target that is already JSON text. */
export function withUiBlockAutoAnswers(json: string, source: unknown): string {
  const answers = autoAnswersOf(source);
  if (answers.size === 0) return json;
  const target = decodeTeamProtocolV2Json(JSON.parse(json));
  writeAutoAnswers(target, answers);
  return JSON.stringify(target);
}
