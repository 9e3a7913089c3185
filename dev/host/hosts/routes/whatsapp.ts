/*
 * Connects WhatsApp connector routes to the host's state and holds no state itself. Linking,
 * senders and the own number go to `WhatsApp`. The overview, disconnecting, enabling and the
 * orchestrator go to `Messaging`, which gets the platform's name with each call. The groups come
 * straight from the sample.
 */
import {
  WHATSAPP_CONNECTOR_CAPABILITY,
  WHATSAPP_CONNECTOR_ROUTES,
} from '#/contracts/team-protocol/features/hosts/whatsapp-connector-v1';
import { type Call, feature } from '../../feature';
import { WHATSAPP_GROUPS } from '../../sample/connectors';
import { Messaging } from '../state/messaging';
import { type Sender, WhatsApp } from '../state/whatsapp';

/**
 * A call about one linked number, which `workspaceId` picks out. `Body` adds what a route needs
 * beyond that.
 */
type OfNumber<Body = unknown> = Call<{ workspaceId: string } & Body>;

const platform = 'whatsapp';

export const whatsApp = feature({
  isNew: true,
  capabilities: [WHATSAPP_CONNECTOR_CAPABILITY],
  posts: {
    [WHATSAPP_CONNECTOR_ROUTES.overview]: ({ state }) => state.of(Messaging).overview(platform),
    [WHATSAPP_CONNECTOR_ROUTES.linkStart]: ({ state }) => state.of(WhatsApp).startLink(),
    [WHATSAPP_CONNECTOR_ROUTES.linkState]: ({ state }) => state.of(WhatsApp).readLink(),
    [WHATSAPP_CONNECTOR_ROUTES.linkCancel]: ({ state }) => state.of(WhatsApp).cancelLink(),
    [WHATSAPP_CONNECTOR_ROUTES.disconnect]: ({ state, body }: OfNumber) =>
      state.of(Messaging).disconnect({ platform, ...body }),
    // Reconnecting is enabling with a fixed `true`, so it takes the same path as the `enabled`
    // route below.
    [WHATSAPP_CONNECTOR_ROUTES.reconnect]: ({ state, body }: OfNumber) =>
      state.of(Messaging).enable({ platform, ...body }, true),
    [WHATSAPP_CONNECTOR_ROUTES.enabled]: ({ state, body }: OfNumber<{ enabled: boolean }>) =>
      state.of(Messaging).enable({ platform, ...body }, body.enabled),
    [WHATSAPP_CONNECTOR_ROUTES.orchestrator]: ({ state }) =>
      state.of(Messaging).addOrchestrator(platform, null),
    [WHATSAPP_CONNECTOR_ROUTES.groups]: () => WHATSAPP_GROUPS,
    [WHATSAPP_CONNECTOR_ROUTES.senderAdd]: ({ state, body }: Call<{ sender?: Sender }>) =>
      state.of(WhatsApp).addSender(body.sender),
    [WHATSAPP_CONNECTOR_ROUTES.senderRemove]: ({ state, body }: Call<{ senderId: string }>) =>
      state.of(WhatsApp).removeSender(body.senderId),
    // Nobody asks to be let in here.
    [WHATSAPP_CONNECTOR_ROUTES.requestAnswer]: () => {},
    // The body replaces the stored value as a whole. The braces make the handler return nothing
    // instead of the assigned body.
    [WHATSAPP_CONNECTOR_ROUTES.ownNumber]: ({ state, body }: Call) => {
      state.of(WhatsApp).ownNumber = body;
    },
  },
});
