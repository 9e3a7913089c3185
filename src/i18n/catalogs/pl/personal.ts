/*
 * Holds the Polish texts of the user's personal area: what waits for them, quick notes, purchases,
 * ideas for routines, and memory. Two voices meet in this flat map. Labels and explanations speak
 * to the user as "ty", while the routineInstructions texts are requests to an agent, written as if
 * the user were speaking. A routine idea is spread over two keys with the same ending:
 * "routines.morning-plan" is its title and "routineInstructions.morning-plan" the task behind it.
 * A new idea therefore needs both entries, with the hyphenated ending spelled the same.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Keys must stay flat: "mobile.personal.owned" is a text itself and also the prefix of
 * "mobile.personal.owned.empty", which a nested object could not express; capture, routines and
 * memory are alike. In the instructions "mój" means the user, so changing it to "Twój" would make
 * it mean the agent. Phrases such as "co zostało zrobione" avoid a past tense that would give the
 * user a gender. The follow-up text asks for drafts and ends by forbidding sending without
 * consent; without that sentence, nothing in it would hold the agent back. A {time} of 14:30 gives
 * "Zapisano o 14:30".
 */
export const messages: Catalog = {
  'mobile.personal.attention.question': 'Pytanie',
  'mobile.personal.attention.approval': 'Zgoda',
  'mobile.personal.attention.takeover': 'Twoja kolej',
  'mobile.personal.attention.failed': 'Problem',
  'mobile.personal.attention.completed': 'Odpowiedź',
  'mobile.personal.attention.loading': 'Szukanie tego, co na Ciebie czeka…',
  'mobile.personal.attention.stale': 'Te prośby mogą być nieaktualne.',
  'mobile.personal.attention.partial': 'Na serwerze może być więcej próśb, niż widać tutaj.',
  'mobile.personal.attention.threadUnavailable': 'Ten wątek nie jest już dostępny.',
  'mobile.personal.capture': 'Szybka notatka',
  'mobile.personal.capture.label': 'Notatka',
  'mobile.personal.capture.placeholder': 'Co Ci chodzi po głowie?',
  'mobile.personal.capture.dictate': 'Dyktuj',
  'mobile.personal.capture.stop': 'Zakończ dyktowanie',
  'mobile.personal.capture.queue': 'Każdy agent dostanie notatkę jako wiadomość w swoim czacie.',
  'mobile.personal.capture.offline':
    'Brak połączenia z tym serwerem. Notatka czeka na telefonie i zostanie wysłana, gdy połączenie wróci.',
  'mobile.personal.owned.body':
    'Tu są Twoje zakupy ze sklepu. Otwórz wybraną pozycję, aby dodać ją na swój serwer.',
  'mobile.personal.owned.empty': 'Nie masz jeszcze żadnych zakupów.',
  'mobile.personal.owned.failed': 'Nie udało się wczytać Twoich zakupów. Spróbuj ponownie.',
  'mobile.personal.owned.unavailable': 'Już niedostępne',
  'mobile.personal.owned.linkSignInTitle': 'Ze sklepu',
  'mobile.personal.owned.linkSignInBody': 'Zaloguj się, aby zobaczyć, dokąd prowadzi ten link.',
  'mobile.personal.owned.updateRequired':
    'Zaktualizuj Dovik na tym serwerze, aby dodać kupioną wersję.',
  'mobile.personal.owned.applyVersion': 'Użyj tej wersji',
  'mobile.personal.owned.versionChange': 'Twój agent ma inną wersję. Możesz ją zastąpić kupioną.',
  'mobile.personal.updating': 'Aktualizowanie…',
  'mobile.personal.savedAt': 'Zapisano o {time}',
  'mobile.personal.today': 'Dzisiaj',
  'mobile.personal.tasks': 'Wątki',
  'mobile.personal.routines': 'Pomysły na automatyzacje',
  'mobile.personal.routines.unavailable': 'Nie udało się wczytać automatyzacji. Spróbuj ponownie.',
  'mobile.personal.routines.body':
    'Zadania, które agent wykonuje za Ciebie samodzielnie. Każdą automatyzację możesz po dodaniu zmienić.',
  'mobile.personal.routines.permission':
    'Mogą je dodawać tylko właściciele i administratorzy tego serwera.',
  'mobile.personal.routines.add': 'Dodaj',
  'mobile.personal.routines.adding': 'Dodawanie…',
  'mobile.personal.routines.added': 'Automatyzacja została dodana.',
  'mobile.personal.routines.existing': 'Agent ma już tę automatyzację.',
  'mobile.personal.routines.failed': 'Nie udało się dodać automatyzacji. Spróbuj ponownie.',
  'mobile.personal.routines.morning-plan': 'Plan na poranek',
  'mobile.personal.routines.evening-review': 'Wieczorne podsumowanie',
  'mobile.personal.routines.weekly-review': 'Podsumowanie tygodnia',
  'mobile.personal.routines.research': 'Zbieranie informacji',
  'mobile.personal.routines.follow-up': 'Zaległe odpowiedzi',
  'mobile.personal.routineInstructions.morning-plan':
    'Zaplanuj mój dzień. Sprawdź mój kalendarz, otwarte zadania i to, co zostało niedokończone. Podaj trzy najważniejsze dziś rzeczy w kolejności, w jakiej warto je zrobić, i napisz, co muszę przygotować.',
  'mobile.personal.routineInstructions.evening-review':
    'Podsumuj mój dzień. Napisz w kilku zdaniach, co zostało zrobione, co jest jeszcze otwarte i jakie obietnice padły z mojej strony. Zapytaj mnie o wszystko, czego nie możesz wiedzieć.',
  'mobile.personal.routineInstructions.weekly-review':
    'Podsumuj mój tydzień. Napisz, co zostało skończone, co posunęło się naprzód i co utknęło, i zaproponuj, na czym skupić się w przyszłym tygodniu.',
  'mobile.personal.routineInstructions.research':
    'Sprawdź, co nowego w tematach, nad którymi pracuję. Napisz tylko to, co warto wiedzieć, podaj źródło każdej informacji i wyjaśnij, dlaczego jest dla mnie ważna.',
  'mobile.personal.routineInstructions.follow-up':
    'Znajdź osoby, które czekają na moją odpowiedź, i odpowiedzi, na które czekam ja. Uporządkuj je według pilności i do każdej przygotuj szkic krótkiej wiadomości. Nie wysyłaj niczego bez mojej zgody.',
  'mobile.personal.memory': 'Pamięć',
  'mobile.personal.memory.body':
    'Twoi agenci pamiętają to, co ważne. Zobacz, co wie każdy z nich, i w razie potrzeby to popraw.',
  'mobile.personal.chooseAssistant': 'Wybierz agenta',
  'mobile.personal.offline': 'Brak połączenia z tym serwerem. Możesz kontynuować, gdy wróci.',
  'mobile.personal.owned': 'Zakupy',
  'mobile.personal.noServer': 'Najpierw wybierz serwer',
  'mobile.personal.noAgents': 'Ten serwer nie ma jeszcze agentów.',
  'mobile.personal.tabLoadFailed': 'Nie wszystko udało się wczytać. Ta lista może być nieaktualna.',
};
