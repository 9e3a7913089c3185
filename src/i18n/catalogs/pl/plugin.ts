/*
 * Describes in Polish the apps that agents can work with, from Notion to Figma. An app has a
 * tagline, written as a noun phrase for what it does, and a description that tells the user what
 * agents do with it and what it needs first, such as a key or a sign-in code. The remaining keys
 * of an app are mostly sample requests that a user could put to an agent, and a few are labels for
 * setting it up. The voice changes with that role: descriptions say "Twój", sample requests say
 * "mój" or "nasz".
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The Outlook mail, Outlook calendar and OneDrive descriptions end with the same sentence about a
 * Microsoft sign-in code, so a change to one belongs in all three. Notion has its own signIn text
 * because the user also picks a workspace there, which the general text with {name} does not
 * mention. The Firecrawl address contains the user's API key, hence the hint, which also says that
 * an empty field means trying it without a key. Outlook and Figma take Polish endings ("w
 * Outlooku", "w Figmie"), while Notion, Linear and OneDrive stay unchanged. "Mam zaznaczoną" fits
 * a user of either gender.
 */
export const messages: Catalog = {
  'mobile.plugin.signIn': 'Zaloguj się w {name} i zezwól na dostęp',
  'mobile.plugin.notion.tagline': 'Szukanie, czytanie i pisanie stron w Notion',
  'mobile.plugin.notion.description':
    'Agenci znajdują to, co zapisał Twój zespół, aktualizują strony i dodają nowe. Widzą to, co Ty widzisz w Notion.',
  'mobile.plugin.notion.signIn': 'Zaloguj się w Notion i wybierz obszar roboczy',
  'mobile.plugin.notion.summary':
    'Podsumuj, co zmieniło się w tym tygodniu w naszym obszarze Notion.',
  'mobile.plugin.notion.notes':
    'Zrób z moich dzisiejszych notatek stronę w Notion z listą kolejnych kroków.',
  'mobile.plugin.outlookMail.tagline': 'Czytanie, porządkowanie i pisanie poczty w Outlooku',
  'mobile.plugin.outlookMail.description':
    'Agenci przeglądają Twoją pocztę w Outlooku, przygotowują odpowiedzi i dbają o porządek w folderach. Przy pierwszym zadaniu agent poda Ci kod do zalogowania się w Microsoft.',
  'mobile.plugin.outlookMail.unread':
    'Które nieprzeczytane e-maile w Outlooku wymagają dziś odpowiedzi?',
  'mobile.plugin.outlookMail.draft':
    'Przygotuj uprzejme przypomnienie do e-maili, na które nikt nie odpowiedział.',
  'mobile.plugin.outlookCalendar.tagline': 'Przeglądanie i planowanie spotkań w Outlooku',
  'mobile.plugin.outlookCalendar.description':
    'Agenci wiedzą, kiedy masz czas, planują spotkania i ostrzegają, gdy się nakładają. Przy pierwszym zadaniu agent poda Ci kod do zalogowania się w Microsoft.',
  'mobile.plugin.outlookCalendar.week': 'Jak wygląda mój tydzień i kiedy znajdę czas na skupienie?',
  'mobile.plugin.outlookCalendar.overlaps':
    'Znajdź w Outlooku spotkania, które się nakładają, i zaproponuj nowe godziny.',
  'mobile.plugin.onedrive.tagline': 'Szukanie i czytanie plików w OneDrive',
  'mobile.plugin.onedrive.description':
    'Agenci szukają dokumentów w Twoim OneDrive i pracują z ich treścią. Przy pierwszym zadaniu agent poda Ci kod do zalogowania się w Microsoft.',
  'mobile.plugin.onedrive.find': 'Znajdź w OneDrive najnowszą wersję naszego cennika.',
  'mobile.plugin.linear.tagline': 'Szukanie, pisanie i aktualizowanie zgłoszeń w Linear',
  'mobile.plugin.linear.description':
    'Agenci wiedzą, nad czym pracuje Twój zespół, tworzą zgłoszenia z czatu i na bieżąco je aktualizują.',
  'mobile.plugin.linear.mine': 'Które z moich zgłoszeń w Linear mają termin w tym tygodniu?',
  'mobile.plugin.linear.file': 'Utwórz w Linear zgłoszenie błędu, który zaraz opiszę.',
  'mobile.plugin.sentry.tagline': 'Sprawdzanie błędów Twoich aplikacji',
  'mobile.plugin.sentry.description':
    'Agenci czytają błędy zapisane przez Sentry, znajdują ich wspólne cechy i proponują poprawkę.',
  'mobile.plugin.sentry.new': 'Jakie nowe błędy pojawiły się w Sentry od wczoraj?',
  'mobile.plugin.context7.tagline': 'Aktualna dokumentacja każdej biblioteki',
  'mobile.plugin.context7.description':
    'Agenci, którzy piszą kod, sprawdzają, jak działa biblioteka w używanej wersji, zamiast polegać na pamięci.',
  'mobile.plugin.context7.lookUp': 'Jak w najnowszym Node.js odczytać plik wiersz po wierszu?',
  'mobile.plugin.braveSearch.tagline': 'Wyszukiwanie stron, wiadomości, obrazów i miejsc',
  'mobile.plugin.braveSearch.description':
    'Agenci przeszukują internet dzięki niezależnemu indeksowi Brave. Potrzebny jest klucz API od Brave.',
  'mobile.plugin.braveSearch.news': 'Co prasa napisała w tym miesiącu o naszej firmie?',
  'mobile.plugin.firecrawl.tagline': 'Zamiana stron internetowych w tekst i tabele',
  'mobile.plugin.firecrawl.description':
    'Agenci czytają całe strony internetowe i zbierają z nich treść. Z własnym adresem z Firecrawl mogą więcej i częściej.',
  'mobile.plugin.firecrawl.address': 'Twój adres MCP',
  'mobile.plugin.firecrawl.addressHint':
    'Zawiera Twój klucz API. Zostaw to pole puste, aby wypróbować Firecrawl bez klucza.',
  'mobile.plugin.firecrawl.docs': 'Jak znaleźć swój adres',
  'mobile.plugin.firecrawl.prices': 'Porównaj w tabeli ceny z tych trzech stron internetowych.',
  'mobile.plugin.apify.tagline': 'Gotowe narzędzia, które zbierają dane z internetu',
  'mobile.plugin.apify.description':
    'Agenci wybierają spośród tysięcy narzędzi, które czytają media społecznościowe, mapy, sklepy i inne strony. Potrzebny jest token API od Apify.',
  'mobile.plugin.apify.token': 'Token API',
  'mobile.plugin.apify.reviews': 'Zbierz najnowsze opinie o naszej kawiarni i podsumuj je.',
  'mobile.plugin.googleCloud.tagline': 'Opieka nad Twoimi projektami w Google Cloud',
  'mobile.plugin.googleCloud.description':
    'Agenci korzystają z programu gcloud na komputerze Twojego serwera, z uprawnieniami zalogowanego tam konta.',
  'mobile.plugin.googleCloud.cost':
    'Który z naszych projektów w Google Cloud nie miał ostatnio żadnego ruchu?',
  'mobile.plugin.figma.tagline': 'Tworzenie na podstawie projektu otwartego w Figmie',
  'mobile.plugin.figma.description':
    'Agenci odczytują projekt otwarty w aplikacji Figma na komputerze, na którym działają.',
  'mobile.plugin.figma.build': 'Zbuduj stronę, którą mam zaznaczoną w Figmie.',
};
