import { expect, test, vi } from 'vitest';
import { queryClient, readAgain } from './query-client';

test('who asks again gets no answer that was on its way before', async () => {
  const query = { queryKey: ['notes'], queryFn: vi.fn(async () => 'new') };
  query.queryFn.mockReturnValueOnce(new Promise((answer) => setTimeout(answer, 0, 'old')));
  const before = queryClient.fetchQuery(query).catch(() => {});
  expect(await readAgain(query)).toBe('new');
  await before;
  expect(queryClient.getQueryData(query.queryKey)).toBe('new');
});
