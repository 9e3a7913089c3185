/*
 * Holds the Dutch texts for links opened on the phone: a failed connection, an invitation to a
 * server, a shared agent, pairing with a computer, an app for agents and a link that does not
 * work. The invitation and the shared agent ask the reader to log in first. Pairing is the
 * reverse: the link itself logs the phone in, so a phone that is already logged in is told to log
 * out and open the link again.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Two pairing texts carry a condition that must survive rewording. One says to go on if the
 * computer is your own, because the phone ends up in that computer's account. The other shows
 * {origin}, the account service the link uses, and says to go on if you trust it. "Hem" and "hij"
 * in these texts refer to the link, which is a "de" word in Dutch.
 */
export const messages: Catalog = {
  'mobile.link.connectFailed':
    'Kan geen verbinding maken. Laat Dovik op je computer een nieuwe code of link zien.',
  'mobile.link.invite.signInTitle': 'Je bent uitgenodigd',
  'mobile.link.invite.signInDescription':
    'Log in om de uitnodiging te zien en lid te worden van de server.',
  'mobile.link.invite.cancel': 'Niet nu',
  'mobile.link.template.signInTitle': 'Een agent voor jou',
  'mobile.link.template.signInDescription': 'Log in om de gedeelde agent te zien en toe te voegen.',
  'mobile.link.template.error.unsupported':
    'Werk Dovik op deze server bij om er gedeelde agents aan toe te voegen.',
  'mobile.link.pairing.title': 'Verbind je computer',
  'mobile.link.pairing.description':
    'Met deze link logt je telefoon in op het account van de computer waar de link vandaan komt. Ga alleen door als dat jouw computer is.',
  'mobile.link.pairing.alreadySignedIn':
    'Deze telefoon is al ingelogd. Log eerst uit om deze link te gebruiken, en open hem dan opnieuw.',
  'mobile.link.pairing.accountService':
    'Deze link gebruikt een andere accountdienst: {origin}. Ga alleen door als je die vertrouwt.',
  'mobile.link.pairing.connect': 'Verbinden',
  'mobile.link.plugin.title': 'Een app voor je agents',
  'mobile.link.plugin.description': 'Je kunt erover lezen op het web, in je browser.',
  'mobile.link.plugin.view': 'Bekijken in browser',
  'mobile.link.plugin.openFailed': 'Je browser ging niet open. Probeer het opnieuw.',
  'mobile.link.unavailable.title': 'Deze link werkt niet',
  'mobile.link.unavailable.description':
    'Misschien is hij niet compleet of verouderd. Vraag om een nieuwe en open die.',
};
