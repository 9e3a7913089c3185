declare global {
  interface Window {
    /** The way to the app from a phone's web view; in a browser the app is the window around the page. */
    ReactNativeWebView?: { postMessage(message: string): void };
  }
}

function send(message: object): void {
  const text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else window.parent.postMessage(text, '*');
}

/** Answers each job of the app. One that fails is answered with its id alone. */
export function answerJobs<Job extends { id: string }>(
  answer: (job: Job) => Promise<object>,
): void {
  const take = async ({ data, source }: MessageEvent<string>) => {
    if (!window.ReactNativeWebView && source !== window.parent) return;
    const job: Job = JSON.parse(data);
    const result = await answer(job).catch(() => ({}));
    send({ ...result, id: job.id });
  };
  window.addEventListener('message', take);
  // There Android's web view tells its messages.
  document.addEventListener('message', (event) => take(event as MessageEvent<string>));
  send({ ready: true });
}
