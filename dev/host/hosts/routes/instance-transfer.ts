/*
 * Moves agents between hosts in a file. One host exports it; the other stages the upload, which
 * yields a token, and then applies or discards what was staged under that token.
 */
import type {
  ApplyInstanceTransferInput,
  ExportInstanceInput,
} from '#/contracts/hosts/instance-transfer';
import {
  INSTANCE_TRANSFER_CHATS_CAPABILITY,
  INSTANCE_TRANSFER_CHATS_ROUTES,
} from '#/contracts/team-protocol/features/hosts/instance-transfer-chats-v1';
import {
  INSTANCE_TRANSFER_CAPABILITY,
  INSTANCE_TRANSFER_ROUTES,
} from '#/contracts/team-protocol/features/hosts/instance-transfer-v1';
import { type Call, FileAnswer, feature } from '../../feature';
import { InstanceTransfer } from '../state/instance-transfer';

/**
 * Shared by both features below, so the older and the newer route apply a transfer in the same
 * way.
 */
const apply = ({ state, body }: Call<ApplyInstanceTransferInput>) =>
  state.of(InstanceTransfer).apply(body);

export const instanceTransfer = feature({
  capabilities: [INSTANCE_TRANSFER_CAPABILITY],
  posts: {
    [INSTANCE_TRANSFER_ROUTES.summary]: ({ state }) => state.of(InstanceTransfer).summary,
    // The wrapper marks the result as a file to download instead of a JSON body.
    [INSTANCE_TRANSFER_ROUTES.export]: ({ state, body }: Call<ExportInstanceInput>) =>
      new FileAnswer(state.of(InstanceTransfer).export(body)),
    // Takes the file from `upload`, as there is no body to read.
    [INSTANCE_TRANSFER_ROUTES.stage]: ({ state, upload }) =>
      state.of(InstanceTransfer).stage(upload),
    [INSTANCE_TRANSFER_ROUTES.apply]: apply,
    [INSTANCE_TRANSFER_ROUTES.discard]: ({ state, body }: Call<{ token: string }>) =>
      state.of(InstanceTransfer).discard(body.token),
  },
});

export const instanceTransferChats = feature({
  isNew: true,
  capabilities: [INSTANCE_TRANSFER_CHATS_CAPABILITY],
  posts: { [INSTANCE_TRANSFER_CHATS_ROUTES.apply]: apply },
});
