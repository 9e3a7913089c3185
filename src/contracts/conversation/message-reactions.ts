import { textMatching } from '../values/record-guard';
import { isDynamicRecord, isString } from '../values/value-guards';

/** The quick reactions, most used first. */
export const MESSAGE_REACTIONS = ['👍', '👎', '❤️', '😂', '🎉', '😮'] as const;
export const MORE_MESSAGE_REACTIONS = ['🔥', '👏', '🙏', '🤔', '👀', '✅', '🚀', '💯'] as const;

export type ConversationReaction = {
  emoji: string;
  actor: { kind: 'user' } | { kind: 'agent'; agentId: string };
};

/**
 * One emoji: a keycap or its digit, a flag or one of its letters, a lone skin tone, or pictographs
 * joined by U+200D, each with its variation selector or skin tone, or with the tags of a region's flag.
 * Extended_Pictographic covers the code points reserved for emoji to come, so a newer phone's reaction
 * passes here.
 */
const emojiPattern = (() => {
  const skinTone = String.raw`[\u{1F3FB}-\u{1F3FF}]`;
  const regionTags = String.raw`[\u{E0020}-\u{E007E}]+\u{E007F}`;
  const pictograph = String.raw`\p{Extended_Pictographic}(?:\uFE0F|${skinTone})?(?:${regionTags})?`;
  const keycap = String.raw`[0-9#*](?:\uFE0F|\uFE0F?\u20E3)`;
  const flag = String.raw`[\u{1F1E6}-\u{1F1FF}]{1,2}`;
  return new RegExp(
    String.raw`^(?:${pictograph}(?:\u200D${pictograph})*|${keycap}|${flag}|${skinTone})$`,
    'u',
  );
})();

export const isMessageReaction = textMatching(emojiPattern);

export function isConversationReaction(value: unknown): value is ConversationReaction {
  if (!isDynamicRecord(value) || !isMessageReaction(value.emoji)) return false;
  const { actor } = value;
  return (
    isDynamicRecord(actor) &&
    (actor.kind === 'user' ||
      (actor.kind === 'agent' && isString(actor.agentId) && actor.agentId !== ''))
  );
}
