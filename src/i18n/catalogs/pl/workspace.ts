/*
 * Contains the Polish texts for the workspace around the chats: alerts about an action that did
 * not work, error messages, a heading and the connection states. Alerts come as a title and a body
 * that are read together, so the body adds the reason or the next step instead of repeating the
 * title. The update alert differs: its title is general and its body, "updateRequiredUnread",
 * names the feature that needs the newer server.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * "markAllReadTitle" says that not everything was marked, because some chats may have changed and
 * others not; "nothing was marked" would be wrong. The three agent errors differ: unavailable
 * without a reason, no longer on the server, and not on the selected server. "approvalInactive"
 * and "queueEditRejected" each name two possible causes joined by "albo", so they hold whichever
 * one applies.
 */
export const messages: Catalog = {
  'mobile.workspace.alert.markAllReadTitle': 'Nie wszystko oznaczono jako przeczytane',
  'mobile.workspace.alert.markAllReadBody':
    'Niektóre czaty są nadal nieprzeczytane. Spróbuj ponownie.',
  'mobile.workspace.alert.markUnreadTitle': 'Nie udało się oznaczyć jako nieprzeczytane',
  'mobile.workspace.alert.markUnreadBody': 'Serwer nie mógł tego zrobić. Spróbuj ponownie.',
  'mobile.workspace.alert.preferencesTitle': 'Nie udało się zapisać Twojego wyboru',
  'mobile.workspace.alert.preferencesBody':
    'To, co ukrywasz i przypinasz, jest zapisywane na tym telefonie, a on nie mógł tego zachować. Spróbuj ponownie.',
  'mobile.workspace.alert.serverOrderTitle': 'Nie udało się zapisać kolejności',
  'mobile.workspace.alert.serverOrderBody':
    'Telefon nie mógł zapisać nowej kolejności Twoich serwerów. Spróbuj ponownie.',
  'mobile.workspace.alert.updateRequiredTitle': 'Najpierw zaktualizuj serwer',
  'mobile.workspace.alert.updateRequiredUnread':
    'Zaktualizuj Dovik na tym serwerze, aby oznaczać czaty jako nieprzeczytane.',
  'mobile.workspace.error.transportNotReady':
    'Żaden serwer nie jest jeszcze wybrany. Spróbuj ponownie za chwilę.',
  'mobile.workspace.error.directoryUnavailable':
    'Nie udało się wczytać Twoich serwerów. Spróbuj ponownie.',
  'mobile.workspace.error.sectionsLoadFailed': 'Nie udało się wczytać sekcji.',
  'mobile.workspace.error.sectionsUnsupported':
    'Zaktualizuj Dovik na tym serwerze, aby używać sekcji.',
  'mobile.workspace.error.filesUnsupported':
    'Zaktualizuj Dovik na tym serwerze, aby zobaczyć zapisane pliki.',
  'mobile.workspace.error.agentUnavailable': 'Ten agent jest niedostępny.',
  'mobile.workspace.error.agentUnavailableOnHost': 'Tego agenta nie ma już na serwerze.',
  'mobile.workspace.error.agentNotOnHost': 'Tego agenta nie ma na wybranym serwerze.',
  'mobile.workspace.error.approvalInactive':
    'Na tę prośbę już odpowiedziano albo jest już nieaktualna.',
  'mobile.workspace.error.approvalOffline': 'Połącz się z serwerem, aby odpowiedzieć na tę prośbę.',
  'mobile.workspace.error.formUnavailable': 'Na te pytania nie można już odpowiedzieć.',
  'mobile.workspace.error.queueEditRejected':
    'Tej wiadomości nie można teraz zmienić. Agent już nad nią pracuje albo edytuje ją ktoś inny.',
  'mobile.workspace.error.leaveOwnServer':
    'Ten serwer należy do Ciebie, więc nie możesz go opuścić.',
  'mobile.workspace.error.removeOwnedServerOnly': 'Ten serwer może usunąć tylko właściciel.',
  'mobile.workspace.section.agents': 'Agenci',
  'mobile.workspace.status.online': 'Online',
  'mobile.workspace.status.offline': 'Offline',
  'mobile.workspace.status.notConnected': 'Nie połączono',
  'mobile.workspace.status.error': 'Błąd połączenia',
};
