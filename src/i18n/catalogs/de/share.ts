/*
 * Supplies the German wording for sharing content to an agent: signing in, reading what was
 * shared, picking a server and an agent, and reporting the outcome. Two routes have separate
 * texts. The general keys describe a chat that opens with the content in its message field, while
 * the keys under mobile.share.extension describe content that goes straight to the agent.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The two footers promise opposite things and must not be swapped: one says nothing is sent until
 * the user does it, the extension one says it goes out at once. Likewise extension.failed invites
 * another try, but extension.unconfirmed asks the user to look in the chat first, because sending
 * again could deliver the message twice. The {limit} value has to bring its own unit, so "25 MB"
 * gives "Erlaubt sind höchstens 25 MB." In serverRow {name} is a server, in action it is an agent.
 */
export const messages: Catalog = {
  'mobile.share.signInTitle': 'Zum Teilen anmelden',
  'mobile.share.signInDescription':
    'Melde dich an, um den Agenten zu wählen, der das Geteilte bekommt.',
  'mobile.share.reading': 'Geteiltes wird gelesen…',
  'mobile.share.readFailed': 'Dovik kann nicht lesen, was du geteilt hast. Teile es noch einmal.',
  'mobile.share.nothingToSend': 'Hier gibt es nichts zu teilen.',
  'mobile.share.content': 'Das teilst du',
  'mobile.share.message': 'Nachricht',
  'mobile.share.messagePlaceholder': 'Nachricht hinzufügen',
  'mobile.share.messageHint': 'Der Agent bekommt sie zusammen mit dem, was du teilst.',
  'mobile.share.footer':
    'Der Chat öffnet sich mit diesem Inhalt im Nachrichtenfeld. Gesendet wird erst, wenn du es tust.',
  'mobile.share.replaced': 'Du hast etwas Neues geteilt. Es ersetzt, was hier war.',
  'mobile.share.tooLarge': 'Zu groß. Erlaubt sind höchstens {limit}.',
  'mobile.share.unreadable': 'Diese Datei ist nicht lesbar.',
  'mobile.share.unsupported': 'Dateien dieser Art lassen sich nicht senden.',
  'mobile.share.serverLabel': 'Server',
  'mobile.share.serverRow': 'Server: {name}',
  'mobile.share.switchServer': 'Server auswählen',
  'mobile.share.noServers': 'Noch kein Server',
  'mobile.share.noServersBody': 'Füge zuerst einen Server hinzu und teile dann noch einmal.',
  'mobile.share.waiting':
    '{server} ist nicht verbunden. Was du sendest, geht raus, sobald der Server wieder da ist.',
  'mobile.share.spendCapReached':
    '{server} hat das Kostenlimit erreicht, deshalb antworten die Agenten dort gerade nicht.',
  'mobile.share.quietHours':
    '{server} hat Ruhezeit bis {end}. Die Agenten dort antworten vielleicht später.',
  'mobile.share.lastUsed': 'Zuletzt genutzt',
  'mobile.share.recent': 'Kürzlich genutzt',
  'mobile.share.allAgents': 'Alle Agenten',
  'mobile.share.search': 'Agenten suchen',
  'mobile.share.noMatches': 'Kein Agent passt zu „{query}“',
  'mobile.share.noOtherAgents': 'Keine weiteren Agenten',
  'mobile.share.noAgents': 'Keine Agenten',
  'mobile.share.shortcutAgentGone': 'Diesen Agenten gibt es hier nicht mehr. Wähle einen anderen.',
  'mobile.share.chooseAgent': 'Agent auswählen',
  'mobile.share.action': 'Mit {name} teilen',
  'mobile.share.extension.openApp': 'Öffne Dovik, um das Teilen abzuschließen.',
  'mobile.share.extension.send': 'Senden',
  'mobile.share.extension.sending': 'Wird an {name} gesendet…',
  'mobile.share.extension.sent': 'An {name} gesendet',
  'mobile.share.extension.failed': 'Das konnte nicht gesendet werden. Versuche es erneut.',
  'mobile.share.extension.unconfirmed':
    'Es ist nicht sicher, ob das angekommen ist. Sieh im Chat nach, bevor du es noch einmal sendest.',
  'mobile.share.extension.footer': 'Das geht sofort an den Agenten.',
};
