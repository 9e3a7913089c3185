/**
 * How long this process has worked, in milliseconds. On a busy machine the clock runs on while a test
 * waits for its turn.
 */
export function ownTime(): number {
  const { user, system } = process.cpuUsage();
  return (user + system) / 1000;
}
