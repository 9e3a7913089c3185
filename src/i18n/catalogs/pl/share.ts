/*
 * Gives the Polish texts for sharing content with an agent, along two paths that end differently.
 * On the main path the user picks a server and an agent, and the chat opens with the content in
 * the message field, still unsent. Under "mobile.share.extension" the content goes to the agent at
 * once. The two footers state this difference, so they must not be swapped or merged.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * "extension.failed" invites another try, but "extension.unconfirmed" sends the user to the chat
 * first, since the content may have arrived and a second try could deliver it twice. The noun
 * before {name} carries the case, so the name stays as it is: Nova gives "Udostępnij agentowi
 * Nova" and "Wysłano do agenta Nova". "waiting" is no failure: it promises delivery once the
 * connection returns.
 */
export const messages: Catalog = {
  'mobile.share.signInTitle': 'Zaloguj się, aby udostępnić',
  'mobile.share.signInDescription':
    'Zaloguj się, aby wybrać agenta, który dostanie udostępnioną treść.',
  'mobile.share.reading': 'Odczytywanie udostępnionej treści…',
  'mobile.share.readFailed':
    'Dovik nie może odczytać udostępnionej treści. Udostępnij ją ponownie.',
  'mobile.share.nothingToSend': 'Nie ma tu nic do udostępnienia.',
  'mobile.share.content': 'Do udostępnienia',
  'mobile.share.message': 'Wiadomość',
  'mobile.share.messagePlaceholder': 'Dodaj wiadomość',
  'mobile.share.messageHint': 'Agent dostanie ją razem z tym, co udostępniasz.',
  'mobile.share.footer':
    'Czat otworzy się z tą treścią w polu wiadomości. Nic nie zostanie wysłane, dopóki jej nie wyślesz.',
  'mobile.share.replaced': 'Nowa udostępniona treść zastąpiła poprzednią.',
  'mobile.share.tooLarge': 'Za duże. Limit to {limit}.',
  'mobile.share.unreadable': 'Tego pliku nie można odczytać.',
  'mobile.share.unsupported': 'Takich plików nie można wysyłać.',
  'mobile.share.serverLabel': 'Serwer',
  'mobile.share.serverRow': 'Serwer: {name}',
  'mobile.share.switchServer': 'Wybierz serwer',
  'mobile.share.noServers': 'Nie ma jeszcze serwera',
  'mobile.share.noServersBody': 'Najpierw dodaj serwer, a potem udostępnij ponownie.',
  'mobile.share.waiting':
    'Brak połączenia z serwerem {server}. To, co wyślesz, dotrze, gdy połączenie wróci.',
  'mobile.share.spendCapReached':
    'Serwer {server} osiągnął limit wydatków, więc jego agenci teraz nie odpowiadają.',
  'mobile.share.quietHours':
    'Serwer {server} ma godziny ciszy do {end}. Jego agenci mogą odpowiedzieć później.',
  'mobile.share.lastUsed': 'Ostatnio używany',
  'mobile.share.recent': 'Ostatnie',
  'mobile.share.allAgents': 'Wszyscy agenci',
  'mobile.share.search': 'Szukaj agentów',
  'mobile.share.noMatches': 'Żaden agent nie pasuje do „{query}”',
  'mobile.share.noOtherAgents': 'Brak innych agentów',
  'mobile.share.noAgents': 'Brak agentów',
  'mobile.share.shortcutAgentGone': 'Tego agenta już tu nie ma. Wybierz innego.',
  'mobile.share.chooseAgent': 'Wybierz agenta',
  'mobile.share.action': 'Udostępnij agentowi {name}',
  'mobile.share.extension.openApp': 'Otwórz Dovik, aby dokończyć udostępnianie.',
  'mobile.share.extension.send': 'Wyślij',
  'mobile.share.extension.sending': 'Wysyłanie do agenta {name}…',
  'mobile.share.extension.sent': 'Wysłano do agenta {name}',
  'mobile.share.extension.failed': 'Nie udało się tego wysłać. Spróbuj ponownie.',
  'mobile.share.extension.unconfirmed':
    'Nie wiadomo, czy to dotarło. Zanim wyślesz ponownie, sprawdź czat.',
  'mobile.share.extension.footer': 'Trafi to do agenta od razu.',
};
