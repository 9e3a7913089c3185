/*
 * Holds the Dutch texts for a marketplace list or agent that fails to load.
 */
import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'error.marketplace.catalogLoadFailed': 'Kan de marketplace niet laden. Probeer het opnieuw.',
  'error.marketplace.templateUnreadable':
    'Kan deze agent niet laden uit de marketplace. Misschien staat hij er niet meer.',
};
