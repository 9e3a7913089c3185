/*
 * Shows one long answer by itself, then a message pair for each of the named text samples, whose
 * names also serve as the React keys.
 */
import { Box } from '#/ui/primitives/box';
import { Message, MessagePair } from '../message-pair';
import { LONG_ANSWER, MESSAGE_TEXTS } from '../message-samples';
import { GalleryPage, Specimen } from '../page';

export default function MessageTextPage() {
  return (
    <GalleryPage title="Message text">
      <Specimen name="An answer">
        <Box px="gutter">
          <Message text={LONG_ANSWER} />
        </Box>
      </Specimen>
      {Object.entries(MESSAGE_TEXTS).map(([name, text]) => (
        <MessagePair key={name} name={name} text={text} />
      ))}
    </GalleryPage>
  );
}
