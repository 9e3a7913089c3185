/*
 * German error texts for the app itself: links, desktop notifications, secure storage, and steps
 * that cannot run yet. They are plain data under flat keys, which findMessage in the catalog
 * module looks up whole.
 */
import type { Catalog } from '../catalog';

/**
 * The Catalog annotation accepts any string as a key, so the compiler reports neither a misspelled
 * nor a forgotten one; findMessage then gives undefined for the key that was meant.
 */
export const messages: Catalog = {
  'error.app.externalLinkProtocol':
    'Im Browser lassen sich nur Web-Links (http oder https) öffnen.',
  'error.app.notificationsUnsupported':
    'Dieses System kann keine Benachrichtigungen auf dem Desktop anzeigen.',
  'error.app.notificationSettingsMissing':
    'Dieses System hat keine Einstellungen für Benachrichtigungen.',
  'error.app.notReady': 'Dovik ist noch nicht bereit. Versuche es gleich noch einmal.',
  'error.app.macSecureStorageUnavailable':
    'Der sichere Speicher von macOS ist nicht verfügbar. Entsperre den Mac und versuche es erneut.',
  'error.app.secretStorageUnavailable':
    'Das System kann gerade nichts Geheimes speichern. Entsperre den Computer und versuche es erneut.',
  'error.app.remoteIdentityUnavailable':
    'Die Identität des externen Servers ist nicht verfügbar. Versuche es gleich noch einmal.',
  'error.app.iceServersMissing':
    'Divuva Reduda hat die Verbindungsserver noch nicht übermittelt. Versuche es gleich noch einmal.',
  'error.app.finishLocalTest': 'Beende zuerst den lokalen Test und wechsle dann den Bildschirm.',
};
