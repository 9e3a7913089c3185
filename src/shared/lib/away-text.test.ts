/*
 * Checks the text for a server that is away, first with a network and then without one.
 */
import { onlineManager } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import { awayText } from './away-text';

test('without a network, no server is said to be away', () => {
  const say = () => awayText('mobile.chat.approval.reconnect', { server: 'Studio' });
  expect(say()).toContain('Studio');
  onlineManager.setOnline(false);
  expect(say()).toBe('This phone has no internet connection.');
  // This key belongs to something the user sends, so the offline text also says what becomes of
  // it.
  expect(awayText('mobile.personal.capture.offline')).toMatch(
    /no internet.+ What you send goes out/,
  );
});
