/*
 * Lets phones list channels, read their pages, send commands and delete a channel, and names the
 * channel capabilities that the host offers. The handlers hold no state; they pass ids and bodies
 * on to Channels, with the caller where the outcome depends on who asks.
 */
import type { ChannelCommand, ChannelRead } from '#/contracts/channels/channel-commands';
import {
  CHANNEL_CHATS_CAPABILITY,
  CHANNEL_DELETE_CAPABILITY,
  CHANNEL_TASK_CANCEL_CAPABILITY,
} from '#/contracts/channels/channels';
import { TEAM_CHANNEL_ATTENTION_CAPABILITY } from '#/contracts/team-protocol/features/channels/channel-attention-v1';
import { CHANNEL_ROUTES } from '#/contracts/team-protocol/features/channels/channel-routes';
import { type Call, feature } from '../../feature';
import { Channels } from '../state/channels';

export const channels = feature({
  capabilities: [
    CHANNEL_CHATS_CAPABILITY,
    CHANNEL_DELETE_CAPABILITY,
    CHANNEL_TASK_CANCEL_CAPABILITY,
    TEAM_CHANNEL_ATTENTION_CAPABILITY,
  ],
  routes: {
    'GET /v1/channels': ({ state, member }) => state.of(Channels).summaries(member.membershipId),
  },
  posts: {
    // Fetching a page marks nothing as read; that takes a 'read' command.
    [CHANNEL_ROUTES.read]: ({ state, body }: Call<ChannelRead>) =>
      state.of(Channels).page(body.channelId, body.beforeSequence),
    [CHANNEL_ROUTES.command]: ({ state, member, body }: Call<ChannelCommand>) =>
      state.of(Channels).command(body, member),
    [CHANNEL_ROUTES.delete]: ({ state, body }: Call<{ channelId: string }>) =>
      state.of(Channels).delete(body.channelId),
  },
});
