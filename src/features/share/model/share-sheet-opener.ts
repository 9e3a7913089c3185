let opener: (() => void) | null = null;
let isWaiting = false;

/** Asks for the screen that shares what came from another app; it opens once somebody is signed in. */
export function openShareSheet(): void {
  if (opener) opener();
  else isWaiting = true;
}

/** Gives the function that takes the opener away, unless another one has taken its place. */
export function setShareSheetOpener(open: () => void): () => void {
  opener = open;
  if (isWaiting) {
    isWaiting = false;
    open();
  }
  return () => {
    if (opener === open) opener = null;
  };
}
