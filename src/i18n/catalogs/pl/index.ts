/*
 * The style of the Polish texts.
 *
 * Address: "ty", with capitals as phones write it ("Twój agent", "u Ciebie"); never "Pan/Pani" or "proszę".
 * No past tense or adjective may hang on the user: "Nie udało się…", "Wylogowano", never "wybrałeś".
 * Buttons and menu rows: imperative ("Zapisz", "Dodaj agenta"), beside a title at most two words ("Utwórz link").
 * A finger taps: "stuknij", never "naciśnij". Titles and labels: nouns, sentence case, no full stop.
 * Progress: a noun and "…" ("Zapisywanie…").
 * Asking: "Usunąć ten wpis?" Then "Tej operacji nie można cofnąć." Then "Usuń".
 * Failing: "Nie udało się zapisać nazwy. Spróbuj ponownie." The button is "Ponów".
 * Away: "Połącz się z tym serwerem, aby…" Too old: "Zaktualizuj Dovik na tym serwerze, aby…"
 * Nothing there: "Nie ma jeszcze automatyzacji". Gone: "Ta automatyzacja już nie istnieje."
 * Names never decline: a noun before them ("agenta {name}", "na serwerze {host}"), a colon, or „{name}”.
 * Numbers without forms: "{n} min", "{n} s", "Liczba prób: {n}". The form "other" is for fractions (1,5 dnia).
 * Marks: „…”, inside them «…»; a dash with spaces " – "; ranges "{a} – {b}". No blank before "…".
 * Dovik is masculine and does not decline; Discord, GitHub, Slack and Telegram do.
 * Serwer MCP, klucz API, webhook, token, CLI.
 *
 * One word for each thing:
 * - server serwer; computer komputer; cloud server serwer w chmurze; device urządzenie.
 * - agent agent; lead agent agent prowadzący; chat czat; thread wątek; channel kanał; section sekcja.
 * - message wiadomość; reply odpowiedź; reaction reakcja; file plik; picture obraz; photo zdjęcie.
 * - waiting message oczekująca wiadomość; turn odpowiedź.
 * - task zadanie; step krok; request prośba; question pytanie; approval zgoda ("Zezwól", "Odmów"),
 *   in workflows zatwierdzenie ("Zatwierdź", "Odrzuć").
 * - take over przejmij sterowanie; hand back oddaj sterowanie; browser profile profil przeglądarki.
 * - routine automatyzacja; schedule harmonogram; trigger wyzwalacz; workflow przepływ; run uruchomienie.
 * - memory pamięć, one of them wpis (w pamięci); instructions instrukcje; skill umiejętność.
 * - app aplikacja; connector integracja; marketplace sklep; template szablon; shared agent udostępniony agent.
 * - provider dostawca ("endpoint": własny dostawca); model model; reasoning effort poziom rozumowania;
 *   backup model model zapasowy; account konto; runtime program dostawcy.
 * - access dostęp; permission uprawnienie; workspace folder roboczy (of Slack: obszar roboczy);
 *   shared folder, table wspólny folder, wspólna tabela.
 * - owner właściciel; admin administrator; member uczestnik; role rola; invitation zaproszenie; pair sparuj.
 * - vault sejf; login dane logowania (counted: "3 loginy"); usage zużycie; usage limit limit użycia;
 *   spend cap limit wydatków.
 * - plan plan; quiet hours godziny ciszy; mute wycisz; site witryna; storage dysk.
 * - export eksport; import import; transfer przenoszenie.
 * - delete, remove usuń; clear wyczyść; discard odrzuć zmiany; archive zarchiwizuj, archived w archiwum;
 *   restore przywróć; hide ukryj; pin przypnij, unpin odepnij; turn on włącz, turn off wyłącz.
 * - load wczytaj; download pobierz; upload prześlij.
 * - connected połączono; online online; offline offline; working pracuje (a thread or run: w toku);
 *   waiting czeka; waiting for oczekiwanie na; disconnect (accounts, apps) odłącz;
 *   answered jest odpowiedź (in a form, a mail: odpowiedziano); needs attention wymaga uwagi;
 *   paused wstrzymano; failed błąd; done gotowe.
 */

export { messages as agent } from './agent';
export { messages as app } from './app';
export { messages as auth } from './auth';
export { messages as browser } from './browser';
export { messages as channel } from './channel';
export { messages as chat } from './chat';
export { messages as common } from './common';
export { messages as computer } from './computer';
export { messages as connectors } from './connectors';
export { messages as format } from './format';
export { messages as home } from './home';
export { messages as language } from './language';
export { messages as link } from './link';
export { messages as liveActivity } from './live-activity';
export { messages as mailbox } from './mailbox';
export { messages as marketplace } from './marketplace';
export { messages as onboarding } from './onboarding';
export { messages as page } from './page';
export { messages as personal } from './personal';
export { messages as plugin } from './plugin';
export { messages as providers } from './providers';
export { messages as search } from './search';
export { messages as server } from './server';
export { messages as settings } from './settings';
export { messages as share } from './share';
export { messages as shared } from './shared';
export { messages as start } from './start';
export { messages as thread } from './thread';
export { messages as uiBlock } from './ui-block';
export { messages as voice } from './voice';
export { messages as workflow } from './workflow';
export { messages as workspace } from './workspace';
