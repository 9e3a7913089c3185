/*
 * The style of the Italian texts.
 *
 * Tone: a helpful colleague, "tu", present tense, short sentences, no "per favore", no "si prega di".
 * Marks: ’ “ ” …, no blank before ":;?!%". "È" with its accent, never "E'".
 * Titles, labels and buttons: capital only at the start, no full stop. Buttons and requests: the imperative
 * ("Elimina", "Riprova"). Titles that ask: the infinitive. On its way: a noun ("Salvataggio…").
 * Asking: "Eliminare questo ricordo?" Then "Non potrai recuperarlo." or the like. Then "Elimina".
 * What will follow stands in the future: "L’agente verrà eliminato", "I tuoi messaggi resteranno".
 * Failing: "Impossibile salvare il nome. Riprova."
 * Away: "Questo server non è connesso." or "Connettiti a questo server per vedere i suoi siti."
 * Too old: "Aggiorna Dovik su questo server per usare i ruoli."
 * Nothing there: "Ancora nessuna routine". Gone: "Questa routine non esiste più."
 * Hints for screen readers: the third person ("Apre il workflow"). On the phone: "tocca", never "clicca".
 * People: no participle or adjective that shows whether the user is a man or a woman ("Hai eseguito l’accesso").
 * Names ({name}) may be of any gender: no article, participle or adjective goes with them. Put a noun
 * before them, a verb that does not change, or a colon. No article before a date or percentage ("l’8", "il 7").
 *
 * One word for each thing:
 * - server: server. computer: computer. cloud server: server cloud. device: dispositivo. phone: telefono.
 * - agent: agente. lead agent: agente principale. chat: chat. thread: thread (m). channel: canale.
 * - section: sezione. message: messaggio. reply: risposta. picture: immagine. photo: foto.
 * - waiting message: messaggio in attesa. turn: turno. task: attività. step: passaggio. request: richiesta.
 * - question: domanda. approval: approvazione. allow, deny: consenti, nega. approve, decline: approva, rifiuta.
 * - needs you: tocca a te. waits for you: ti aspetta, in attesa di te. weekdays: giorni lavorativi.
 * - take over, hand back: prendere il controllo, restituire il controllo; buttons: "Intervieni", "Restituisci".
 * - computer use: uso del computer. browser profile: profilo del browser. site: sito.
 * - routine: routine (f). schedule: programmazione. trigger: avvio. run: esecuzione.
 * - workflow: workflow (m), which the user starts with "Avvia".
 * - memory: ricordo; all of them: memoria. instructions: istruzioni. skill: competenza. app: app (f).
 * - connector: connettore. registry: catalogo. marketplace: marketplace. template: template (m).
 *   shared agent: agente condiviso.
 * - provider: provider. endpoint, custom provider: provider personalizzato. runtime: programma del provider.
 * - model: modello. reasoning effort: livello di ragionamento. backup model: modello di riserva.
 * - account: account. sign in, sign out: accedi, esci. the sign-in: accesso. API key: chiave API. token: token.
 * - access: accesso. permission: permesso. workspace: cartella di lavoro. shared folder: cartella condivisa.
 * - owner: proprietario. admin: amministratore. member: membro. role: ruolo. invitation: invito. pair: abbina.
 * - vault: cassaforte. login: login (m). card: carta. key: chiave. password: password. code: codice.
 * - usage: utilizzo. usage limit: limite di utilizzo. spend cap: tetto di spesa. plan: piano.
 * - storage: spazio. quiet hours: ore di silenzio. mute: silenzia. settings: impostazioni. log: registro.
 * - delete: elimina. remove: rimuovi. clear: svuota. discard: scarta. archive, restore: archivia, ripristina.
 * - hide, show again: nascondi, mostra di nuovo. pin, unpin: fissa, togli dai fissati. refresh: ricarica.
 * - turn on, off: attiva, disattiva. install: installa. update: aggiorna, aggiornamento. default: predefinito.
 * - connected: connesso. online, offline: the same. working: al lavoro. waiting: in attesa. paused: in pausa.
 *   failed: errore. answered: ha risposto. live: in diretta. done: fatto; "Fine" on the button that closes a page.
 * - let agents …: consenti agli agenti di …. 2 of 28: 2 su 28; page 2 of 3: pagina 2 di 3.
 */

export { messages as agent } from './agent';
export { messages as app } from './app';
export { messages as auth } from './auth';
export { messages as browser } from './browser';
export { messages as channel } from './channel';
export { messages as chat } from './chat';
export { messages as common } from './common';
export { messages as computer } from './computer';
export { messages as connectors } from './connectors';
export { messages as format } from './format';
export { messages as home } from './home';
export { messages as language } from './language';
export { messages as link } from './link';
export { messages as liveActivity } from './live-activity';
export { messages as mailbox } from './mailbox';
export { messages as marketplace } from './marketplace';
export { messages as onboarding } from './onboarding';
export { messages as page } from './page';
export { messages as personal } from './personal';
export { messages as plugin } from './plugin';
export { messages as providers } from './providers';
export { messages as search } from './search';
export { messages as server } from './server';
export { messages as settings } from './settings';
export { messages as share } from './share';
export { messages as shared } from './shared';
export { messages as start } from './start';
export { messages as thread } from './thread';
export { messages as uiBlock } from './ui-block';
export { messages as voice } from './voice';
export { messages as workflow } from './workflow';
export { messages as workspace } from './workspace';
