/*
 * Gives the Spanish texts a page shows in place of content that is out of reach, forbidden, broken
 * or gone.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * "failed" invites another try; "gone" doesn't, since trying again brings nothing back.
 */
export const messages: Catalog = {
  'mobile.page.away': 'Este servidor no está conectado. Conéctate a él para ver esto.',
  'mobile.page.refused':
    'Tu rol en este servidor no permite esto, o hay que actualizar Dovik en él.',
  'mobile.page.adminsOnly':
    'Solo los propietarios y administradores de este servidor pueden cambiar esto.',
  'mobile.page.failed': 'No se pudo cargar esta página. Inténtalo de nuevo.',
  'mobile.page.partFailed': 'Esto no se puede mostrar.',
  'mobile.page.gone': 'Esto ya no existe.',
};
