/*
 * Supplies the Polish wording for what follows when a link is opened: an invitation, a shared
 * agent, pairing with a computer, an app, or a link that does not work. The texts sit in one flat
 * map, and the part of the key after "mobile.link" names the kind of link.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The two pairing warnings ask the user to continue only on a condition: the computer is their
 * own, or they trust the account service named by {origin}. Softening them would hide that the
 * link signs the phone in to somebody's account. {origin} stands after a colon, so the address
 * needs no Polish case ending.
 */
export const messages: Catalog = {
  'mobile.link.connectFailed':
    'Nie udało się połączyć. Wyświetl nowy kod lub link w Dovik na komputerze.',
  'mobile.link.invite.signInTitle': 'Masz zaproszenie',
  'mobile.link.invite.signInDescription':
    'Zaloguj się, aby zobaczyć zaproszenie i dołączyć do serwera.',
  'mobile.link.invite.cancel': 'Nie teraz',
  'mobile.link.template.signInTitle': 'Agent dla Ciebie',
  'mobile.link.template.signInDescription':
    'Zaloguj się, aby zobaczyć udostępnionego agenta i go dodać.',
  'mobile.link.template.error.unsupported':
    'Zaktualizuj Dovik na tym serwerze, aby dodawać do niego udostępnionych agentów.',
  'mobile.link.pairing.title': 'Połącz swój komputer',
  'mobile.link.pairing.description':
    'Ten link loguje Twój telefon na konto komputera, z którego pochodzi. Kontynuuj tylko wtedy, gdy to Twój komputer.',
  'mobile.link.pairing.alreadySignedIn':
    'Na tym telefonie ktoś jest już zalogowany. Aby użyć tego linku, najpierw się wyloguj, a potem otwórz go ponownie.',
  'mobile.link.pairing.accountService':
    'Ten link korzysta z innej usługi kont: {origin}. Kontynuuj tylko, jeśli jej ufasz.',
  'mobile.link.pairing.connect': 'Połącz',
  'mobile.link.plugin.title': 'Aplikacja dla Twoich agentów',
  'mobile.link.plugin.description': 'Możesz o niej przeczytać w internecie, w swojej przeglądarce.',
  'mobile.link.plugin.view': 'Zobacz w przeglądarce',
  'mobile.link.plugin.openFailed': 'Nie udało się otworzyć przeglądarki. Spróbuj ponownie.',
  'mobile.link.unavailable.title': 'Ten link nie działa',
  'mobile.link.unavailable.description':
    'Być może jest niepełny lub nieaktualny. Poproś o nowy i otwórz go.',
};
