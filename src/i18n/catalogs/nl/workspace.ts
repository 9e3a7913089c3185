/*
 * Supplies the Dutch text for workspace messages as one constant object that maps dotted keys to
 * strings. It has no logic and no state: a lookup by key yields the wording. The keys fall into
 * alert texts, error texts, a section heading and connection statuses. The import is type-only, so
 * it is erased at compile time and this module loads nothing at run time.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Each value is a plain string without braces, so no message here expects a number or name to be
 * filled in. Alerts come as a title plus a body whose keys share a stem, such as markUnreadTitle
 * with markUnreadBody, and the two should be changed together. The exception is
 * updateRequiredTitle, whose explanation sits under updateRequiredUnread because it names the one
 * action that needs the server update. The three agent errors are distinct cases: not available,
 * no longer on the server, and not on the chosen server.
 */
export const messages: Catalog = {
  'mobile.workspace.alert.markAllReadTitle': 'Kan niet alles als gelezen markeren',
  'mobile.workspace.alert.markAllReadBody':
    'Sommige chats zijn nog ongelezen. Probeer het opnieuw.',
  'mobile.workspace.alert.markUnreadTitle': 'Kan niet als ongelezen markeren',
  'mobile.workspace.alert.markUnreadBody': 'De server kon dit niet doen. Probeer het opnieuw.',
  'mobile.workspace.alert.preferencesTitle': 'Je keuze is niet opgeslagen',
  'mobile.workspace.alert.preferencesBody':
    'Wat je verbergt en vastzet, wordt op deze telefoon bewaard. Dat is niet gelukt. Probeer het opnieuw.',
  'mobile.workspace.alert.serverOrderTitle': 'Kan de volgorde niet opslaan',
  'mobile.workspace.alert.serverOrderBody':
    'De telefoon kon de nieuwe volgorde van je servers niet opslaan. Probeer het opnieuw.',
  'mobile.workspace.alert.updateRequiredTitle': 'Werk eerst de server bij',
  'mobile.workspace.alert.updateRequiredUnread':
    'Werk Dovik op deze server bij om chats als ongelezen te markeren.',
  'mobile.workspace.error.transportNotReady':
    'Er is nog geen server gekozen. Probeer het zo nog eens.',
  'mobile.workspace.error.directoryUnavailable':
    'Je servers konden niet worden geladen. Probeer het opnieuw.',
  'mobile.workspace.error.sectionsLoadFailed': 'Kan de secties niet laden.',
  'mobile.workspace.error.sectionsUnsupported':
    'Werk Dovik op deze server bij om secties te gebruiken.',
  'mobile.workspace.error.filesUnsupported':
    'Werk Dovik op deze server bij om opgeslagen bestanden te zien.',
  'mobile.workspace.error.agentUnavailable': 'Deze agent is niet beschikbaar.',
  'mobile.workspace.error.agentUnavailableOnHost': 'Deze agent staat niet meer op de server.',
  'mobile.workspace.error.agentNotOnHost': 'Deze agent staat niet op de gekozen server.',
  'mobile.workspace.error.approvalInactive': 'Dit verzoek is al beantwoord of afgelopen.',
  'mobile.workspace.error.approvalOffline':
    'Maak verbinding met de server om dit verzoek te beantwoorden.',
  'mobile.workspace.error.formUnavailable': 'Deze vragen kun je niet meer beantwoorden.',
  'mobile.workspace.error.queueEditRejected':
    'Dit bericht kun je nu niet wijzigen. De agent is eraan begonnen, of iemand anders bewerkt het.',
  'mobile.workspace.error.leaveOwnServer':
    'Je bent eigenaar van deze server en kunt hem dus niet verlaten.',
  'mobile.workspace.error.removeOwnedServerOnly': 'Alleen de eigenaar kan deze server verwijderen.',
  'mobile.workspace.section.agents': 'Agents',
  'mobile.workspace.status.online': 'Online',
  'mobile.workspace.status.offline': 'Offline',
  'mobile.workspace.status.notConnected': 'Niet verbonden',
  'mobile.workspace.status.error': 'Kan niet verbinden',
};
