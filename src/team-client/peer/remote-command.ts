/*
 * Turns unknown values into typed commands and matches commands with the answers that arrive for
 * them later. Reading fails as a whole: one bad part makes the command null, while a readable id
 * is kept for the reply. The mailbox holds a promise per command id and settles it by an answer,
 * by a change of host, by a disconnect or on disposal.
 */
import { decodeTeamProtocolV2Json } from '#/contracts/team-protocol/frames/protocol-frames';
import { copyDecoder } from '#/contracts/values/decoder-helpers';
import { recordGuard } from '#/contracts/values/record-guard';
import { isDynamicRecord, isNumber, isString } from '#/contracts/values/value-guards';
import { sourceText } from '#/source-texts/source-text';
import type {
  RemoteCommandResult,
  RemoteConnectCommand,
  RemoteFileUpload,
  RemoteLargeDownload,
  RemoteRequestCommand,
  RemoteTeamCommand,
} from './remote-peer-types';

const INVALID = 'Invalid remote command.';

export const decodeRemoteFileUpload = copyDecoder(
  recordGuard<RemoteFileUpload>(
    { name: isString, mimeType: isString, base64: isString },
    { maxBytes: isNumber },
  ),
  INVALID,
);

export const decodeRemoteLargeDownload = copyDecoder(
  recordGuard<RemoteLargeDownload>({ maxBytes: isNumber, mimeType: isString }),
  INVALID,
);

const decodeHost = copyDecoder(
  recordGuard<Pick<RemoteConnectCommand, 'hostId' | 'hostPublicKey'>>({
    hostId: isString,
    hostPublicKey: isString,
  }),
  INVALID,
);

const decodeCall = copyDecoder(
  recordGuard<Pick<RemoteRequestCommand, 'method' | 'path' | 'timeoutMs'>>(
    { method: isString, path: isString },
    { timeoutMs: isNumber },
  ),
  INVALID,
);

/**
 * Throws on the first part that does not fit; `decodeRemoteTeamCommand` turns that into a null
 * command. The result is put together field by field, so unknown fields of the value are left
 * behind.
 */
function decodeCommand(id: string, value: Record<string, unknown>): RemoteTeamCommand {
  const { type, body, upload, largeDownload } = value;
  if (type === 'disconnect') return { id, type };
  if (type === 'connect') return { id, type, ...decodeHost(value) };
  if (type !== 'request') throw new Error(INVALID);
  // An absent upload or download limit leaves its key out altogether, but one that is present has
  // to be valid or the whole request is refused.
  return {
    id,
    type,
    ...decodeCall(value),
    body: decodeTeamProtocolV2Json(body),
    ...(upload !== undefined && { upload: decodeRemoteFileUpload(upload) }),
    ...(largeDownload !== undefined && { largeDownload: decodeRemoteLargeDownload(largeDownload) }),
  };
}

/** The id is there to answer a command that cannot be read. */
export function decodeRemoteTeamCommand(value: unknown): {
  command: RemoteTeamCommand | null;
  commandId: string | null;
} {
  if (!isDynamicRecord(value) || !isString(value.id)) return { command: null, commandId: null };
  const commandId = value.id;
  try {
    return { command: decodeCommand(commandId, value), commandId };
  } catch {
    return { command: null, commandId };
  }
}

/** Keeps the commands that a peer elsewhere has not answered yet. */
export function createRemoteCommandMailbox(deliver: (command: RemoteTeamCommand) => void) {
  const pending = new Map<
    string,
    { command: RemoteTeamCommand; resolve: (result: RemoteCommandResult) => void }
  >();
  // The last connect sent, or null at the start and after a disconnect.
  let target: RemoteConnectCommand | null = null;

  // Resolves with `ok` false instead of rejecting, so a sender handles a cancelled command like
  // any other failed one. The map is emptied first, so a late answer to a cancelled command finds
  // no entry.
  function cancelAll(): void {
    const cancelled = [...pending];
    pending.clear();
    const error = sourceText('error.remote.serverConnectionReplaced');
    for (const [commandId, { resolve }] of cancelled) resolve({ commandId, ok: false, error });
  }

  return {
    send(command: RemoteTeamCommand): Promise<RemoteCommandResult> {
      if (command.type === 'disconnect') {
        // Must come before the disconnect is stored below, or it would cancel itself.
        cancelAll();
        target = null;
      } else if (command.type === 'connect') {
        // Both id and key have to match. With no target the comparison is false, so the first
        // connect after a disconnect also cancels whatever was sent in between.
        const isSameHost =
          target?.hostId === command.hostId && target.hostPublicKey === command.hostPublicKey;
        if (!isSameHost) cancelAll();
        target = command;
      }
      return new Promise((resolve) => {
        // Stored before delivery, so that an answer given during `deliver` already finds its
        // entry.
        pending.set(command.id, { command, resolve });
        deliver(command);
      });
    },
    receive(result: RemoteCommandResult): void {
      // An unknown id, or a second answer to the same command, finds nothing and is ignored.
      const entry = pending.get(result.commandId);
      pending.delete(result.commandId);
      entry?.resolve(result);
    },
    // In the order in which they were sent, as a map keeps the order of insertion.
    outstanding: (): RemoteTeamCommand[] => [...pending.values()].map(({ command }) => command),
    dispose: cancelAll,
  };
}
