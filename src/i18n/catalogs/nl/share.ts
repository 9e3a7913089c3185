/*
 * Covers sharing content from the phone with an agent in Dutch: reading what was shared, choosing
 * a server and an agent, and reporting the result. There are two ways to send, and their footers
 * promise opposite things. The normal footer says the chat opens with the content in the message
 * field and nothing leaves until the reader sends it; the extension footer says it goes to the
 * agent at once. Swapping them would mislead the reader about when something is sent.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Failed and unconfirmed must stay distinct. Failed says nothing was sent, so it invites a retry;
 * unconfirmed cannot tell, so it sends the reader to the chat first, since a blind retry could
 * deliver the message twice. The texts for waiting, the spend cap and quiet hours explain a late
 * or absent answer and do not say that sharing is blocked. The value for {limit} needs its unit,
 * as in "De limiet is 20 MB."
 */
export const messages: Catalog = {
  'mobile.share.signInTitle': 'Log in om te delen',
  'mobile.share.signInDescription': 'Log in om de agent te kiezen die krijgt wat je hebt gedeeld.',
  'mobile.share.reading': 'Gedeelde inhoud lezen…',
  'mobile.share.readFailed': 'Dovik kan niet lezen wat je hebt gedeeld. Deel het opnieuw.',
  'mobile.share.nothingToSend': 'Hier is niets om te delen.',
  'mobile.share.content': 'Dit deel je',
  'mobile.share.message': 'Bericht',
  'mobile.share.messagePlaceholder': 'Bericht toevoegen',
  'mobile.share.messageHint': 'De agent krijgt dit samen met wat je deelt.',
  'mobile.share.footer':
    'De chat gaat open met dit in het berichtveld. Er wordt pas iets verstuurd als jij dat doet.',
  'mobile.share.replaced': 'Je hebt iets nieuws gedeeld. Dat vervangt wat hier stond.',
  'mobile.share.tooLarge': 'Te groot. De limiet is {limit}.',
  'mobile.share.unreadable': 'Dit bestand is niet te lezen.',
  'mobile.share.unsupported': 'Dit soort bestand kun je niet versturen.',
  'mobile.share.serverLabel': 'Server',
  'mobile.share.serverRow': 'Server: {name}',
  'mobile.share.switchServer': 'Kies een server',
  'mobile.share.noServers': 'Nog geen server',
  'mobile.share.noServersBody': 'Voeg eerst een server toe en deel dan opnieuw.',
  'mobile.share.waiting':
    '{server} is niet verbonden. Wat je verstuurt, komt aan zodra de verbinding terug is.',
  'mobile.share.spendCapReached':
    '{server} heeft de uitgavenlimiet bereikt. De agents daar antwoorden nu niet.',
  'mobile.share.quietHours':
    '{server} heeft stille uren tot {end}. De agents daar antwoorden misschien later.',
  'mobile.share.lastUsed': 'Laatst gebruikt',
  'mobile.share.recent': 'Recent',
  'mobile.share.allAgents': 'Alle agents',
  'mobile.share.search': 'Agents zoeken',
  'mobile.share.noMatches': 'Geen agent gevonden voor “{query}”',
  'mobile.share.noOtherAgents': 'Geen andere agents',
  'mobile.share.noAgents': 'Geen agents',
  'mobile.share.shortcutAgentGone': 'Die agent is er niet meer. Kies een andere.',
  'mobile.share.chooseAgent': 'Kies een agent',
  'mobile.share.action': 'Delen met {name}',
  'mobile.share.extension.openApp': 'Open Dovik om het delen af te ronden.',
  'mobile.share.extension.send': 'Versturen',
  'mobile.share.extension.sending': 'Versturen naar {name}…',
  'mobile.share.extension.sent': 'Verstuurd naar {name}',
  'mobile.share.extension.failed': 'Het is niet verstuurd. Probeer het opnieuw.',
  'mobile.share.extension.unconfirmed':
    'Het is niet duidelijk of dit is aangekomen. Kijk in de chat voordat je het opnieuw verstuurt.',
  'mobile.share.extension.footer': 'Dit wordt meteen naar de agent verstuurd.',
};
