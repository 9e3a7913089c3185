/*
 * Carries the Turkish texts for sharing something from the phone with an agent: reading the
 * content, choosing a server and an agent, then sending. The extension entries cover a shorter
 * path with its own progress and result texts. The two footers promise opposite things: the main
 * one says that nothing goes out until the user sends it from the chat, the extension one that it
 * goes to the agent at once, so they can't be swapped.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Inserted values never take a suffix. {end} follows "Bitiş:" because a time would need a
 * different ending for each hour, 08:00’e but 09:00’a; likewise 25 MB as {limit} gives "Sınır: 25
 * MB." The failed and unconfirmed texts differ on purpose: the first invites another try, the
 * second asks the user to look in the chat first, since the message may already have arrived and
 * would then be sent twice.
 */
export const messages: Catalog = {
  'mobile.share.signInTitle': 'Paylaşmak için oturum açın',
  'mobile.share.signInDescription':
    'Bilgisayarınızdaki Dovik’te görünen QR kodunu tarayın. Sonra paylaştığınız içeriği alacak ajanı seçebilirsiniz.',
  'mobile.share.reading': 'Paylaştığınız içerik okunuyor…',
  'mobile.share.readFailed': 'Dovik paylaştığınız içeriği okuyamıyor. Yeniden paylaşın.',
  'mobile.share.nothingToSend': 'Burada paylaşılacak bir şey yok.',
  'mobile.share.content': 'Paylaşılacaklar',
  'mobile.share.message': 'Mesaj',
  'mobile.share.messagePlaceholder': 'Mesaj ekleyin',
  'mobile.share.messageHint': 'Ajan bunu, paylaştığınız içerikle birlikte alır.',
  'mobile.share.footer':
    'Sohbet açılır, içerik mesaj alanında hazır bekler. Siz göndermeden hiçbir şey gönderilmez.',
  'mobile.share.replaced': 'Yeni bir şey paylaştınız, buradakinin yerini o aldı.',
  'mobile.share.tooLarge': 'Çok büyük. Sınır: {limit}.',
  'mobile.share.unreadable': 'Bu dosya okunamıyor.',
  'mobile.share.unsupported': 'Bu tür dosyalar gönderilemez.',
  'mobile.share.serverLabel': 'Sunucu',
  'mobile.share.serverRow': 'Sunucu: {name}',
  'mobile.share.switchServer': 'Sunucu seçin',
  'mobile.share.noServers': 'Henüz sunucu yok',
  'mobile.share.noServersBody': 'Önce bir sunucu ekleyin, sonra yeniden paylaşın.',
  'mobile.share.waiting': '{server} bağlı değil. Gönderdikleriniz bağlantı gelince iletilir.',
  'mobile.share.spendCapReached':
    '{server} harcama sınırına ulaştı, ajanları şu anda yanıt vermiyor.',
  'mobile.share.quietHours':
    '{server} sessiz saatlerde. Bitiş: {end}. Ajanları daha geç yanıt verebilir.',
  'mobile.share.lastUsed': 'Son kullanılan',
  'mobile.share.recent': 'Yakın zamanda',
  'mobile.share.allAgents': 'Tüm ajanlar',
  'mobile.share.search': 'Ajan ara',
  'mobile.share.noMatches': '“{query}” ile eşleşen ajan yok',
  'mobile.share.noOtherAgents': 'Başka ajan yok',
  'mobile.share.noAgents': 'Ajan yok',
  'mobile.share.shortcutAgentGone': 'O ajan artık burada değil. Başka bir ajan seçin.',
  'mobile.share.chooseAgent': 'Ajan seçin',
  'mobile.share.action': '{name} ile paylaş',
  'mobile.share.extension.openApp': 'Paylaşmayı bitirmek için Dovik’i açın.',
  'mobile.share.extension.send': 'Gönder',
  'mobile.share.extension.sending': '{name} ajanına gönderiliyor…',
  'mobile.share.extension.sent': '{name} ajanına gönderildi',
  'mobile.share.extension.failed': 'Gönderilemedi. Tekrar deneyin.',
  'mobile.share.extension.unconfirmed':
    'Ulaşıp ulaşmadığı belli değil. Yeniden göndermeden önce sohbete bakın.',
  'mobile.share.extension.footer': 'Bu, ajana hemen gönderilir.',
};
