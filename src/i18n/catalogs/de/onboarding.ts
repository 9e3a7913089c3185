/*
 * Supplies the German texts for setting up a first agent, from the greeting through the choice of
 * a server, a role, a name and a first task to the finished agent. The texts speak in two voices.
 * Most address the user as "du", while the questions about role, name and first task, and the
 * greeting by name, are spoken by the new agent as "ich". The idea texts turn this round: they are
 * worded as the user's own request to the agent, so "mein" in them means the user's.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Braces mark inserted values, and their names must stay as they are when a text is reworded:
 * `{current}` 2 and `{total}` 5 give "Schritt 2 von 5". `{name}` is the server in the connecting
 * text but the agent in the greeting, task and ready texts. `{role}` comes before the verb without
 * an article, so "Planung" gives "Planung auswählen". The computer steps quote „Computer
 * verbinden“, wording shared with the title above them and the pairing title in link.ts, so change
 * these together. The curly apostrophe in "Los geht’s" also keeps the single-quoted string from
 * ending early.
 */
export const messages: Catalog = {
  'mobile.onboarding.idea.builder1': 'Bau mir eine kleine Website über mein Hobby.',
  'mobile.onboarding.idea.builder2':
    'Bau ein kleines Tool, das eine Rechnung unter Freunden aufteilt.',
  'mobile.onboarding.idea.builder3':
    'Mach aus einer meiner Tabellen ein Diagramm, das ich teilen kann.',
  'mobile.onboarding.idea.researcher1': 'Vergleiche drei Laptops für die Arbeit unterwegs.',
  'mobile.onboarding.idea.researcher2':
    'Finde heraus, was sich diesen Monat in meinem Fachgebiet getan hat.',
  'mobile.onboarding.idea.researcher3':
    'Erkläre mir ein Thema in fünf Minuten. Frag mich, welches.',
  'mobile.onboarding.idea.planner1': 'Plane einen Wochenendausflug für zwei mit kleinem Budget.',
  'mobile.onboarding.idea.planner2': 'Hilf mir, meine Woche zu planen. Frag mich, was ansteht.',
  'mobile.onboarding.idea.planner3': 'Mach einen Plan, um in drei Monaten eine Sprache zu lernen.',
  'mobile.onboarding.idea.writer1': 'Schreib eine freundliche Antwort auf eine schwierige E-Mail.',
  'mobile.onboarding.idea.writer2': 'Entwirf einen kurzen Beitrag über eines meiner Projekte.',
  'mobile.onboarding.idea.writer3': 'Verbessere einen Text, den ich dir gleich schicke.',
  'mobile.onboarding.idea.helper1': 'Zeig mir, was du für mich tun kannst.',
  'mobile.onboarding.idea.helper2': 'Hilf mir, heute eine Sache zu erledigen. Frag mich, welche.',
  'mobile.onboarding.idea.helper3': 'Schlag mir eine Routine vor, die mir jede Woche Zeit spart.',
  'mobile.onboarding.role.builder': 'Entwicklung',
  'mobile.onboarding.role.builderBody':
    'Baut Websites, kleine Tools und Prototypen und hält sie am Laufen.',
  'mobile.onboarding.role.researcher': 'Recherche',
  'mobile.onboarding.role.researcherBody':
    'Schlägt nach, vergleicht Quellen und fasst das Wichtige mit Links zusammen.',
  'mobile.onboarding.role.planner': 'Planung',
  'mobile.onboarding.role.plannerBody':
    'Macht aus Zielen Pläne, behält Termine im Blick und erinnert dich an das, was ansteht.',
  'mobile.onboarding.role.writer': 'Texte',
  'mobile.onboarding.role.writerBody':
    'Entwirft, kürzt und verbessert Texte, von der schnellen Antwort bis zum langen Artikel.',
  'mobile.onboarding.role.helper': 'Alltag',
  'mobile.onboarding.role.helperBody':
    'Hilft bei allem, was anfällt, und fragt nach, wenn etwas unklar ist.',
  'mobile.onboarding.role.custom': 'Dein eigener Agent',
  'mobile.onboarding.role.customBody': 'Du entscheidest, was er tut und wie er aussieht.',
  'mobile.onboarding.role.question': 'Was ist meine Aufgabe?',
  'mobile.onboarding.progress': 'Schritt {current} von {total}',
  'mobile.onboarding.skip': 'Überspringen',
  'mobile.onboarding.hello.title': 'Hol dir Hilfe von deinem ersten Agenten',
  'mobile.onboarding.hello.body':
    'Ein Agent ist ein Assistent, der selbstständig an einem Computer arbeitet. Du schreibst, was du brauchst, und er erledigt es, auch wenn dein Smartphone in der Tasche steckt.',
  'mobile.onboarding.hello.start': 'Los geht’s',
  'mobile.onboarding.server.title': 'Wo soll dein Agent arbeiten?',
  'mobile.onboarding.server.body':
    'Agenten arbeiten auf einem Computer, den wir Server nennen. Du verbindest ihn nur einmal.',
  'mobile.onboarding.server.connecting': 'Verbindung zu {name} wird hergestellt…',
  'mobile.onboarding.server.invitation': 'Ich habe eine Einladung',
  'mobile.onboarding.server.invitationBody':
    'Jemand hat dir einen Link oder QR-Code zu einem Server geschickt.',
  'mobile.onboarding.server.cloud': 'Ein Server in der Cloud',
  'mobile.onboarding.server.cloudBody':
    'Wir betreiben ihn für dich, Tag und Nacht. Du musst nichts installieren.',
  'mobile.onboarding.server.computer': 'Mein eigener Computer',
  'mobile.onboarding.server.computerBody': 'Darauf läuft Dovik, und dein Agent arbeitet dort.',
  'mobile.onboarding.server.computerTitle': 'Computer verbinden',
  'mobile.onboarding.server.computerSteps':
    'Öffne Dovik auf deinem Computer und wähle die Option, ein Smartphone zu verbinden. Melde dich dann hier ab, tippe auf „Computer verbinden“ und scanne den Code.',
  'mobile.onboarding.server.signOut': 'Abmelden',
  'mobile.onboarding.agent.title': 'Wobei brauchst du Hilfe?',
  'mobile.onboarding.agent.body':
    'Fang mit einem Agenten an. Du kannst ihn später ändern und weitere hinzufügen.',
  'mobile.onboarding.agent.pickerLabel': 'Dein erster Agent',
  'mobile.onboarding.agent.choose': '{role} auswählen',
  'mobile.onboarding.agent.startFromScratch': 'Eigenen erstellen',
  'mobile.onboarding.custom.title': 'Gib ihm ein Gesicht',
  'mobile.onboarding.custom.body': 'Damit du ihn unter deinen Chats erkennst.',
  'mobile.onboarding.custom.roleLabel': 'Aufgabe',
  'mobile.onboarding.custom.rolePlaceholder': 'Schreib es so, wie du es im Team erklären würdest',
  'mobile.onboarding.name.question': 'Wie heiße ich?',
  'mobile.onboarding.name.greeting': 'Hallo, ich bin {name}!',
  'mobile.onboarding.name.label': 'Name',
  'mobile.onboarding.name.placeholder': 'Ein Name, der dir gefällt',
  'mobile.onboarding.name.idea1': 'Robin',
  'mobile.onboarding.name.idea2': 'Juno',
  'mobile.onboarding.name.idea3': 'Milo',
  'mobile.onboarding.name.idea4': 'Pixel',
  'mobile.onboarding.name.continue': 'Weiter',
  'mobile.onboarding.task.question': 'Was kann ich als Erstes für dich tun?',
  'mobile.onboarding.task.label': 'Erste Aufgabe',
  'mobile.onboarding.task.placeholder': 'Schreib es in eigenen Worten oder wähle eine Idee',
  'mobile.onboarding.task.create': '{name} erstellen',
  'mobile.onboarding.task.creating': 'Wird erstellt…',
  'mobile.onboarding.task.withoutTask': 'Ohne Aufgabe erstellen',
  'mobile.onboarding.task.failed': 'Der Agent konnte nicht erstellt werden. Versuche es erneut.',
  'mobile.onboarding.ready.stamp': 'Dein erster Agent',
  'mobile.onboarding.ready.title': '{name} ist bereit',
  'mobile.onboarding.ready.bodyTask':
    '{name} hat mit deiner Aufgabe angefangen. Im Chat kannst du zusehen.',
  'mobile.onboarding.ready.bodyRole': '{name} wartet im Chat auf dich.',
  'mobile.onboarding.ready.open': 'Chat öffnen',
};
