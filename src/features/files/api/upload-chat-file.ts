import {
  ONLINE_UPLOADS_CAPABILITY,
  ONLINE_UPLOADS_MAX_FILE_BYTES,
} from '#/contracts/team-protocol/features/conversation/online-uploads-v1';
import { isDynamicRecord } from '#/contracts/values/value-guards';
import type { WorkspaceValue } from '#/features/workspace/model/workspace-value-types';
import { dovikUpload } from '#/native/dovik-upload';
import { ChatUploadCancelledError } from '../model/chat-upload-cancelled-error';
import { attachmentUploadSource } from '../model/composer-files';
import type { LocalAttachment } from '../model/local-attachment';
import {
  onlineUploadDeps,
  type PostToServer,
  UPLOAD_CANCELLED_CODE,
  type UploadOptions,
  uploadFileOnline,
} from './online-upload';

/** Files up to this size always go over the connection to the server. */
const PLAIN_LIMIT_BYTES = 10 * 1024 * 1024;

export const nativeOnlineUpload = dovikUpload !== null;

const canUploadOnline = (capabilities: readonly string[], hasModule: boolean) =>
  hasModule && capabilities.includes(ONLINE_UPLOADS_CAPABILITY);

/** The largest file that a message to the server can have. */
export function attachmentByteLimit(capabilities: readonly string[], hasModule: boolean): number {
  return canUploadOnline(capabilities, hasModule)
    ? ONLINE_UPLOADS_MAX_FILE_BYTES
    : PLAIN_LIMIT_BYTES;
}

export function usesOnlineUpload(
  size: number,
  capabilities: readonly string[],
  hasModule: boolean,
): boolean {
  return size > PLAIN_LIMIT_BYTES && canUploadOnline(capabilities, hasModule);
}

/** Takes the way that the file's size and its server ask for, and gives the attachment draft. */
export async function uploadChatFile(
  file: LocalAttachment,
  server: { capabilities: readonly string[]; sendRequest: PostToServer },
  uploadPlainly: () => Promise<{ id: string }>,
  options: UploadOptions = {},
): Promise<{ id: string }> {
  if (!usesOnlineUpload(file.size, server.capabilities, nativeOnlineUpload)) return uploadPlainly();
  try {
    return await uploadFileOnline(onlineUploadDeps(server.sendRequest), file, options);
  } catch (error) {
    const isCancelled = isDynamicRecord(error) && error.code === UPLOAD_CANCELLED_CODE;
    throw isCancelled ? new ChatUploadCancelledError() : error;
  }
}

/** The same for a message to an agent. The workspace may change while the file is on its way. */
export function uploadAgentFile(
  workspace: () => Pick<WorkspaceValue, 'serverCapabilities' | 'sendRequest' | 'uploadAttachment'>,
  { agentId, serverId }: { agentId: string; serverId: string },
  file: LocalAttachment,
  options: UploadOptions = {},
): Promise<{ id: string }> {
  const { onProgress, signal } = options;
  const { serverCapabilities, sendRequest, uploadAttachment } = workspace();
  return uploadChatFile(
    file,
    {
      capabilities: serverCapabilities(serverId),
      sendRequest: (route, decode, body) => sendRequest(serverId, 'POST', route, decode, body),
    },
    async () =>
      uploadAttachment(agentId, await attachmentUploadSource(file), serverId, onProgress, signal),
    options,
  );
}
