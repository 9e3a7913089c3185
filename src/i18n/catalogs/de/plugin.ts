/*
 * Provides the German copy that presents each plugin to the user: a short tagline, a longer
 * description, and sample requests that can be put to an agent. Entries are grouped by the
 * plugin's segment in the key, for example 'notion' or 'linear', and the last segment tells which
 * piece of copy it is. Taglines and descriptions talk about the agents, while the sample requests
 * are phrased as the user speaking to one. A few plugins add setup texts for signing in or
 * entering credentials, because their access works differently.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The general sign-in text takes '{name}', so Linear would give 'Melde dich bei Linear an und
 * erlaube den Zugriff'; Notion has its own sentence because the user also picks a workspace. The
 * two Outlook plugins and OneDrive repeat the same sentence about a Microsoft sign-in code given
 * during the first task, so a change to that flow affects three descriptions. Setup needs differ
 * too: Brave and Apify texts demand a key or token, while the Firecrawl address may stay empty
 * and, when given, contains the API key. The Google Cloud text warns that agents act with the
 * rights of whoever is signed in to gcloud there.
 */
export const messages: Catalog = {
  'mobile.plugin.signIn': 'Melde dich bei {name} an und erlaube den Zugriff',
  'mobile.plugin.notion.tagline': 'Notion-Seiten finden, lesen und schreiben',
  'mobile.plugin.notion.description':
    'Agenten finden, was dein Team aufgeschrieben hat, halten Seiten aktuell und legen neue an. Sie sehen, was du in Notion siehst.',
  'mobile.plugin.notion.signIn': 'Melde dich bei Notion an und wähle einen Workspace',
  'mobile.plugin.notion.summary':
    'Fass zusammen, was sich diese Woche in unserem Notion-Workspace geändert hat.',
  'mobile.plugin.notion.notes':
    'Mach aus meinen Notizen von heute eine Notion-Seite mit einer Liste der nächsten Schritte.',
  'mobile.plugin.outlookMail.tagline': 'E-Mails in Outlook lesen, sortieren und schreiben',
  'mobile.plugin.outlookMail.description':
    'Agenten sehen deine E-Mails in Outlook durch, entwerfen Antworten und halten Ordner in Ordnung. Bei der ersten Aufgabe gibt dir der Agent einen Code, mit dem du dich bei Microsoft anmeldest.',
  'mobile.plugin.outlookMail.unread':
    'Welche ungelesenen E-Mails in Outlook muss ich heute beantworten?',
  'mobile.plugin.outlookMail.draft':
    'Entwirf eine freundliche Erinnerung zu den E-Mails, auf die niemand geantwortet hat.',
  'mobile.plugin.outlookCalendar.tagline': 'Termine in Outlook sehen und planen',
  'mobile.plugin.outlookCalendar.description':
    'Agenten wissen, wann du Zeit hast, planen Besprechungen und warnen dich vor Überschneidungen. Bei der ersten Aufgabe gibt dir der Agent einen Code, mit dem du dich bei Microsoft anmeldest.',
  'mobile.plugin.outlookCalendar.week':
    'Wie sieht meine Woche aus, und wann habe ich Zeit, mich zu konzentrieren?',
  'mobile.plugin.outlookCalendar.overlaps':
    'Finde Termine in Outlook, die sich überschneiden, und schlage neue Zeiten vor.',
  'mobile.plugin.onedrive.tagline': 'Dateien in OneDrive finden und lesen',
  'mobile.plugin.onedrive.description':
    'Agenten suchen Dokumente in deinem OneDrive und arbeiten mit dem, was darin steht. Bei der ersten Aufgabe gibt dir der Agent einen Code, mit dem du dich bei Microsoft anmeldest.',
  'mobile.plugin.onedrive.find': 'Finde die neueste Version unserer Preisliste in OneDrive.',
  'mobile.plugin.linear.tagline': 'Issues in Linear finden, schreiben und aktualisieren',
  'mobile.plugin.linear.description':
    'Agenten wissen, woran dein Team arbeitet, legen Issues aus einem Chat heraus an und halten sie aktuell.',
  'mobile.plugin.linear.mine': 'Welche meiner Issues in Linear sind diese Woche fällig?',
  'mobile.plugin.linear.file':
    'Leg in Linear ein Issue für den Fehler an, den ich gleich beschreibe.',
  'mobile.plugin.sentry.tagline': 'Fehlern deiner Apps auf den Grund gehen',
  'mobile.plugin.sentry.description':
    'Agenten lesen die Fehler, die Sentry erfasst hat, finden Gemeinsamkeiten und schlagen eine Lösung vor.',
  'mobile.plugin.sentry.new': 'Welche Fehler sind in Sentry seit gestern neu?',
  'mobile.plugin.context7.tagline': 'Aktuelle Dokumentation zu jeder Bibliothek',
  'mobile.plugin.context7.description':
    'Agenten, die programmieren, schlagen nach, wie eine Bibliothek in deiner Version funktioniert, statt sich auf ihr Wissen zu verlassen.',
  'mobile.plugin.context7.lookUp': 'Wie lese ich im neuesten Node.js eine Datei Zeile für Zeile?',
  'mobile.plugin.braveSearch.tagline': 'Web, Nachrichten, Bilder und Orte durchsuchen',
  'mobile.plugin.braveSearch.description':
    'Agenten durchsuchen das Web mit dem unabhängigen Index von Brave. Du brauchst einen API-Schlüssel von Brave.',
  'mobile.plugin.braveSearch.news':
    'Was hat die Presse diesen Monat über unsere Firma geschrieben?',
  'mobile.plugin.firecrawl.tagline': 'Aus Websites Texte und Tabellen machen',
  'mobile.plugin.firecrawl.description':
    'Agenten lesen ganze Websites und sammeln, was darauf steht. Mit deiner eigenen Adresse von Firecrawl können sie mehr, und das öfter.',
  'mobile.plugin.firecrawl.address': 'Deine MCP-Adresse',
  'mobile.plugin.firecrawl.addressHint':
    'Sie enthält deinen API-Schlüssel. Lass das Feld leer, um Firecrawl ohne Schlüssel auszuprobieren.',
  'mobile.plugin.firecrawl.docs': 'So findest du deine Adresse',
  'mobile.plugin.firecrawl.prices':
    'Vergleiche die Preise auf diesen drei Websites in einer Tabelle.',
  'mobile.plugin.apify.tagline': 'Fertige Tools, die Daten aus dem Web sammeln',
  'mobile.plugin.apify.description':
    'Agenten wählen aus Tausenden Tools, die soziale Medien, Karten, Shops und andere Websites auslesen. Du brauchst ein API-Token von Apify.',
  'mobile.plugin.apify.token': 'API-Token',
  'mobile.plugin.apify.reviews':
    'Sammle die neuesten Bewertungen unseres Cafés und fass sie zusammen.',
  'mobile.plugin.googleCloud.tagline': 'Deine Projekte in Google Cloud betreuen',
  'mobile.plugin.googleCloud.description':
    'Agenten arbeiten mit dem Programm gcloud auf dem Computer deines Servers, mit den Rechten der Person, die dort angemeldet ist.',
  'mobile.plugin.googleCloud.cost':
    'Welches unserer Google-Cloud-Projekte hatte in letzter Zeit keine Zugriffe?',
  'mobile.plugin.figma.tagline': 'Nach dem Entwurf bauen, der in Figma offen ist',
  'mobile.plugin.figma.description':
    'Agenten lesen den Entwurf, den du in der Figma-App geöffnet hast, auf dem Computer, auf dem sie laufen.',
  'mobile.plugin.figma.build': 'Bau die Seite, die ich in Figma ausgewählt habe.',
};
