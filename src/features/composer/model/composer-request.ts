import { create } from 'zustand';
import type { PickedFile } from '#/platform/picked-file';
import { deleteQuietly } from '#/shared/lib/delete-quietly';

export type ComposerFile = PickedFile;

/** The chat that is to take what another screen has prepared. */
export type ComposerFocus = { serverId: string; agentId: string };

export type ComposerRequest = ComposerFocus & {
  text: string;
  files?: readonly ComposerFile[];
  /** Called once the chat has taken everything. */
  release?: () => void;
};

type Slots = { request: ComposerRequest | null; focus: ComposerFocus | null };

/** What waits for a chat that may not be open yet. The latest request counts. */
export const useComposerRequest = create<Slots>()(() => ({ request: null, focus: null }));

export function requestComposerText(request: ComposerRequest): void {
  const { request: unused } = useComposerRequest.getState();
  useComposerRequest.setState({ request });
  if (unused) releaseRequest(unused);
}

export const requestComposerFocus = (focus: ComposerFocus): void =>
  useComposerRequest.setState({ focus });

const isFor = (slot: ComposerFocus | null, serverId: string, agentId: string) =>
  slot?.serverId === serverId && slot.agentId === agentId;

/** Hands out a request for that agent, once. */
export function takeComposerRequest(serverId: string, agentId: string): ComposerRequest | null {
  const { request } = useComposerRequest.getState();
  if (!isFor(request, serverId, agentId)) return null;
  useComposerRequest.setState({ request: null });
  return request;
}

/** Whether the agent's chat is to bring up the keyboard: true once. */
export function takeComposerFocus(serverId: string, agentId: string): boolean {
  if (!isFor(useComposerRequest.getState().focus, serverId, agentId)) return false;
  useComposerRequest.setState({ focus: null });
  return true;
}

/** Deletes files that nobody needs any more. */
export function deleteComposerFiles(unused: readonly Pick<ComposerFile, 'uri'>[]): void {
  for (const { uri } of unused) deleteQuietly(uri);
}

/** The chat has its own copies by now, or will never take them. */
export function releaseRequest({ files = [], release }: ComposerRequest): void {
  deleteComposerFiles(files);
  release?.();
}

/** What no chat took must not meet the next account. */
export function forgetComposerRequest(): void {
  const { request } = useComposerRequest.getState();
  useComposerRequest.setState({ request: null, focus: null });
  if (request) releaseRequest(request);
}
