import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';
import { createStepQueue } from './step-queue';

test('a queue does not hold on to what its last step gave', async () => {
  setFlagsFromString('--expose-gc');
  const collectGarbage = runInNewContext('gc') as () => void;
  const queue = createStepQueue();
  const session = new WeakRef(await queue(() => ({ token: 'secret' })));
  // A WeakRef keeps its object until the present task is over.
  await new Promise((resolve) => setTimeout(resolve, 0));
  collectGarbage();
  expect(session.deref()).toBeUndefined();
  expect(await queue(() => 'goes on')).toBe('goes on');
});
