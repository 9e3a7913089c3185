/**
 * Calls back the owner of a peer without waiting for it. The call comes after the running step has
 * ended, so an owner that connects again from within it finds the old connection closed.
 */
export function callInBackground(call: () => unknown): void {
  // Ignored on purpose: what an owner does with a report is none of the connection's business.
  Promise.resolve()
    .then(call)
    .catch(() => {});
}
