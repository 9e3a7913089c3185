/*
 * Draws one message pair for each entry of the card samples, with the entry's name as its key.
 */
import { MessagePair } from '../message-pair';
import { CARD_TEXTS } from '../message-samples';
import { GalleryPage } from '../page';

export default function MessageCardsPage() {
  return (
    <GalleryPage title="Message cards">
      {Object.entries(CARD_TEXTS).map(([name, text]) => (
        <MessagePair key={name} name={name} text={text} />
      ))}
    </GalleryPage>
  );
}
