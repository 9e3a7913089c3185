/*
 * Supplies the Italian texts for the user's personal area: requests that wait for an answer, quick
 * notes, marketplace purchases, routine ideas and the memory of the agents. Most entries are
 * labels, hints or error messages addressed to the user as "tu". The routineInstructions entries
 * turn this around: there the user speaks to the agent, so "la mia giornata" means the user's day
 * and "Dimmi" is an order to the agent. Routine titles and instructions belong together by the
 * last part of their key, as in routines.morning-plan and routineInstructions.morning-plan, so a
 * routine added or renamed here needs both.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The map has to stay flat, because a key can also be the beginning of others:
 * 'mobile.personal.routines' is a text itself, and 'mobile.personal.routines.add' is another;
 * nested objects could not hold both. {time} comes after a colon since an article would change
 * with the value ("l’8", but "il 7"). capture.offline promises that the note stays on the phone
 * and leaves later, whereas the general offline text promises no such thing, so they can't be
 * merged. In the follow-up instructions, the last sentence keeps the agent to drafts: without it,
 * nothing in that text tells it to ask before sending.
 */
export const messages: Catalog = {
  'mobile.personal.attention.question': 'Domanda',
  'mobile.personal.attention.approval': 'Approvazione',
  'mobile.personal.attention.takeover': 'Tocca a te',
  'mobile.personal.attention.failed': 'Problema',
  'mobile.personal.attention.completed': 'Risposta',
  'mobile.personal.attention.loading': 'Ricerca di richieste per te…',
  'mobile.personal.attention.stale': 'Queste richieste potrebbero non essere aggiornate.',
  'mobile.personal.attention.partial': 'Sul server potrebbero esserci altre richieste.',
  'mobile.personal.attention.threadUnavailable': 'Questo thread non è più disponibile.',
  'mobile.personal.capture': 'Nota rapida',
  'mobile.personal.capture.label': 'Nota',
  'mobile.personal.capture.placeholder': 'Cos’hai in mente?',
  'mobile.personal.capture.dictate': 'Detta',
  'mobile.personal.capture.stop': 'Smetti di dettare',
  'mobile.personal.capture.queue': 'Ogni agente riceve la nota come messaggio nella sua chat.',
  'mobile.personal.capture.offline':
    'Questo server non è connesso. La nota resterà sul telefono e partirà quando il server sarà di nuovo online.',
  'mobile.personal.owned.body':
    'Quello che hai acquistato nel marketplace. Apri un elemento per aggiungerlo al tuo server.',
  'mobile.personal.owned.empty': 'Non hai ancora acquistato nulla.',
  'mobile.personal.owned.failed': 'Impossibile caricare i tuoi acquisti. Riprova.',
  'mobile.personal.owned.unavailable': 'Non più disponibile',
  'mobile.personal.owned.linkSignInTitle': 'Dal marketplace',
  'mobile.personal.owned.linkSignInBody': 'Accedi per vedere dove porta questo link.',
  'mobile.personal.owned.updateRequired':
    'Aggiorna Dovik su questo server per aggiungere la versione che hai acquistato.',
  'mobile.personal.owned.applyVersion': 'Usa questa versione',
  'mobile.personal.owned.versionChange':
    'Il tuo agente ha un’altra versione. Puoi sostituirla con quella che hai acquistato.',
  'mobile.personal.updating': 'Aggiornamento…',
  'mobile.personal.savedAt': 'Salvato: {time}',
  'mobile.personal.today': 'Oggi',
  'mobile.personal.tasks': 'Thread',
  'mobile.personal.routines': 'Idee per routine',
  'mobile.personal.routines.unavailable': 'Impossibile caricare le routine. Riprova.',
  'mobile.personal.routines.body':
    'Lavori che un agente svolge da solo per te. Puoi modificare ogni routine dopo averla aggiunta.',
  'mobile.personal.routines.permission':
    'Solo il proprietario e gli amministratori di questo server possono aggiungerle.',
  'mobile.personal.routines.add': 'Aggiungi',
  'mobile.personal.routines.adding': 'Aggiunta…',
  'mobile.personal.routines.added': 'La routine è stata aggiunta.',
  'mobile.personal.routines.existing': 'L’agente ha già questa routine.',
  'mobile.personal.routines.failed': 'Impossibile aggiungere la routine. Riprova.',
  'mobile.personal.routines.morning-plan': 'Piano del mattino',
  'mobile.personal.routines.evening-review': 'Bilancio della sera',
  'mobile.personal.routines.weekly-review': 'Bilancio della settimana',
  'mobile.personal.routines.research': 'Ricerca',
  'mobile.personal.routines.follow-up': 'Follow-up',
  'mobile.personal.routineInstructions.morning-plan':
    'Pianifica la mia giornata. Guarda il mio calendario, le mie attività aperte e ciò che abbiamo lasciato in sospeso. Dimmi le tre cose più importanti di oggi, nell’ordine in cui dovrei farle, e che cosa devo preparare.',
  'mobile.personal.routineInstructions.evening-review':
    'Ripercorri la mia giornata. Dimmi in poche righe che cosa è stato fatto, che cosa è ancora aperto e che cosa ho promesso a qualcuno. Chiedimi tutto ciò che non puoi sapere.',
  'mobile.personal.routineInstructions.weekly-review':
    'Ripercorri la mia settimana. Riassumi che cosa è stato concluso, che cosa è andato avanti e che cosa è bloccato, e proponi su che cosa concentrarsi la prossima settimana.',
  'mobile.personal.routineInstructions.research':
    'Scopri che cosa c’è di nuovo sugli argomenti su cui lavoro. Dimmi solo ciò che dovrei sapere, con la fonte di ogni punto e perché è importante per me.',
  'mobile.personal.routineInstructions.follow-up':
    'Cerca le persone che aspettano una mia risposta e le risposte che aspetto io. Mettile in ordine di urgenza e prepara la bozza di un breve messaggio per ognuna. Non inviare nulla senza chiedermelo.',
  'mobile.personal.memory': 'Memoria',
  'mobile.personal.memory.body':
    'I tuoi agenti ricordano ciò che conta. Guarda cosa sa ognuno di loro e correggi ciò che non va.',
  'mobile.personal.chooseAssistant': 'Scegli un agente',
  'mobile.personal.offline':
    'Questo server non è connesso. Potrai continuare quando sarà di nuovo online.',
  'mobile.personal.owned': 'Acquisti',
  'mobile.personal.noServer': 'Prima scegli un server',
  'mobile.personal.noAgents': 'Questo server non ha ancora agenti.',
  'mobile.personal.tabLoadFailed':
    'Non tutto è stato caricato. Questo elenco potrebbe non essere aggiornato.',
};
