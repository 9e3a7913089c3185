/*
 * Presents the apps that agents can use in Dutch, each with a short tagline, a description of what
 * agents do with it and one or more example requests. Taglines and descriptions speak about agents
 * to the reader, while the examples are words the reader could send to an agent, hence "ik",
 * "mijn" and "ons". The descriptions also say what is needed before an app works: a login code for
 * the Microsoft apps, a key or token for Brave and Apify, the account already logged in on the
 * server's computer for Google Cloud, or a design open in the Figma app.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The general signIn text takes any {name}: with Linear it reads "Log in bij Linear en sta toegang
 * toe". Notion has its own because the reader must also choose a workspace there. That is a
 * "werkruimte", kept apart from "werkmap", which the style notes use for a workspace in Dovik. The
 * two Outlook descriptions and the OneDrive one end with the same sentence about the Microsoft
 * code, so change all three together. The Firecrawl address contains the API key and should be
 * treated as a secret, though the hint lets the field stay empty. The curly apostrophe in
 * “pagina’s” is also practical: a straight one would end the string.
 */
export const messages: Catalog = {
  'mobile.plugin.signIn': 'Log in bij {name} en sta toegang toe',
  'mobile.plugin.notion.tagline': 'Notion-pagina’s zoeken, lezen en schrijven',
  'mobile.plugin.notion.description':
    'Agents vinden wat je team heeft opgeschreven, houden pagina’s actueel en maken nieuwe. Ze zien wat jij in Notion kunt zien.',
  'mobile.plugin.notion.signIn': 'Log in bij Notion en kies een werkruimte',
  'mobile.plugin.notion.summary':
    'Vat samen wat er deze week in onze Notion-werkruimte is veranderd.',
  'mobile.plugin.notion.notes':
    'Maak van mijn notities van vandaag een Notion-pagina met een lijst van volgende stappen.',
  'mobile.plugin.outlookMail.tagline': 'E-mail in Outlook lezen, sorteren en schrijven',
  'mobile.plugin.outlookMail.description':
    'Agents nemen je Outlook-mail door, stellen antwoorden op en houden mappen netjes. Bij de eerste taak geeft de agent je een code waarmee je inlogt bij Microsoft.',
  'mobile.plugin.outlookMail.unread':
    'Welke ongelezen mails in Outlook moet ik vandaag beantwoorden?',
  'mobile.plugin.outlookMail.draft':
    'Stel een vriendelijke herinnering op voor de mails waar niemand op heeft geantwoord.',
  'mobile.plugin.outlookCalendar.tagline': 'Afspraken in Outlook bekijken en plannen',
  'mobile.plugin.outlookCalendar.description':
    'Agents weten wanneer je tijd hebt, plannen vergaderingen en waarschuwen je voor overlap. Bij de eerste taak geeft de agent je een code waarmee je inlogt bij Microsoft.',
  'mobile.plugin.outlookCalendar.week':
    'Hoe ziet mijn week eruit, en wanneer heb ik tijd om geconcentreerd te werken?',
  'mobile.plugin.outlookCalendar.overlaps':
    'Zoek afspraken in Outlook die overlappen en stel nieuwe tijden voor.',
  'mobile.plugin.onedrive.tagline': 'Bestanden in OneDrive vinden en lezen',
  'mobile.plugin.onedrive.description':
    'Agents zoeken documenten in je OneDrive en werken met wat erin staat. Bij de eerste taak geeft de agent je een code waarmee je inlogt bij Microsoft.',
  'mobile.plugin.onedrive.find': 'Zoek de nieuwste versie van onze prijslijst in OneDrive.',
  'mobile.plugin.linear.tagline': 'Issues in Linear vinden, schrijven en bijwerken',
  'mobile.plugin.linear.description':
    'Agents weten waar je team aan werkt, maken issues aan vanuit een chat en houden ze bij.',
  'mobile.plugin.linear.mine': 'Welke van mijn issues in Linear moeten deze week af?',
  'mobile.plugin.linear.file': 'Maak in Linear een issue aan voor de bug die ik zo beschrijf.',
  'mobile.plugin.sentry.tagline': 'Fouten in je apps onderzoeken',
  'mobile.plugin.sentry.description':
    'Agents lezen de fouten die Sentry heeft vastgelegd, zoeken wat ze gemeen hebben en stellen een oplossing voor.',
  'mobile.plugin.sentry.new': 'Welke fouten in Sentry zijn nieuw sinds gisteren?',
  'mobile.plugin.context7.tagline': 'Actuele documentatie voor elke bibliotheek',
  'mobile.plugin.context7.description':
    'Agents die programmeren, zoeken op hoe een bibliotheek werkt in de versie die je gebruikt, in plaats van op hun geheugen te vertrouwen.',
  'mobile.plugin.context7.lookUp':
    'Hoe lees ik een bestand regel voor regel in de nieuwste Node.js?',
  'mobile.plugin.braveSearch.tagline': 'Zoeken op het web en in nieuws, afbeeldingen en plaatsen',
  'mobile.plugin.braveSearch.description':
    'Agents zoeken op het web met de onafhankelijke index van Brave. Je hebt een API-sleutel van Brave nodig.',
  'mobile.plugin.braveSearch.news': 'Wat heeft de pers deze maand over ons bedrijf geschreven?',
  'mobile.plugin.firecrawl.tagline': 'Websites omzetten in tekst en tabellen',
  'mobile.plugin.firecrawl.description':
    'Agents lezen hele websites en verzamelen wat erop staat. Met je eigen adres van Firecrawl kunnen ze meer, en vaker.',
  'mobile.plugin.firecrawl.address': 'Je MCP-adres',
  'mobile.plugin.firecrawl.addressHint':
    'Je API-sleutel staat erin. Laat dit leeg om Firecrawl zonder sleutel te proberen.',
  'mobile.plugin.firecrawl.docs': 'Zo vind je je adres',
  'mobile.plugin.firecrawl.prices': 'Vergelijk de prijzen op deze drie websites in een tabel.',
  'mobile.plugin.apify.tagline': 'Kant-en-klare tools die gegevens van het web verzamelen',
  'mobile.plugin.apify.description':
    'Agents kiezen uit duizenden tools die sociale media, kaarten, winkels en andere websites lezen. Je hebt een API-token van Apify nodig.',
  'mobile.plugin.apify.token': 'API-token',
  'mobile.plugin.apify.reviews': 'Verzamel de nieuwste recensies van ons café en vat ze samen.',
  'mobile.plugin.googleCloud.tagline': 'Je projecten in Google Cloud beheren',
  'mobile.plugin.googleCloud.description':
    'Agents werken met het programma gcloud op de computer van je server, met de rechten van het account dat daar is ingelogd.',
  'mobile.plugin.googleCloud.cost':
    'Welk van onze Google Cloud-projecten heeft de laatste tijd geen verkeer gehad?',
  'mobile.plugin.figma.tagline': 'Bouwen op basis van het ontwerp dat in Figma openstaat',
  'mobile.plugin.figma.description':
    'Agents lezen het ontwerp dat je open hebt in de Figma-app, op de computer waarop ze draaien.',
  'mobile.plugin.figma.build': 'Bouw de pagina die ik in Figma heb geselecteerd.',
};
