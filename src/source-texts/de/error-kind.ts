/*
 * German error texts by the general kind of failure, such as network, permission or storage,
 * rather than by feature. Each says what happened and what the user can do next, without any
 * values to fill in.
 */
import type { Catalog } from '../catalog';

/**
 * Neighbouring kinds differ in who can help: filePermission sends the user to the permissions of
 * the file, permission to the owner of the server. Likewise network and timeout point to the
 * internet connection, while service only asks for patience.
 */
export const messages: Catalog = {
  'error.kind.auth': 'Deine Anmeldung gilt nicht mehr. Melde dich erneut an, um weiterzumachen.',
  'error.kind.conflict': 'Diesen Namen gibt es hier schon. Wähle einen anderen.',
  'error.kind.filePermission':
    'Die App darf diese Datei nicht verwenden. Prüfe die Berechtigungen der Datei und versuche es erneut.',
  'error.kind.network':
    'Die Verbindung ist fehlgeschlagen. Prüfe deine Internetverbindung und versuche es erneut.',
  'error.kind.notFound': 'Diese Datei gibt es nicht mehr. Wähle eine andere.',
  'error.kind.permission':
    'Dafür fehlt dir die Berechtigung. Bitte den Inhaber des Servers um Zugriff.',
  'error.kind.rateLimit': 'Das war zu viel auf einmal. Warte eine Minute und versuche es erneut.',
  'error.kind.readOnly': 'An diesem Ort lässt sich nichts speichern. Wähle einen anderen.',
  'error.kind.service':
    'Der Dienst hat gerade ein Problem. Versuche es in ein paar Minuten erneut.',
  'error.kind.storage': 'Es ist kein Speicherplatz mehr frei. Lösche etwas und versuche es erneut.',
  'error.kind.timeout':
    'Das hat zu lange gedauert. Prüfe deine Internetverbindung und versuche es erneut.',
};
