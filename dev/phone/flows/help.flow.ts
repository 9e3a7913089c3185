/*
 * Crashes the app on purpose, starts it again and reads the log file that the help page hands out,
 * to show that the log outlives the crash.
 */
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { expect } from 'vitest';
import { flow } from './flow';
import { startSignedIn } from './steps';

flow('after a crash, the log that the user shares tells of it', async (given) => {
  const phone = await startSignedIn(given);
  phone.run("throw new RangeError('The valve is stuck.')");
  // The condition never holds, so the wait ends with an error in any case. Only the crash itself
  // brings the expected words.
  await expect(phone.until('The app did not crash', () => false)).rejects.toThrow('The valve');
  await phone.restart();
  await phone.press('Me');
  await phone.press(/^Help and support/);
  await phone.press(/^Share log/);
  const { handedOut } = phone.memory;
  await phone.until('No file was shared', () => handedOut.length > 0);
  // Some apps read it only once the share sheet is closed.
  const log = readFileSync(fileURLToPath(handedOut[0] ?? ''), 'utf8');
  expect(log).toContain('Fatal error: RangeError: The valve is stuck.');
  // One line from the first start and one from the restart.
  expect(log.match(/Started Dovik 1\.0\.0/g)).toHaveLength(2);
});
