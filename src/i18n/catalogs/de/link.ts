/*
 * Supplies the German texts for what a link opened on the phone can lead to: an invitation, a
 * shared agent, pairing with a computer, a plugin page, or a link that does not work. The catalog
 * index passes this object on under the name `link`.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The pairing texts carry a condition that must survive rewording: going on signs the phone in to
 * the account of the computer the link came from. `{origin}` stands after a colon, so the inserted
 * value needs no German case ending.
 */
export const messages: Catalog = {
  'mobile.link.connectFailed':
    'Die Verbindung hat nicht geklappt. Lass dir in Dovik auf deinem Computer einen neuen Code oder Link anzeigen.',
  'mobile.link.invite.signInTitle': 'Du bist eingeladen',
  'mobile.link.invite.signInDescription':
    'Melde dich an, um die Einladung zu sehen und dem Server beizutreten.',
  'mobile.link.invite.cancel': 'Jetzt nicht',
  'mobile.link.template.signInTitle': 'Ein Agent für dich',
  'mobile.link.template.signInDescription':
    'Melde dich an, um den geteilten Agenten zu sehen und hinzuzufügen.',
  'mobile.link.template.error.unsupported':
    'Aktualisiere Dovik auf diesem Server, um dort geteilte Agenten hinzuzufügen.',
  'mobile.link.pairing.title': 'Computer verbinden',
  'mobile.link.pairing.description':
    'Dieser Link meldet dein Smartphone beim Konto des Computers an, von dem er stammt. Mach nur weiter, wenn das dein Computer ist.',
  'mobile.link.pairing.alreadySignedIn':
    'Dieses Smartphone ist schon angemeldet. Melde dich zuerst ab und öffne den Link dann erneut.',
  'mobile.link.pairing.accountService':
    'Dieser Link nutzt einen anderen Kontodienst: {origin}. Mach nur weiter, wenn du diesem Dienst vertraust.',
  'mobile.link.pairing.connect': 'Verbinden',
  'mobile.link.plugin.title': 'Eine App für deine Agenten',
  'mobile.link.plugin.description': 'Mehr darüber erfährst du im Browser.',
  'mobile.link.plugin.view': 'Im Browser ansehen',
  'mobile.link.plugin.openFailed': 'Dein Browser konnte nicht geöffnet werden. Versuche es erneut.',
  'mobile.link.unavailable.title': 'Dieser Link funktioniert nicht',
  'mobile.link.unavailable.description':
    'Vielleicht ist er unvollständig oder veraltet. Lass dir einen neuen schicken.',
};
