import { admitCacheDatabase, shutCacheDatabase } from './cache-database';
import { drafts } from './draft-cache';
import { messageCache } from './message-cache';
import { tabFrames } from './tab-frame-cache';
import { discardWorkspaceSnapshot, flushWorkspaceSnapshot } from './workspace-snapshot';

function discardPending(): void {
  messageCache.discardPending();
  tabFrames.discardPending();
  drafts.discardPending();
  discardWorkspaceSnapshot();
}

/** For each workspace, before it reads what the phone has kept. */
export function openCaches(): void {
  // What came since the last workspace was closed belongs to its account.
  if (admitCacheDatabase()) discardPending();
}

/** Writes what still waits: in the background, the phone may end the app at any moment. */
export function flushCaches(): void {
  messageCache.flush();
  tabFrames.flush();
  drafts.flush();
  flushWorkspaceSnapshot();
}

/** Deletes all that is cached. Until the next workspace opens the caches, they hold nothing. */
export function closeCaches(): void {
  discardPending();
  shutCacheDatabase();
}
