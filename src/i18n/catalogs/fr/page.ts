/*
 * Explains in French why a page or a piece of it can't be shown. Only the failed text suggests
 * trying again; partFailed concerns one element, and gone means it no longer exists.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.page.away': 'Ce serveur n’est pas connecté. Connectez-vous-y pour afficher cette page.',
  'mobile.page.refused':
    'Votre rôle sur ce serveur ne le permet pas, ou Dovik doit y être mis à jour.',
  'mobile.page.adminsOnly': 'Cette page est réservée aux propriétaires et admins de ce serveur.',
  'mobile.page.failed': 'Impossible de charger cette page. Réessayez.',
  'mobile.page.partFailed': 'Impossible d’afficher cet élément.',
  'mobile.page.gone': 'Cet élément n’existe plus.',
};
