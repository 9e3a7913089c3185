/*
 * Shows a text through the markdown component of the chat, once in a bubble of others and once in
 * one's own, with the same agents and files for both.
 */
import { ChatMarkdown } from '#/features/message-content/components/chat-markdown';
import { Bubble } from '#/ui/blocks/chat-blocks';
import { Box } from '#/ui/primitives/box';
import { Specimen } from './page';

/**
 * The mention samples point to these ids. `renamed` is written there under an old name, and `gone`
 * has no entry here, so both cases can be seen.
 */
const AGENTS = [
  { id: 'mira', name: 'Mira' },
  { id: 'renamed', name: 'Invoice assistant' },
];
/**
 * The underscores in the name would be bold marks in markdown. The sample text calls the same id
 * `x.py`.
 */
const FILES = [{ id: 'f1', name: '__init__.py' }];

export function Message({ text, mine = false }: { text: string; mine?: boolean }) {
  return (
    <Bubble mine={mine}>
      <ChatMarkdown body={text} mine={mine} agents={AGENTS} streaming={false} attachments={FILES} />
    </Bubble>
  );
}

/** One text in a bubble of others and in one's own. */
export function MessagePair({ name, text }: { name: string; text: string }) {
  return (
    <Specimen name={name}>
      <Box px="gutter" gap="m">
        <Message text={text} />
        <Message text={text} mine />
      </Box>
    </Specimen>
  );
}
