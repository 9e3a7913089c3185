/*
 * Supplies the Italian wording for problems and states in the main view of servers, agents and
 * chats. Alerts come as a title with a body, errors are single sentences, and a few short labels
 * name the connection status. None of these texts has a slot to fill in, so they can be shown as
 * they stand.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The update alert breaks the title and body pattern: its body key ends in "Unread", because the
 * text explains only why chats cannot be marked unread. Three agent errors look alike but differ:
 * not available, no longer on the server, and not on the selected server. The two ownership errors
 * mirror each other, as an owner cannot leave their server and only an owner can remove it. The
 * bodies about preferences and server order blame the phone, since the choice is saved there,
 * while the mark-unread body blames the server.
 */
export const messages: Catalog = {
  'mobile.workspace.alert.markAllReadTitle': 'Non tutto è stato segnato come letto',
  'mobile.workspace.alert.markAllReadBody': 'Alcune chat sono ancora da leggere. Riprova.',
  'mobile.workspace.alert.markUnreadTitle': 'Impossibile segnare come non letto',
  'mobile.workspace.alert.markUnreadBody': 'Il server non ci è riuscito. Riprova.',
  'mobile.workspace.alert.preferencesTitle': 'Impossibile salvare la tua scelta',
  'mobile.workspace.alert.preferencesBody':
    'Quello che nascondi e fissi è conservato su questo telefono, che non è riuscito a salvarlo. Riprova.',
  'mobile.workspace.alert.serverOrderTitle': 'Impossibile salvare l’ordine',
  'mobile.workspace.alert.serverOrderBody':
    'Il telefono non è riuscito a salvare il nuovo ordine dei tuoi server. Riprova.',
  'mobile.workspace.alert.updateRequiredTitle': 'Prima aggiorna il server',
  'mobile.workspace.alert.updateRequiredUnread':
    'Aggiorna Dovik su questo server per segnare le chat come non lette.',
  'mobile.workspace.error.transportNotReady':
    'Non è ancora selezionato nessun server. Riprova tra un momento.',
  'mobile.workspace.error.directoryUnavailable': 'Impossibile caricare i tuoi server. Riprova.',
  'mobile.workspace.error.sectionsLoadFailed': 'Impossibile caricare le sezioni.',
  'mobile.workspace.error.sectionsUnsupported':
    'Aggiorna Dovik su questo server per usare le sezioni.',
  'mobile.workspace.error.filesUnsupported':
    'Aggiorna Dovik su questo server per vedere i file salvati.',
  'mobile.workspace.error.agentUnavailable': 'Questo agente non è disponibile.',
  'mobile.workspace.error.agentUnavailableOnHost': 'Questo agente non è più sul server.',
  'mobile.workspace.error.agentNotOnHost': 'Questo agente non è sul server selezionato.',
  'mobile.workspace.error.approvalInactive':
    'Questa richiesta ha già avuto una risposta o è terminata.',
  'mobile.workspace.error.approvalOffline':
    'Connettiti al server per rispondere a questa richiesta.',
  'mobile.workspace.error.formUnavailable': 'Non si può più rispondere a queste domande.',
  'mobile.workspace.error.queueEditRejected':
    'Ora questo messaggio non si può modificare. L’agente ha già iniziato a lavorarci, oppure lo sta modificando qualcun altro.',
  'mobile.workspace.error.leaveOwnServer': 'Questo server è tuo, quindi non puoi lasciarlo.',
  'mobile.workspace.error.removeOwnedServerOnly':
    'Solo il proprietario può rimuovere questo server.',
  'mobile.workspace.section.agents': 'Agenti',
  'mobile.workspace.status.online': 'Online',
  'mobile.workspace.status.offline': 'Offline',
  'mobile.workspace.status.notConnected': 'Non connesso',
  'mobile.workspace.status.error': 'Connessione impossibile',
};
