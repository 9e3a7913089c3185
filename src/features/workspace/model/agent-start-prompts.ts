import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';

// When an agent is set up, its conversation begins with instructions that stand there as the user's
// words. The user has not written them and never gets to see them.

export const SKIPPED_SETUP_START = [
  'Greet the user in one short sentence from your profile. Then show your home menu: the cards that your instructions list, as one vosel-bot.ask_ui menu. When your instructions list no home menu, show three to six things that you can do as one menu of cards (columns 2), each with a meta of one sentence.',
  'The user skipped the setup questions: do not ask them, and do not show a form now.',
  'When the user gives a task, start it at once. Ask only for something that the task cannot run without, in one short ask_ui form, and state the assumptions that you make instead of asking.',
].join(' ');

export const SETUP_ASSISTANT =
  "Work as the user's assistant: after each result, offer the one next step that would help most as a vosel-bot.ask_ui block (quick_replies or confirm), called once as the last call after the result text; the result stays visible above it. Ask every question, and every list of facts you need, with ask_ui (one form for several facts), never in plain text. When a routine of yours is on, say in one sentence what its next run will do.";

/** Fewer characters could be the beginning of the user's own words. */
const MIN_PREVIEW_LENGTH = 40;

export function isAgentStartPrompt(text: string): boolean {
  return text.startsWith(SKIPPED_SETUP_START) || text.includes(SETUP_ASSISTANT);
}

export function isAgentStartPromptMessage({
  author,
  text,
}: Pick<ConversationMessage, 'author' | 'text'>): boolean {
  return author === 'user' && isAgentStartPrompt(text);
}

/** Servers cut the beginning of a message off as the agent's preview. */
export function isAgentStartPromptPreview(preview: string): boolean {
  const start = preview.trim();
  return start.length >= MIN_PREVIEW_LENGTH && SKIPPED_SETUP_START.startsWith(start);
}
