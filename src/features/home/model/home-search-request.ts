type OpenSearch = () => void;

let opener: OpenSearch | null = null;
/** Somebody has asked before the list of chats was there. */
let isPending = false;
let isUnavailable = false;

/** Opens the search from anywhere in the app, as soon as the list of chats is there. */
export function requestHomeSearch(): void {
  if (opener) opener();
  else if (!isUnavailable) isPending = true;
}

/** While it is unavailable, nobody's wish is kept for later. */
export function setHomeSearchUnavailable(unavailable: boolean): void {
  isUnavailable = unavailable;
  if (unavailable) isPending = false;
}

/** For the list of chats: null when it goes. */
export function setHomeSearchOpener(openSearch: OpenSearch | null): void {
  opener = openSearch;
  if (!openSearch || !isPending) return;
  isPending = false;
  openSearch();
}
