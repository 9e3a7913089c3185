/*
 * Polish texts for provider downloads and updates, with the two labels of a confirmation.
 */
import type { Catalog } from '../catalog';

/**
 * Stopped and failed downloads have separate texts although both advise trying again. The confirm
 * entries are bare labels without a full stop, unlike the sentences above them.
 */
export const messages: Catalog = {
  'status.provider.downloadStopped': 'Pobieranie zatrzymane. Spróbuj ponownie.',
  'status.provider.downloadFailed': 'Pobieranie nie powiodło się. Spróbuj ponownie.',
  'status.provider.updateWaiting': 'Aktualizacja zacznie się po zakończeniu bieżącej odpowiedzi.',
  'status.provider.confirmContinue': 'Kontynuuj',
  'status.provider.confirmCancel': 'Anuluj',
};
