/** Another app, or the phone's own list of them, takes so long at most to cover this one. */
const LONGEST_START_MS = 1000;

/** Opens the same address once for two taps: the second one gets what becomes of the first. */
export function openOnce<Target>(
  addressOf: (target: Target) => string,
  open: (target: Target) => Promise<void>,
): (target: Target) => Promise<void> {
  let last: { address: string; startedAt: number; opening: Promise<void> } | undefined;
  return (target) => {
    const address = addressOf(target);
    const startedAt = performance.now();
    const isSecondTap = last?.address === address && startedAt - last.startedAt < LONGEST_START_MS;
    if (last && isSecondTap) return last.opening;
    const opening = open(target);
    last = { address, startedAt, opening };
    return opening;
  };
}
