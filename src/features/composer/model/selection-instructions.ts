import { limitedQuoteText, serializeChatTagReference } from '#/contracts/conversation/chat-tags';

/** What an agent is told to do with the text that the user has selected. It is told so in English always. */
export const SELECTION_ACTION_INSTRUCTIONS = {
  Explain: 'Explain this selected text.',
  Improve: 'Improve this selected text.',
  Shorten: 'Shorten this selected text.',
  Tone: 'Change the tone of this selected text.',
  Grammar: 'Fix the grammar in this selected text.',
} as const;

export type SelectionAction = keyof typeof SELECTION_ACTION_INSTRUCTIONS;

export type SelectionInstruction = { instruction: string; quote: string };

/** Stands between the instruction and the quoted lines. */
const BEFORE_QUOTE = '\n\n';

/** The message that has an agent do something with the selected text: the text follows as a quotation. */
export function serializeSelectionInstruction(instruction: string, selected: string): string {
  const lines = selected.replace(/\r\n?/g, '\n').trim().split('\n');
  return instruction.trim() + BEFORE_QUOTE + lines.map((line) => `> ${line}`).join('\n');
}

/** The same for a text from a file, which the quotation refers to. */
export function serializeFileSelectionInstruction(
  instruction: string,
  selected: string,
  referenceId: string,
): string {
  const quote = serializeChatTagReference('quote', limitedQuoteText(selected.trim()), referenceId);
  return quote + BEFORE_QUOTE + instruction.trim();
}

/** Reads such a message back; null for any other. */
export function parseSelectionInstruction(text: string): SelectionInstruction | null {
  const end = text.lastIndexOf(`${BEFORE_QUOTE}>`);
  if (end <= 0) return null;
  const instruction = text.slice(0, end).trim();
  const lines = text.slice(end + BEFORE_QUOTE.length).split('\n');
  if (!instruction || !lines.every((line) => /^>(?: |$)/.test(line))) return null;
  const quote = lines
    .map((line) => line.replace(/^> ?/, ''))
    .join('\n')
    .trim();
  return quote ? { instruction, quote } : null;
}
