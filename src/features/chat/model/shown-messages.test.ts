/*
 * Fills several of the stores that message rendering uses and checks that one call empties them. A
 * second test checks the limit on stored code previews.
 */
import { expect, test } from 'vitest';
import { parseStreamingChatMarkdown } from '#/features/message-content/model/chat-markdown-parser';
import { cachedHighlight, highlightCode } from '#/features/message-content/model/code-highlight';
import { codePreview, storeCodePreview } from '#/features/message-content/model/code-preview-store';
import { forgetShownMessages } from './shown-messages';

test('nothing that was shown is kept when the account signs out', async () => {
  const blocks = parseStreamingChatMarkdown('a\n\nb');
  await highlightCode('secret', 'js', true);
  const id = storeCodePreview({ kind: 'html', source: 'secret' });
  forgetShownMessages();
  // Only identity can tell here, since a newly parsed block has the same contents as the one from
  // before.
  expect(parseStreamingChatMarkdown('a\n\nb')[0]).not.toBe(blocks[0]);
  expect(cachedHighlight('secret', 'js')).toBeUndefined();
  expect(codePreview(id)).toBeUndefined();
});

test('of many previews the latest 20 can be opened', () => {
  const ids = Array.from({ length: 21 }, () => storeCodePreview({ kind: 'text', source: '' }));
  // With 21 stored, the oldest is gone: index 0 reads false and index 1 is the first that opens.
  expect(ids.map((id) => codePreview(id) !== undefined).indexOf(true)).toBe(1);
});
