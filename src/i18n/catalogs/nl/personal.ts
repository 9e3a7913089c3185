/*
 * Provides the Dutch texts for the reader's own overview: requests waiting for an answer, quick
 * notes to agents, ideas for routines, purchases from the marketplace and what agents remember.
 * Most groups pair their normal labels with texts for loading, being offline or failing. Where the
 * data may be old or incomplete, the wording says "misschien" instead of claiming it is wrong:
 * stale warns that the requests shown may be outdated, while partial warns that the server may
 * have more than are listed.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Keys are flat strings, so mobile.personal.routines can be a text of its own and also the start
 * of longer keys; turning them into nested objects would make the two clash. Five routine ideas
 * use the same ending twice, once for the title and once under routineInstructions: morning-plan
 * goes with "Plan voor de ochtend" and with the text that begins "Plan mijn dag". A new idea needs
 * both. The instructions are written as the reader speaking to the agent, so "ik" is the reader.
 * The last sentence of follow-up forbids sending anything without asking and must stay when the
 * text is reworded.
 */
export const messages: Catalog = {
  'mobile.personal.attention.question': 'Vraag',
  'mobile.personal.attention.approval': 'Goedkeuring',
  'mobile.personal.attention.takeover': 'Jouw beurt',
  'mobile.personal.attention.failed': 'Probleem',
  'mobile.personal.attention.completed': 'Antwoord',
  'mobile.personal.attention.loading': 'Kijken wat op jou wacht…',
  'mobile.personal.attention.stale': 'Deze verzoeken zijn misschien verouderd.',
  'mobile.personal.attention.partial': 'Misschien heeft de server meer verzoeken dan hier staan.',
  'mobile.personal.attention.threadUnavailable': 'Deze thread is niet meer beschikbaar.',
  'mobile.personal.capture': 'Snelle notitie',
  'mobile.personal.capture.label': 'Notitie',
  'mobile.personal.capture.placeholder': 'Waar denk je aan?',
  'mobile.personal.capture.dictate': 'Dicteren',
  'mobile.personal.capture.stop': 'Dicteren stoppen',
  'mobile.personal.capture.queue': 'Elke agent krijgt de notitie als bericht in zijn chat.',
  'mobile.personal.capture.offline':
    'Deze server is niet verbonden. De notitie blijft op je telefoon en wordt verstuurd zodra de server terug is.',
  'mobile.personal.owned.body':
    'Wat je in de marketplace hebt gekocht. Open een item om het aan je server toe te voegen.',
  'mobile.personal.owned.empty': 'Je hebt nog niets gekocht.',
  'mobile.personal.owned.failed': 'Kan niet laden wat je hebt gekocht. Probeer het opnieuw.',
  'mobile.personal.owned.unavailable': 'Niet meer beschikbaar',
  'mobile.personal.owned.linkSignInTitle': 'Uit de marketplace',
  'mobile.personal.owned.linkSignInBody': 'Log in om te zien waar deze link heen gaat.',
  'mobile.personal.owned.updateRequired':
    'Werk Dovik op deze server bij om de versie toe te voegen die je hebt gekocht.',
  'mobile.personal.owned.applyVersion': 'Deze versie gebruiken',
  'mobile.personal.owned.versionChange':
    'Je agent heeft een andere versie. Je kunt die vervangen door de versie die je hebt gekocht.',
  'mobile.personal.updating': 'Bijwerken…',
  'mobile.personal.savedAt': 'Opgeslagen: {time}',
  'mobile.personal.today': 'Vandaag',
  'mobile.personal.tasks': 'Threads',
  'mobile.personal.routines': 'Ideeën voor routines',
  'mobile.personal.routines.unavailable': 'Kan de routines niet laden. Probeer het opnieuw.',
  'mobile.personal.routines.body':
    'Werk dat een agent uit zichzelf voor je doet. Je kunt elke routine na het toevoegen wijzigen.',
  'mobile.personal.routines.permission':
    'Alleen eigenaars en beheerders van deze server kunnen deze toevoegen.',
  'mobile.personal.routines.add': 'Toevoegen',
  'mobile.personal.routines.adding': 'Toevoegen…',
  'mobile.personal.routines.added': 'De routine is toegevoegd.',
  'mobile.personal.routines.existing': 'De agent heeft deze routine al.',
  'mobile.personal.routines.failed': 'Kan de routine niet toevoegen. Probeer het opnieuw.',
  'mobile.personal.routines.morning-plan': 'Plan voor de ochtend',
  'mobile.personal.routines.evening-review': 'Terugblik op de dag',
  'mobile.personal.routines.weekly-review': 'Terugblik op de week',
  'mobile.personal.routines.research': 'Onderzoek',
  'mobile.personal.routines.follow-up': 'Vervolgacties',
  'mobile.personal.routineInstructions.morning-plan':
    'Plan mijn dag. Kijk in mijn agenda, naar mijn openstaande taken en naar wat we niet hebben afgemaakt. Noem de drie dingen die vandaag het belangrijkst zijn, in de volgorde waarin ik ze het best kan doen, en wat ik moet voorbereiden.',
  'mobile.personal.routineInstructions.evening-review':
    'Kijk terug op mijn dag. Vertel me in een paar regels wat er is gedaan, wat nog openstaat en wat ik iemand heb beloofd. Vraag me naar alles wat je niet kunt weten.',
  'mobile.personal.routineInstructions.weekly-review':
    'Kijk terug op mijn week. Vat samen wat klaar is, wat is opgeschoten en wat vastzit, en stel voor waar het volgende week om moet draaien.',
  'mobile.personal.routineInstructions.research':
    'Zoek uit wat er nieuw is over de onderwerpen waaraan ik werk. Vertel me alleen wat ik moet weten, met de bron van elk punt en waarom het voor mij belangrijk is.',
  'mobile.personal.routineInstructions.follow-up':
    'Zoek op wie er op antwoord van mij wacht, en op welke antwoorden ik wacht. Zet ze op volgorde van urgentie en schrijf voor elk een kort concept. Verstuur niets zonder het mij te vragen.',
  'mobile.personal.memory': 'Geheugen',
  'mobile.personal.memory.body':
    'Je agents onthouden wat belangrijk is. Kijk wat elke agent weet, en verbeter wat niet klopt.',
  'mobile.personal.chooseAssistant': 'Kies een agent',
  'mobile.personal.offline': 'Deze server is niet verbonden. Je kunt verder als hij terug is.',
  'mobile.personal.owned': 'Aankopen',
  'mobile.personal.noServer': 'Kies eerst een server',
  'mobile.personal.noAgents': 'Deze server heeft nog geen agents.',
  'mobile.personal.tabLoadFailed':
    'Niet alles kon worden geladen. Deze lijst is misschien verouderd.',
};
