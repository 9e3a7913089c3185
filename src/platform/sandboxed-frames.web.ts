/** Pages from outside may run here: nothing of them reaches the app. `allow-same-origin` would undo that. */
export const SANDBOX_SCRIPTS = 'allow-scripts';
/** Links open in a tab of their own, which is an ordinary page again. */
export const SANDBOX_LINKS = 'allow-popups allow-popups-to-escape-sandbox';

// A frame shows the text that the app gives it, and can't go to any address from there.
if (typeof document !== 'undefined') {
  const policy = document.createElement('meta');
  policy.httpEquiv = 'Content-Security-Policy';
  policy.content = "frame-src 'none'";
  document.head.append(policy);
}
