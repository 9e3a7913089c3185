/*
 * Supplies the Italian wording for sharing content from the phone to an agent. It covers reading
 * the shared content, choosing a server and an agent, and the reasons why something cannot be sent
 * or may be answered late. A second set of keys, under "extension", serves a shorter path that
 * sends straight away and reports the result.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The two footers promise opposite things and must not be swapped: the main one says nothing
 * leaves until the user sends it from the chat, the extension one says the content goes to the
 * agent at once. Likewise "failed" invites a retry, while "unconfirmed" asks the user to check the
 * chat first, since a second attempt could deliver the content twice. Names in braces are slots
 * and must keep their spelling: limit = 10 MB gives "Troppo grande. Il limite è 10 MB." The end
 * slot follows "fino alle", so it has to be a clock time such as 22:30.
 */
export const messages: Catalog = {
  'mobile.share.signInTitle': 'Accedi per condividere',
  'mobile.share.signInDescription':
    'Accedi per scegliere l’agente che riceve ciò che hai condiviso.',
  'mobile.share.reading': 'Lettura di ciò che hai condiviso…',
  'mobile.share.readFailed':
    'Dovik non riesce a leggere ciò che hai condiviso. Condividilo di nuovo.',
  'mobile.share.nothingToSend': 'Qui non c’è nulla da condividere.',
  'mobile.share.content': 'Da condividere',
  'mobile.share.message': 'Messaggio',
  'mobile.share.messagePlaceholder': 'Aggiungi un messaggio',
  'mobile.share.messageHint': 'L’agente lo riceve insieme a ciò che condividi.',
  'mobile.share.footer':
    'La chat si apre con tutto già nel campo del messaggio. Non parte nulla finché non lo invii tu.',
  'mobile.share.replaced':
    'Hai condiviso qualcosa di nuovo, che prende il posto di quello che c’era qui.',
  'mobile.share.tooLarge': 'Troppo grande. Il limite è {limit}.',
  'mobile.share.unreadable': 'Questo file non si può leggere.',
  'mobile.share.unsupported': 'Questo tipo di file non si può inviare.',
  'mobile.share.serverLabel': 'Server',
  'mobile.share.serverRow': 'Server: {name}',
  'mobile.share.switchServer': 'Scegli un server',
  'mobile.share.noServers': 'Ancora nessun server',
  'mobile.share.noServersBody': 'Prima aggiungi un server, poi condividi di nuovo.',
  'mobile.share.waiting': '{server} non è online. Quello che invii partirà quando lo sarà.',
  'mobile.share.spendCapReached':
    '{server} ha raggiunto il tetto di spesa, quindi i suoi agenti ora non rispondono.',
  'mobile.share.quietHours':
    '{server} è nelle ore di silenzio fino alle {end}. I suoi agenti potrebbero rispondere più tardi.',
  'mobile.share.lastUsed': 'Usato per ultimo',
  'mobile.share.recent': 'Recenti',
  'mobile.share.allAgents': 'Tutti gli agenti',
  'mobile.share.search': 'Cerca agenti',
  'mobile.share.noMatches': 'Nessun agente corrisponde a “{query}”',
  'mobile.share.noOtherAgents': 'Nessun altro agente',
  'mobile.share.noAgents': 'Nessun agente',
  'mobile.share.shortcutAgentGone': 'Quell’agente non è più qui. Scegline un altro.',
  'mobile.share.chooseAgent': 'Scegli un agente',
  'mobile.share.action': 'Condividi con {name}',
  'mobile.share.extension.openApp': 'Apri Dovik per completare la condivisione.',
  'mobile.share.extension.send': 'Invia',
  'mobile.share.extension.sending': 'Invio a {name}…',
  'mobile.share.extension.sent': 'Inviato a {name}',
  'mobile.share.extension.failed': 'Impossibile inviare. Riprova.',
  'mobile.share.extension.unconfirmed':
    'Non è chiaro se sia arrivato. Controlla la chat prima di inviarlo di nuovo.',
  'mobile.share.extension.footer': 'Viene inviato subito all’agente.',
};
