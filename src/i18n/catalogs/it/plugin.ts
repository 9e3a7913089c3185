/*
 * Supplies the Italian wording for a set of plugins that connect agents to outside services such
 * as Notion, Outlook, Linear and Figma. The keys are grouped by plugin, and each group has a short
 * tagline, a longer description and at least one sample request to an agent. Some groups add text
 * for a sign-in step or a credential field. The export is a flat map from dotted key to finished
 * text, with no logic and no state. The import is type-only, so the module loads nothing at run
 * time.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Taglines and descriptions speak to the user as "tu", while sample requests are in the user's own
 * voice ("i miei appunti", "la mia settimana"), so keep that split when rewording. The first entry
 * is the general sign-in label: with name set to Linear it reads "Accedi a Linear e consenti
 * l’accesso"; Notion has its own, because there the user also picks a workspace. The two Outlook
 * descriptions and the OneDrive one end in the same sentence about a Microsoft code, so change
 * them together. Brave and Apify require a credential, but the Firecrawl address may stay empty.
 * Apostrophes are typographic because a straight one would end the single-quoted literal.
 */
export const messages: Catalog = {
  'mobile.plugin.signIn': 'Accedi a {name} e consenti l’accesso',
  'mobile.plugin.notion.tagline': 'Cerca, leggi e scrivi le tue pagine Notion',
  'mobile.plugin.notion.description':
    'Gli agenti trovano ciò che il tuo team ha scritto, tengono aggiornate le pagine e ne creano di nuove. Vedono quello che vedi tu in Notion.',
  'mobile.plugin.notion.signIn': 'Accedi a Notion e scegli uno spazio di lavoro',
  'mobile.plugin.notion.summary':
    'Riassumi cosa è cambiato questa settimana nel nostro spazio Notion.',
  'mobile.plugin.notion.notes':
    'Trasforma i miei appunti di oggi in una pagina Notion con l’elenco dei prossimi passi.',
  'mobile.plugin.outlookMail.tagline': 'Leggi, ordina e scrivi e-mail in Outlook',
  'mobile.plugin.outlookMail.description':
    'Gli agenti scorrono la tua posta di Outlook, preparano risposte e tengono in ordine le cartelle. La prima volta l’agente ti dà un codice per accedere a Microsoft.',
  'mobile.plugin.outlookMail.unread':
    'Quali e-mail non lette in Outlook richiedono una risposta oggi?',
  'mobile.plugin.outlookMail.draft':
    'Prepara un promemoria cortese per le e-mail a cui nessuno ha risposto.',
  'mobile.plugin.outlookCalendar.tagline': 'Vedi e pianifica gli appuntamenti in Outlook',
  'mobile.plugin.outlookCalendar.description':
    'Gli agenti sanno quando hai tempo, pianificano riunioni e ti avvisano delle sovrapposizioni. La prima volta l’agente ti dà un codice per accedere a Microsoft.',
  'mobile.plugin.outlookCalendar.week':
    'Com’è la mia settimana e quando ho tempo per concentrarmi?',
  'mobile.plugin.outlookCalendar.overlaps':
    'Trova gli appuntamenti in Outlook che si sovrappongono e proponi nuovi orari.',
  'mobile.plugin.onedrive.tagline': 'Trova e leggi i tuoi file in OneDrive',
  'mobile.plugin.onedrive.description':
    'Gli agenti cercano documenti nel tuo OneDrive e lavorano con il loro contenuto. La prima volta l’agente ti dà un codice per accedere a Microsoft.',
  'mobile.plugin.onedrive.find': 'Trova l’ultima versione del nostro listino prezzi in OneDrive.',
  'mobile.plugin.linear.tagline': 'Trova, scrivi e aggiorna issue in Linear',
  'mobile.plugin.linear.description':
    'Gli agenti sanno a cosa lavora il tuo team, aprono issue da una chat e le tengono aggiornate.',
  'mobile.plugin.linear.mine': 'Quali delle mie issue in Linear scadono questa settimana?',
  'mobile.plugin.linear.file': 'Apri una issue in Linear per il bug che ti descrivo ora.',
  'mobile.plugin.sentry.tagline': 'Esamina gli errori delle tue app',
  'mobile.plugin.sentry.description':
    'Gli agenti leggono gli errori registrati da Sentry, trovano che cosa hanno in comune e propongono una soluzione.',
  'mobile.plugin.sentry.new': 'Quali errori sono comparsi in Sentry da ieri?',
  'mobile.plugin.context7.tagline': 'Documentazione aggiornata per qualsiasi libreria',
  'mobile.plugin.context7.description':
    'Gli agenti che programmano controllano come funziona una libreria nella versione che usi, invece di fidarsi di ciò che ricordano.',
  'mobile.plugin.context7.lookUp':
    'Come leggo un file riga per riga nell’ultima versione di Node.js?',
  'mobile.plugin.braveSearch.tagline': 'Cerca pagine web, notizie, immagini e luoghi',
  'mobile.plugin.braveSearch.description':
    'Gli agenti cercano sul web con l’indice indipendente di Brave. Ti serve una chiave API di Brave.',
  'mobile.plugin.braveSearch.news':
    'Che cosa ha scritto la stampa sulla nostra azienda questo mese?',
  'mobile.plugin.firecrawl.tagline': 'Trasforma siti web in testi e tabelle',
  'mobile.plugin.firecrawl.description':
    'Gli agenti leggono interi siti web e ne raccolgono i contenuti. Con il tuo indirizzo Firecrawl possono fare di più, e più spesso.',
  'mobile.plugin.firecrawl.address': 'Il tuo indirizzo MCP',
  'mobile.plugin.firecrawl.addressHint':
    'Contiene la tua chiave API. Lascia vuoto per provare Firecrawl senza chiave.',
  'mobile.plugin.firecrawl.docs': 'Dove trovi il tuo indirizzo',
  'mobile.plugin.firecrawl.prices': 'Confronta in una tabella i prezzi di questi tre siti web.',
  'mobile.plugin.apify.tagline': 'Strumenti pronti per raccogliere dati dal web',
  'mobile.plugin.apify.description':
    'Gli agenti scelgono tra migliaia di strumenti che leggono social, mappe, negozi e altri siti web. Ti serve un token API di Apify.',
  'mobile.plugin.apify.token': 'Token API',
  'mobile.plugin.apify.reviews': 'Raccogli le ultime recensioni del nostro bar e riassumile.',
  'mobile.plugin.googleCloud.tagline': 'Gestisci i tuoi progetti in Google Cloud',
  'mobile.plugin.googleCloud.description':
    'Gli agenti usano il programma gcloud sul computer del tuo server, con i permessi dell’account che ha eseguito l’accesso lì.',
  'mobile.plugin.googleCloud.cost':
    'Quale dei nostri progetti Google Cloud non ha avuto traffico di recente?',
  'mobile.plugin.figma.tagline': 'Crea a partire dal design aperto in Figma',
  'mobile.plugin.figma.description':
    'Gli agenti leggono il design che hai aperto nell’app Figma, sul computer su cui lavorano.',
  'mobile.plugin.figma.build': 'Crea la pagina che ho selezionato in Figma.',
};
