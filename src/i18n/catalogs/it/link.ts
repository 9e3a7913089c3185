/*
 * Holds the Italian texts for links opened on the phone: invitations, shared agents, pairing with
 * a computer, apps and links that no longer work. It is plain data without logic; the catalog
 * index passes it on under the name link. Invitations and shared agents have texts asking the user
 * to sign in first, while pairing signs the phone in by itself.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The pairing texts carry the warning that the link opens the account of another computer, so keep
 * both "Continua solo se" conditions when rewording. {origin} follows a colon because its value
 * can't agree with an article.
 */
export const messages: Catalog = {
  'mobile.link.connectFailed':
    'Connessione non riuscita. Mostra un nuovo codice o link in Dovik sul computer.',
  'mobile.link.invite.signInTitle': 'Hai un invito',
  'mobile.link.invite.signInDescription': 'Accedi per vedere l’invito ed entrare nel server.',
  'mobile.link.invite.cancel': 'Non ora',
  'mobile.link.template.signInTitle': 'Un agente per te',
  'mobile.link.template.signInDescription': 'Accedi per vedere l’agente condiviso e aggiungerlo.',
  'mobile.link.template.error.unsupported':
    'Aggiorna Dovik su questo server per aggiungervi agenti condivisi.',
  'mobile.link.pairing.title': 'Connetti il tuo computer',
  'mobile.link.pairing.description':
    'Con questo link il telefono accede all’account del computer che lo ha creato. Continua solo se quel computer è tuo.',
  'mobile.link.pairing.alreadySignedIn':
    'Su questo telefono l’accesso è già stato eseguito. Per usare questo link, prima esci dall’account, poi apri di nuovo il link.',
  'mobile.link.pairing.accountService':
    'Questo link usa un altro servizio di account: {origin}. Continua solo se ti fidi.',
  'mobile.link.pairing.connect': 'Connetti',
  'mobile.link.plugin.title': 'Un’app per i tuoi agenti',
  'mobile.link.plugin.description': 'Puoi leggere di più sul web, nel tuo browser.',
  'mobile.link.plugin.view': 'Vedi nel browser',
  'mobile.link.plugin.openFailed': 'Impossibile aprire il browser. Riprova.',
  'mobile.link.unavailable.title': 'Questo link non funziona',
  'mobile.link.unavailable.description':
    'Forse è incompleto o scaduto. Chiedine uno nuovo e apri quello.',
};
