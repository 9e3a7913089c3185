/*
 * Gives the Turkish wording for someone who opens a link on the phone: an invitation, a shared
 * agent, the pairing of a computer, or an app to read about. It is a flat table from message key
 * to text, which the index of this language passes on under the name link.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * {origin} stands after a colon because Turkish endings change with the word before them, so none
 * can be fixed to an inserted value. The pairing description must keep its condition: the phone
 * signs in with the account of the computer that made the link, so one should go on only if that
 * computer is one's own.
 */
export const messages: Catalog = {
  'mobile.link.connectFailed':
    'Bağlanılamadı. Bilgisayarınızdaki Dovik’ten yeni bir kod veya bağlantı alın.',
  'mobile.link.invite.signInTitle': 'Davetlisiniz',
  'mobile.link.invite.signInDescription': 'Daveti görmek ve sunucuya katılmak için oturum açın.',
  'mobile.link.invite.cancel': 'Şimdi değil',
  'mobile.link.template.signInTitle': 'Sizin için bir ajan',
  'mobile.link.template.signInDescription': 'Paylaşılan ajanı görmek ve eklemek için oturum açın.',
  'mobile.link.template.error.unsupported':
    'Paylaşılan ajanları eklemek için bu sunucudaki Dovik’i güncelleyin.',
  'mobile.link.pairing.title': 'Bilgisayarınızı bağlayın',
  'mobile.link.pairing.description':
    'Bu bağlantı, telefonunuzda bağlantıyı oluşturan bilgisayarın hesabıyla oturum açar. Yalnızca o bilgisayar sizinse devam edin.',
  'mobile.link.pairing.alreadySignedIn':
    'Bu telefonda zaten oturum açık. Bu bağlantıyı kullanmak için önce oturumu kapatın, sonra bağlantıyı yeniden açın.',
  'mobile.link.pairing.accountService':
    'Bu bağlantı başka bir hesap hizmeti kullanıyor: {origin}. Yalnızca ona güveniyorsanız devam edin.',
  'mobile.link.pairing.connect': 'Bağla',
  'mobile.link.plugin.title': 'Ajanlarınız için bir uygulama',
  'mobile.link.plugin.description': 'Hakkındaki bilgileri tarayıcınızda okuyabilirsiniz.',
  'mobile.link.plugin.view': 'Tarayıcıda gör',
  'mobile.link.plugin.openFailed': 'Tarayıcınız açılamadı. Tekrar deneyin.',
  'mobile.link.unavailable.title': 'Bu bağlantı çalışmıyor',
  'mobile.link.unavailable.description':
    'Eksik veya eski olabilir. Yeni bir bağlantı isteyip onu açın.',
};
