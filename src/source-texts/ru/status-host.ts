/*
 * Supplies the Russian text for opening and closing WebRTC access to a host, and for changes to
 * its registration, key and identity data.
 */
import type { Catalog } from '../catalog';

/**
 * starting and stopping describe work under way and end in an ellipsis; ready and private are the
 * finished states they lead to. keyRotated also states that paired devices stay paired, so that
 * sentence holds just as long as a key change leaves pairings intact.
 */
export const messages: Catalog = {
  'status.host.registered': 'Этот Dovik зарегистрирован для доступа по WebRTC.',
  'status.host.keyRotated': 'Ключ сервера изменён. Привязанные устройства остаются привязанными.',
  'status.host.identityUpdated': 'Данные сервера обновлены.',
  'status.host.starting': 'Включение доступа по WebRTC…',
  'status.host.ready': 'Этот Dovik готов к подключениям по WebRTC.',
  'status.host.stopping': 'Закрытие доступа к этому Dovik…',
  'status.host.private': 'Доступ к этому Dovik закрыт.',
};
