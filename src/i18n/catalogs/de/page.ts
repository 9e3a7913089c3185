/*
 * Supplies the German texts a page shows when its content can't be displayed or changed, as one
 * flat map from message key to finished sentence, with no placeholders to fill.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The entries separate causes that call for different reactions, so their wording shouldn't be
 * merged: being disconnected asks the user to connect, a failed load asks for another try, and
 * something that is gone offers no retry. The refusal text names two possible causes, the user's
 * role or an outdated server, because it doesn't claim to know which one applies.
 */
export const messages: Catalog = {
  'mobile.page.away': 'Dieser Server ist nicht verbunden. Verbinde dich mit ihm, um das zu sehen.',
  'mobile.page.refused':
    'Deine Rolle auf diesem Server erlaubt das nicht, oder Dovik braucht dort ein Update.',
  'mobile.page.adminsOnly': 'Das können nur Inhaber und Admins dieses Servers ändern.',
  'mobile.page.failed': 'Diese Seite konnte nicht geladen werden. Versuche es erneut.',
  'mobile.page.partFailed': 'Das kann nicht angezeigt werden.',
  'mobile.page.gone': 'Das gibt es nicht mehr.',
};
