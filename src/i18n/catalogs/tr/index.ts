/*
 * The style of the Turkish texts.
 *
 * Tone: a helpful colleague. The user is "siz" (deneyin, seçin), never "sen"; short sentences; no "lütfen".
 * Buttons, menus: bare imperative (Kaydet, Sil, Tekrar dene). Titles, labels: sentence case, no full stop.
 * Asking: "Bu kayıt silinsin mi?" Then what it does: "Bu işlem geri alınamaz." Then "Sil".
 * A question that asks before something is done tells what follows in the future ("silinecek"). Labels avoid
 * nouns in -ma, -me, which also read "don’t …".
 * Failing: passive, "Ad kaydedilemedi. Tekrar deneyin." Gone: "Bu rutin artık yok." Nothing: "Henüz rutin yok".
 * Hints for screen readers: present tense, "İş akışını açar".
 * Too old: "Rolleri kullanmak için bu sunucudaki Dovik’i güncelleyin."
 * Marks: ’ “ ” …; %{n} with the sign in front; one blank after a colon. Dovik’in, Dovik’i, Dovik’te.
 * No suffix ever stands on a placeholder: a noun carries it ("{name} adlı ajanı") or a colon stands before it.
 * After a number the noun stays singular: "3 mesaj", so both plural forms are mostly the same.
 * A limit is "en fazla 3"; "en çok" only compares. Titles about an agent: "Konular · {name}".
 * On the phone one "dokunur", only on a computer one "basar". A caption under a setting is a whole sentence.
 *
 * One word for each thing:
 * - server: sunucu. computer: bilgisayar. cloud server: bulut sunucusu. device: cihaz. host: ana makine.
 * - agent: ajan. lead agent: lider ajan. colleague: ekip arkadaşı. chat: sohbet. thread: konu. channel: kanal.
 * - section: bölüm. message: mesaj. reply: yanıt. reaction: tepki. file: dosya. picture: resim. photo: fotoğraf.
 * - waiting message: bekleyen mesaj. queue: sıra. turn: yanıt. task: görev. step: adım. plan: plan.
 * - request: istek. question: soru. approval: onay. Allow: İzin ver. Approve: Onayla. Deny, Decline: Reddet.
 * - take over: devral. hand back: geri ver. browser profile: tarayıcı profili. tab: sekme.
 * - routine: rutin. schedule: zamanlama. trigger: tetikleyici. workflow: iş akışı. run: çalıştırma.
 * - memory: bellek kaydı; as a title, Bellek. instructions: talimatlar. skill: beceri. tool: araç.
 * - app: uygulama. connector: bağlayıcı. marketplace: pazar yeri. template: şablon. shared agent: paylaşılan
 *   ajan.
 * - provider: sağlayıcı (endpoint: özel sağlayıcı). reasoning effort: akıl yürütme. backup model: yedek model.
 * - runtime: çalışma ortamı. argument: argüman. MCP sunucusu, webhook, token, API anahtarı.
 * - access: erişim. permission: izin. workspace: çalışma alanı. shared folder, table: ortak klasör, ortak tablo.
 * - owner: sahip. admin: yönetici. member: üye. role: rol. invitation: davet. pair: eşle. pairing link: eşleme
 *   bağlantısı.
 * - vault: kasa. login: giriş bilgisi. sign in, out: oturum aç, oturumu kapat. card: kart. contact: kişi.
 * - usage: kullanım. usage limit: kullanım sınırı. spend cap: harcama sınırı. quiet hours: sessiz saatler.
 *   mute: sessize al.
 * - site: site. storage: depolama. export: dışa aktar. import: içe aktar. transfer: taşı. backup: yedek.
 * - delete: sil. remove: kaldır. clear: temizle. discard: (değişiklikleri) sil. keep: kalsın. archive:
 *   arşivle. restore: geri yükle.
 * - hide, show again: gizle, yeniden göster. pin, unpin: sabitle, sabitlemeyi kaldır. turn on, off: aç, kapat.
 * - install: kur (never "yükle", which is upload and load). update: güncelle. refresh: yenile.
 * - connected: bağlı. online: çevrimiçi. offline: çevrimdışı. working: çalışıyor. waiting: bekliyor.
 *   paused: duraklatıldı. failed: başarısız. done: tamamlandı.
 */

export { messages as agent } from './agent';
export { messages as app } from './app';
export { messages as auth } from './auth';
export { messages as browser } from './browser';
export { messages as channel } from './channel';
export { messages as chat } from './chat';
export { messages as common } from './common';
export { messages as computer } from './computer';
export { messages as connectors } from './connectors';
export { messages as format } from './format';
export { messages as home } from './home';
export { messages as language } from './language';
export { messages as link } from './link';
export { messages as liveActivity } from './live-activity';
export { messages as mailbox } from './mailbox';
export { messages as marketplace } from './marketplace';
export { messages as onboarding } from './onboarding';
export { messages as page } from './page';
export { messages as personal } from './personal';
export { messages as plugin } from './plugin';
export { messages as providers } from './providers';
export { messages as search } from './search';
export { messages as server } from './server';
export { messages as settings } from './settings';
export { messages as share } from './share';
export { messages as shared } from './shared';
export { messages as start } from './start';
export { messages as thread } from './thread';
export { messages as uiBlock } from './ui-block';
export { messages as voice } from './voice';
export { messages as workflow } from './workflow';
export { messages as workspace } from './workspace';
