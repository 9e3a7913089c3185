/*
 * Supplies the Dutch texts for app-level failures such as blocked links, missing notification
 * support and unavailable secret storage, as a flat map from message key to finished sentence.
 */
import type { Catalog } from '../catalog';

/**
 * None of these texts has a placeholder, so each can be shown exactly as stored. The macOS storage
 * text sits beside a general one because it tells the user to unlock the Mac.
 */
export const messages: Catalog = {
  'error.app.externalLinkProtocol':
    'Alleen weblinks (http of https) kunnen in de browser worden geopend.',
  'error.app.notificationsUnsupported': 'Dit systeem kan geen meldingen op het bureaublad tonen.',
  'error.app.notificationSettingsMissing':
    'Dit systeem heeft geen instellingenpagina voor meldingen.',
  'error.app.notReady': 'Dovik is nog niet klaar. Probeer het zo nog eens.',
  'error.app.macSecureStorageUnavailable':
    'De beveiligde opslag van macOS is niet beschikbaar. Ontgrendel de Mac en probeer het opnieuw.',
  'error.app.secretStorageUnavailable':
    'Het systeem kan nu geen geheimen bewaren. Ontgrendel de computer en probeer het opnieuw.',
  'error.app.remoteIdentityUnavailable':
    'De identiteit van de externe server is niet beschikbaar. Probeer het zo nog eens.',
  'error.app.iceServersMissing':
    'Divuva Reduda heeft de verbindingsservers nog niet doorgegeven. Probeer het zo nog eens.',
  'error.app.finishLocalTest': 'Rond eerst de lokale test af en wissel dan van scherm.',
};
