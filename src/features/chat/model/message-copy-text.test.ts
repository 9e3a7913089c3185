/*
 * Puts a card block, a mention and a file reference into one message: the card becomes a checklist
 * line, the mention a plain name, and the file goes by its attachment's name, not the older one in
 * the body.
 */
import { expect, test } from 'vitest';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { messageCopyText } from './message-copy-text';

test('a copied message has words for its cards and mentions, and the names of its files', () => {
  const cards = '```vosel-cards\n{"kind":"task","items":[{"title":"Wake Ben"}]}\n```';
  const message = {
    body: `@[Ann](agent:1), see @[old.pdf](attachment:f1):\n${cards}\n`,
    attachments: [{ id: 'f1', name: 'new.pdf' } as AttachmentSummary],
  };
  expect(messageCopyText(message)).toBe('@Ann, see new.pdf:\n- [ ] Wake Ben');
});
