/*
 * Gives the Portuguese notices for a page that cannot be loaded, shown in part or changed.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The refused text names two causes, role or outdated server, so it must not blame just one.
 */
export const messages: Catalog = {
  'mobile.page.away': 'Este servidor não está conectado. Conecte-se a ele para ver isto.',
  'mobile.page.refused':
    'Sua função neste servidor não permite isto, ou o Dovik dele precisa de uma atualização.',
  'mobile.page.adminsOnly': 'Só proprietários e admins deste servidor podem alterar isto.',
  'mobile.page.failed': 'Não foi possível carregar esta página. Tente novamente.',
  'mobile.page.partFailed': 'Não é possível mostrar isto.',
  'mobile.page.gone': 'Isto não existe mais.',
};
