import { ChatMarkdown } from '#/features/chat/components/chat-markdown';
import { Bubble } from '#/ui/blocks/chat-blocks';
import { Box } from '#/ui/primitives/box';
import { LONG_ANSWER, MESSAGE_TEXTS } from '../message-samples';
import { GalleryPage, Specimen } from '../page';

const AGENTS = [
  { id: 'mira', name: 'Mira' },
  { id: 'renamed', name: 'Invoice assistant' },
];
const FILES = [{ id: 'f1', name: '__init__.py' }];

function Message({ text, mine = false }: { text: string; mine?: boolean }) {
  return (
    <Bubble mine={mine}>
      <ChatMarkdown body={text} mine={mine} agents={AGENTS} streaming={false} attachments={FILES} />
    </Bubble>
  );
}

export default function MessageTextPage() {
  return (
    <GalleryPage title="Message text">
      <Specimen name="An answer">
        <Box px="gutter">
          <Message text={LONG_ANSWER} />
        </Box>
      </Specimen>
      {Object.entries(MESSAGE_TEXTS).map(([name, text]) => (
        <Specimen key={name} name={name}>
          <Box px="gutter" gap="m">
            <Message text={text} />
            <Message text={text} mine />
          </Box>
        </Specimen>
      ))}
    </GalleryPage>
  );
}
