/*
 * Gives each WhatsApp admin path a pair of codecs: one loose check that all requests share, and an
 * answer decoder of its own. The routes and ANSWERS are joined by their keys, not by their paths.
 */
import {
  decodeHostWhatsAppLinkState,
  decodeHostWhatsAppOverview,
  decodeMessagingOrchestrator,
  decodeWhatsAppGroups,
} from '../../../hosts/messaging-connectors';
import { isDynamicRecord } from '../../../values/value-guards';
import { adminRoute, empty, guarded, type RouteCodecs } from '../route-codecs';

export const WHATSAPP_CONNECTOR_CAPABILITY = 'whatsapp-connector-v1';

export const WHATSAPP_CONNECTOR_ROUTES = {
  overview: '/v1/admin/connectors/whatsapp/overview',
  linkStart: '/v1/admin/connectors/whatsapp/link-start',
  linkState: '/v1/admin/connectors/whatsapp/link-state',
  linkCancel: '/v1/admin/connectors/whatsapp/link-cancel',
  disconnect: '/v1/admin/connectors/whatsapp/disconnect',
  reconnect: '/v1/admin/connectors/whatsapp/reconnect',
  enabled: '/v1/admin/connectors/whatsapp/enabled',
  orchestrator: '/v1/admin/connectors/whatsapp/orchestrator',
  groups: '/v1/admin/connectors/whatsapp/groups',
  senderAdd: '/v1/admin/connectors/whatsapp/sender-add',
  senderRemove: '/v1/admin/connectors/whatsapp/sender-remove',
  requestAnswer: '/v1/admin/connectors/whatsapp/request-answer',
  ownNumber: '/v1/admin/connectors/whatsapp/own-number',
} as const;

/** The host alone knows what its requests hold. */
const request = guarded(isDynamicRecord, 'WhatsApp request');

/**
 * Needs an entry under every key of WHATSAPP_CONNECTOR_ROUTES, spelled the same. Routes that only
 * carry out an action use empty.
 */
const ANSWERS = {
  overview: decodeHostWhatsAppOverview,
  linkStart: decodeHostWhatsAppLinkState,
  linkState: decodeHostWhatsAppLinkState,
  linkCancel: empty,
  disconnect: empty,
  reconnect: empty,
  enabled: empty,
  orchestrator: decodeMessagingOrchestrator,
  groups: decodeWhatsAppGroups,
  senderAdd: empty,
  senderRemove: empty,
  requestAnswer: empty,
  ownNumber: empty,
};

/**
 * For linkStart this pairs its path with decodeHostWhatsAppLinkState. Object.entries types its
 * keys as plain strings, hence the cast. The compiler therefore does not notice a route without an
 * entry in ANSWERS: adminRoute would get undefined as its answer codec.
 */
export const WHATSAPP_CONNECTOR_CODECS: RouteCodecs = new Map(
  Object.entries(WHATSAPP_CONNECTOR_ROUTES).map(([entry, path]) => [
    path,
    adminRoute(request, ANSWERS[entry as keyof typeof ANSWERS]),
  ]),
);
