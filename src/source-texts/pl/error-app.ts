/*
 * Polish error texts for the desktop application itself: opening links, system notifications,
 * secret storage, and parts that are not ready yet. They contain no placeholders, so each can be
 * shown exactly as written.
 */
import type { Catalog } from '../catalog';

/**
 * The advice differs by cause. The two storage texts ask the user to unlock the computer first,
 * with a separate wording for macOS, while the texts for start-up, remote identity and connection
 * addresses only ask for another try in a moment. The link text names http and https as the
 * accepted protocols, so it has to change together with the check that rejects other links.
 */
export const messages: Catalog = {
  'error.app.externalLinkProtocol':
    'W przeglądarce można otwierać tylko linki internetowe (http lub https).',
  'error.app.notificationsUnsupported': 'Ten system nie obsługuje powiadomień na pulpicie.',
  'error.app.notificationSettingsMissing': 'Ten system nie ma strony ustawień powiadomień.',
  'error.app.notReady': 'Dovik nie jest jeszcze gotowy. Spróbuj ponownie za chwilę.',
  'error.app.macSecureStorageUnavailable':
    'Bezpieczny magazyn macOS jest niedostępny. Odblokuj Maca i spróbuj ponownie.',
  'error.app.secretStorageUnavailable':
    'System nie może teraz przechowywać sekretów. Odblokuj komputer i spróbuj ponownie.',
  'error.app.remoteIdentityUnavailable':
    'Tożsamość zdalnego serwera jest chwilowo niedostępna. Spróbuj ponownie za chwilę.',
  'error.app.iceServersMissing':
    'Usługa Divuva Reduda nie przesłała jeszcze adresów do nawiązania połączenia. Spróbuj ponownie za chwilę.',
  'error.app.finishLocalTest': 'Najpierw zakończ test lokalny, a potem przełącz ekran.',
};
