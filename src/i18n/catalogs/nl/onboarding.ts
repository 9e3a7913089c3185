/*
 * Supplies the Dutch texts for setting up a first agent, from the greeting through connecting a
 * server, picking or making an agent, naming it and giving it a task, to the message that it is
 * ready. Three voices take turns. The app explains the steps to the reader, the agent asks about
 * itself in the first person ("Wat ga ik doen?", "Hoe heet ik?"), and the ideas are requests from
 * the reader to the agent. A text moved from one group to another needs its pronouns changed,
 * because "ik" means the agent in a question and the reader in an idea.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Builder, researcher, planner, writer and helper have a title, a body and three numbered ideas
 * each; custom has a title and body but no ideas, as the reader decides what that agent does. The
 * text in computerSteps tells the reader to log out before scanning, which agrees with the link
 * catalog, where a logged-in phone cannot use a pairing link. It also quotes “Verbind je
 * computer”, the same words as computerTitle and the pairing title there, so reword them together
 * or the instruction names something the reader cannot find. With current 2 and total 5, progress
 * reads "Stap 2 van 5".
 */
export const messages: Catalog = {
  'mobile.onboarding.idea.builder1': 'Bouw een website van één pagina over mijn hobby.',
  'mobile.onboarding.idea.builder2': 'Maak een tooltje dat een rekening verdeelt onder vrienden.',
  'mobile.onboarding.idea.builder3': 'Maak van een tabel van mij een grafiek die ik kan delen.',
  'mobile.onboarding.idea.researcher1': 'Vergelijk drie laptops om onderweg mee te werken.',
  'mobile.onboarding.idea.researcher2':
    'Zoek uit wat er deze maand in mijn vakgebied is veranderd.',
  'mobile.onboarding.idea.researcher3': 'Leg me in vijf minuten een onderwerp uit. Vraag me welk.',
  'mobile.onboarding.idea.planner1': 'Plan een weekendje weg voor twee met een klein budget.',
  'mobile.onboarding.idea.planner2': 'Help me mijn week te plannen. Vraag me wat er speelt.',
  'mobile.onboarding.idea.planner3': 'Maak een plan om in drie maanden een taal te leren.',
  'mobile.onboarding.idea.writer1': 'Schrijf een vriendelijk antwoord op een lastige mail.',
  'mobile.onboarding.idea.writer2':
    'Schrijf een opzet voor een korte post over een project van mij.',
  'mobile.onboarding.idea.writer3': 'Verbeter een tekst die ik je ga sturen.',
  'mobile.onboarding.idea.helper1': 'Laat zien wat je voor me kunt doen.',
  'mobile.onboarding.idea.helper2': 'Help me vandaag één ding af te krijgen. Vraag me welk.',
  'mobile.onboarding.idea.helper3': 'Bedenk een routine die me elke week tijd bespaart.',
  'mobile.onboarding.role.builder': 'Ontwikkelaar',
  'mobile.onboarding.role.builderBody':
    'Bouwt websites, kleine tools en prototypes, en houdt ze draaiend.',
  'mobile.onboarding.role.researcher': 'Onderzoeker',
  'mobile.onboarding.role.researcherBody':
    'Zoekt dingen op, vergelijkt bronnen en vat samen wat telt, met links.',
  'mobile.onboarding.role.planner': 'Planner',
  'mobile.onboarding.role.plannerBody':
    'Maakt van doelen plannen, houdt datums bij en herinnert je aan wat er komt.',
  'mobile.onboarding.role.writer': 'Schrijver',
  'mobile.onboarding.role.writerBody':
    'Schrijft, kort in en verbetert, van een snel antwoord tot een lang artikel.',
  'mobile.onboarding.role.helper': 'Assistent',
  'mobile.onboarding.role.helperBody':
    'Helpt bij alles wat langskomt, en vraagt het als iets niet duidelijk is.',
  'mobile.onboarding.role.custom': 'Een eigen agent',
  'mobile.onboarding.role.customBody': 'Jij bepaalt wat hij doet en hoe hij eruitziet.',
  'mobile.onboarding.role.question': 'Wat ga ik doen?',
  'mobile.onboarding.progress': 'Stap {current} van {total}',
  'mobile.onboarding.skip': 'Overslaan',
  'mobile.onboarding.hello.title': 'Laat je eerste agent je helpen',
  'mobile.onboarding.hello.body':
    'Een agent is een assistent die zelfstandig op een computer werkt. Jij schrijft wat je nodig hebt en hij doet het, ook met je telefoon in je zak.',
  'mobile.onboarding.hello.start': 'Aan de slag',
  'mobile.onboarding.server.title': 'Waar gaat je agent werken?',
  'mobile.onboarding.server.body':
    'Agents werken op een computer, die we een server noemen. Je hoeft hem maar één keer te verbinden.',
  'mobile.onboarding.server.connecting': 'Verbinden met {name}…',
  'mobile.onboarding.server.invitation': 'Ik heb een uitnodiging',
  'mobile.onboarding.server.invitationBody':
    'Word lid van de server van iemand die je kent, met een link of QR-code.',
  'mobile.onboarding.server.cloud': 'Een server in de cloud',
  'mobile.onboarding.server.cloudBody':
    'Wij houden hem dag en nacht draaiend. Je hoeft niets te installeren.',
  'mobile.onboarding.server.computer': 'Mijn eigen computer',
  'mobile.onboarding.server.computerBody': 'Daarop draait Dovik, en daar werkt je agent.',
  'mobile.onboarding.server.computerTitle': 'Verbind je computer',
  'mobile.onboarding.server.computerSteps':
    'Open Dovik op je computer en kies de optie om een telefoon te verbinden. Log dan hier uit, tik op “Verbind je computer” en scan de code.',
  'mobile.onboarding.server.signOut': 'Uitloggen',
  'mobile.onboarding.agent.title': 'Waar heb je hulp bij nodig?',
  'mobile.onboarding.agent.body':
    'Begin met één agent. Je kunt hem later wijzigen, en andere toevoegen.',
  'mobile.onboarding.agent.pickerLabel': 'Je eerste agent',
  'mobile.onboarding.agent.choose': 'Kies {role}',
  'mobile.onboarding.agent.startFromScratch': 'Zelf maken',
  'mobile.onboarding.custom.title': 'Geef hem een gezicht',
  'mobile.onboarding.custom.body': 'Dan herken je hem tussen je chats.',
  'mobile.onboarding.custom.roleLabel': 'Taak',
  'mobile.onboarding.custom.rolePlaceholder':
    'Schrijf het zoals je het een nieuwe collega zou vertellen',
  'mobile.onboarding.name.question': 'Hoe heet ik?',
  'mobile.onboarding.name.greeting': 'Hallo, ik ben {name}!',
  'mobile.onboarding.name.label': 'Naam',
  'mobile.onboarding.name.placeholder': 'Verzin een naam',
  'mobile.onboarding.name.idea1': 'Robin',
  'mobile.onboarding.name.idea2': 'Juno',
  'mobile.onboarding.name.idea3': 'Milo',
  'mobile.onboarding.name.idea4': 'Pixel',
  'mobile.onboarding.name.continue': 'Doorgaan',
  'mobile.onboarding.task.question': 'Wat kan ik als eerste voor je doen?',
  'mobile.onboarding.task.label': 'Eerste taak',
  'mobile.onboarding.task.placeholder': 'Schrijf het in je eigen woorden, of kies een idee',
  'mobile.onboarding.task.create': '{name} aanmaken',
  'mobile.onboarding.task.creating': 'Aanmaken…',
  'mobile.onboarding.task.withoutTask': 'Aanmaken zonder taak',
  'mobile.onboarding.task.failed': 'Kan de agent niet aanmaken. Probeer het opnieuw.',
  'mobile.onboarding.ready.stamp': 'Je eerste agent',
  'mobile.onboarding.ready.title': '{name} staat klaar',
  'mobile.onboarding.ready.bodyTask': '{name} is met je taak begonnen. Kijk mee in de chat.',
  'mobile.onboarding.ready.bodyRole': '{name} wacht op je in de chat.',
  'mobile.onboarding.ready.open': 'Chat openen',
};
