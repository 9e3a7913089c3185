/*
 * Polish fallback-style texts for broad kinds of failure, such as expired sign-in, missing
 * permission, network trouble, timeouts and lack of space. They carry no placeholders, so a caller
 * needs to know nothing beyond the kind of error to show one.
 */
import type { Catalog } from '../catalog';

/**
 * Some texts are narrower than their keys: conflict speaks of a name already taken, and notFound
 * of a file that is gone, so they mislead when used for other conflicts or missing things.
 * filePermission is about the application's access to a file, whereas permission is about the
 * user's own rights and refers them to the server owner. storage means lack of space; a location
 * that cannot be written to belongs to readOnly.
 */
export const messages: Catalog = {
  'error.kind.auth': 'Twoje logowanie straciło ważność. Zaloguj się ponownie, aby kontynuować.',
  'error.kind.conflict': 'Ta nazwa jest już zajęta. Wybierz inną.',
  'error.kind.filePermission':
    'Aplikacja nie może użyć tego pliku. Sprawdź jego uprawnienia i spróbuj ponownie.',
  'error.kind.network':
    'Połączenie nie powiodło się. Sprawdź połączenie z internetem i spróbuj ponownie.',
  'error.kind.notFound': 'Tego pliku już tu nie ma. Wybierz inny.',
  'error.kind.permission': 'Nie masz do tego uprawnień. Poproś o dostęp właściciela serwera.',
  'error.kind.rateLimit': 'To było zbyt wiele naraz. Odczekaj minutę i spróbuj ponownie.',
  'error.kind.readOnly': 'W tym miejscu nie można niczego zapisać. Wybierz inne.',
  'error.kind.service': 'Usługa ma chwilowy problem. Spróbuj ponownie za kilka minut.',
  'error.kind.storage': 'Brakuje miejsca. Usuń coś i spróbuj ponownie.',
  'error.kind.timeout': 'To trwało zbyt długo. Sprawdź połączenie z internetem i spróbuj ponownie.',
};
