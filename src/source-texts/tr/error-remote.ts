/*
 * Turkish sentences for failures between the phone app and a remote server: account sign-in,
 * invites, pairing, connection setup, file transfer and sessions. The object holds no logic: a
 * translator from `createTranslate` looks a key up here first and takes the English text when the
 * key is absent. Most entries state what happened and then what the reader can do, so the closing
 * words carry meaning: `Tekrar deneyin` asks to repeat the action, `Yeniden bağlanın` to connect
 * again, and `oturum açın` to sign in. Changing one for another sends the reader to a different
 * remedy.
 */
import type { Catalog } from '../catalog';

/**
 * Wording follows what the reader sees rather than the key: `desktop`, `host` and `server` keys
 * all speak of `sunucu`, the account side is `hesap` or `hesap hizmeti`, and `signal` keys mostly
 * speak of `bağlantı hizmeti`. Every entry is a plain string, so no plural form is chosen, not
 * even for `{seconds}`: with `seconds: 5`, `signalRateLimited` reads "5 saniye sonra", and Turkish
 * keeps the noun unchanged after a number. `{status}` stands after `kod:` so that it needs no case
 * ending. A misspelt placeholder name would stay visible in braces, because values are matched by
 * exact name.
 */
export const messages: Catalog = {
  'error.remote.accountAuthRequired': 'Sunucularınızı görmek için hesabınızda oturum açın.',
  'error.remote.accountSessionEnded': 'Hesap oturumunuz sona erdi. Yeniden oturum açın.',
  'error.remote.accountSessionInactive':
    'Bu telefonda oturumunuz artık açık değil. Devam etmek için yeniden oturum açın.',
  'error.remote.appInBackground':
    'Uygulama arka plandayken bağlantı duraklar. Devam etmek için uygulamayı açın.',
  'error.remote.attachmentBusy':
    'Başka bir dosya hâlâ gönderiliyor. Bitmesini bekleyip tekrar deneyin.',
  'error.remote.attachmentConnectionChanged':
    'Gönderim tamamlanmadan bağlantı değişti. Tekrar deneyin.',
  'error.remote.attachmentConnectionClosed':
    'Dosyanın tamamı gitmeden bağlantı kapandı. Tekrar deneyin.',
  'error.remote.attachmentRejected':
    'Sunucu dosyayı kabul etmedi. Tekrar deneyin veya başka bir dosya seçin.',
  'error.remote.attachmentTooLarge':
    'Bu dosya gönderilemeyecek kadar büyük. Daha küçük bir dosya seçin.',
  'error.remote.browserViewChanged':
    'Bu arada başka bir tarayıcı sekmesi açıldı. Bunu yeniden açın.',
  'error.remote.browserViewNotConnected':
    'Tarayıcı henüz bağlı değil. Biraz bekleyip tekrar deneyin.',
  'error.remote.channelBackpressure':
    'Bağlantı şu anda çok yavaş. Daha hızlı bir ağda tekrar deneyin.',
  'error.remote.channelDeleteUnsupported':
    'Bu sunucu henüz kanal silemiyor. Sunucuyu güncelleyip tekrar deneyin.',
  'error.remote.channelNotOpen': 'Sunucu bağlantısı henüz hazır değil. Biraz sonra tekrar deneyin.',
  'error.remote.channelsUnsupported':
    'Bu sunucuda henüz kanal özelliği yok. Kullanmak için sunucuyu güncelleyin.',
  'error.remote.connectionDropped':
    'Bağlantının karşı ucu değişti, uygulama da güvenlik için bağlantıyı kapattı. Yeniden bağlanın.',
  'error.remote.connectionReplaced':
    'Bu bağlantının yerini daha yeni bir bağlantı aldı. Tekrar deneyin.',
  'error.remote.connectionStepFailed': 'Bağlanırken bir sorun oluştu.',
  'error.remote.dataBeforeAuth':
    'Sunucu, kimliğini kanıtlamadan veri gönderdi; uygulama da bağlantıyı kapattı. Yeniden bağlanın.',
  'error.remote.dataChannelFailed': 'Sunucu bağlantısının bir bölümü koptu. Yeniden bağlanın.',
  'error.remote.desktopDidNotConnect':
    'Sunucu zamanında bağlanmadı. Çalıştığını kontrol edip tekrar deneyin.',
  'error.remote.desktopIdentityNotVerified':
    'Sunucu kimliğini kanıtlayamadığı için uygulama bağlanmadı. Sahibinden kontrol etmesini isteyin.',
  'error.remote.desktopOffline':
    'Sunucu çevrimdışı. Açık olduğunu ve internete bağlı olduğunu kontrol edin.',
  'error.remote.desktopRequestTimeout': 'Sunucu çok geç yanıt verdi. Tekrar deneyin.',
  'error.remote.desktopRestoreNeeded':
    'Uygulama arka plandayken bağlantı sona erdi. Yeniden bağlanın.',
  'error.remote.directoryTimeout':
    'Hesabınıza ulaşmak çok uzun sürdü. İnternet bağlantınızı kontrol edip tekrar deneyin.',
  'error.remote.directoryUnreachable':
    'Hesabınıza ulaşılamıyor. İnternet bağlantınızı kontrol edip tekrar deneyin.',
  'error.remote.downloadDamaged': 'Dosya bozuk geldi. Yeniden indirin.',
  'error.remote.downloadIncomplete': 'Dosyanın bir bölümü eksik. Yeniden indirin.',
  'error.remote.downloadIncompleteRetry': 'İndirme tamamlanmadan durdu. Tekrar deneyin.',
  'error.remote.downloadTimeout': 'İndirme çok uzun sürdü. Daha hızlı bir ağda tekrar deneyin.',
  'error.remote.downloadTooLarge':
    'Bu dosya indirilemeyecek kadar büyük. Daha küçük bir dosya isteyin.',
  'error.remote.eventStreamGap':
    'Sunucudan gelen bazı güncellemeler kayboldu. Hepsini görmek için yeniden bağlanın.',
  'error.remote.formUnavailable': 'Bu soru kapandı, artık yanıtlamanız gerekmiyor.',
  'error.remote.historyRefreshFailed': 'Son mesajlar yüklenemedi. Görmek için kanalı yeniden açın.',
  'error.remote.hostBusy': 'Sunucu başka bağlantılarla meşgul. Bir dakika sonra tekrar deneyin.',
  'error.remote.hostConnectionOffline':
    'Sunucuyla açık bir bağlantı yok. Bağlantı gelince tekrar deneyin.',
  'error.remote.hostNotRegistered':
    'Bu sunucu uzaktan erişim için ayarlanmamış. Orada uzaktan erişimi açıp tekrar deneyin.',
  'error.remote.hostOffline': 'Sunucuya ulaşılamıyor. Çalıştığını kontrol edin.',
  'error.remote.hostOtherAccount':
    'Bu sunucu başka bir hesaba ait. Kullanmak için o hesapla oturum açın.',
  'error.remote.hostRefused':
    'Sunucu bağlantıyı reddetti (kod: {status}). Daha sonra tekrar deneyin.',
  'error.remote.hostSessionActive':
    'Sunucuda hâlâ açık başka bir oturum var. Onu orada kapatıp tekrar deneyin.',
  'error.remote.iceDisconnected': 'Sunucu bağlantısı kesildi. İnternet bağlantınızı kontrol edin.',
  'error.remote.iceFailed':
    'Ağınız, uygulamanın sunucuya ulaşmasına izin vermiyor. Başka bir Wi-Fi ağını veya mobil veriyi deneyin.',
  'error.remote.inviteAlreadyUsed': 'Bu davet daha önce kullanılmış. Yeni bir davet isteyin.',
  'error.remote.inviteFingerprintMismatch':
    'Bu davet, sunucunun kimliğiyle uyuşmuyor. Yeni bir davet isteyin.',
  'error.remote.inviteHostKeyMissing': 'Bu davet eksik. Yeni bir davet isteyin.',
  'error.remote.inviteKeyConflict':
    'Bu sunucunun kimliği, son kullanımınızdan bu yana değişti. Katılmadan önce sahibine sorun.',
  'error.remote.inviteNotFound': 'Bu davet yok veya artık geçerli değil. Yeni bir davet isteyin.',
  'error.remote.inviteOtherService':
    'Bu davet başka bir hesap hizmetine ait. Kabul etmek için orada oturum açın.',
  'error.remote.malformedEvent':
    'Sunucu, bu uygulamanın okuyamadığı bir güncelleme gönderdi. Uygulamayı güncelleyip yeniden bağlanın.',
  'error.remote.memberLimitReached': 'Bu sunucu dolu. Sahibinden size yer açmasını isteyin.',
  'error.remote.membershipEnded':
    'Artık bu sunucunun üyesi değilsiniz. Sahibinden yeni bir davet isteyin.',
  'error.remote.mobileUpdateRequired':
    'Bu uygulama ile bu sunucu birlikte çalışmıyor. İkisini de güncelleyip yeniden bağlanın.',
  'error.remote.operationFailed': 'Bir sorun oluştu. Tekrar deneyin.',
  'error.remote.pairedIdentityChanged':
    'Eşlediğiniz sunucunun kimliği değişti. Bu telefonu yeniden eşleyin.',
  'error.remote.permanentInviteNoEmail':
    'Kalıcı davetler e-postayla gönderilemez. Bunun yerine bağlantısını paylaşın.',
  'error.remote.preferencesUnreadable':
    'Bu telefondaki sunucu ayarları okunamıyor. Uygulamayı yeniden başlatıp tekrar deneyin.',
  'error.remote.relayUnavailable':
    'Şu anda sunucuya ulaşan bir yol yok. Birkaç dakika sonra tekrar deneyin.',
  'error.remote.remoteNotConfigured':
    'Bu hesap hizmetinde uzaktan erişim ayarlanmamış. Hizmeti yöneten kişiye sorun.',
  'error.remote.requestFailedStatus': 'İstek yerine getirilemedi (kod: {status}). Tekrar deneyin.',
  'error.remote.requestNotSent': 'İstek gönderilemedi. Tekrar deneyin.',
  'error.remote.selectedServerOffline': 'Bu sunucu bağlı değil. Bağlantı gelince tekrar deneyin.',
  'error.remote.selfHostedInviteNoEmail':
    'Bu hesap hizmeti e-posta göndermiyor. Bunun yerine davetin bağlantısını paylaşın.',
  'error.remote.serverConnectionReplaced':
    'Uygulama, sunucuyla daha yeni bir bağlantıya geçti. Tekrar deneyin.',
  'error.remote.serverDisconnected': 'Sunucu bağlantısı kapandı. Tekrar deneyin.',
  'error.remote.serverRequestFailed': 'Sunucu bunu yapamadı. Tekrar deneyin.',
  'error.remote.serviceRequestFailed': 'Hesap hizmeti bunu yapamadı. Tekrar deneyin.',
  'error.remote.sessionEnded': 'Bu sunucudaki oturumunuz sona erdi. Yeniden bağlanın.',
  'error.remote.sessionInvalid': 'Bu sunucudaki oturumunuz geçerli değil. Yeniden bağlanın.',
  'error.remote.sessionNotActive': 'Bu sunucudaki oturumunuz artık etkin değil. Yeniden bağlanın.',
  'error.remote.signalClosed':
    'Sunucu yanıt vermeden bağlantı hizmeti bağlantıyı kesti. Biraz sonra tekrar deneyin.',
  'error.remote.signalInvalidMessage':
    'Bağlantı hizmeti bu uygulamayı anlamadı. Uygulamayı güncelleyip tekrar deneyin.',
  'error.remote.signalOffline':
    'Bağlantı hizmetine şu anda ulaşılamıyor. Bir dakika sonra tekrar deneyin.',
  'error.remote.signalPermissionDenied': 'Bu sunucuya erişiminiz yok. Sahibinden davet isteyin.',
  'error.remote.signalProtocolError':
    'Bu uygulama ile bağlantı hizmeti birlikte çalışmıyor. Uygulamayı güncelleyip tekrar deneyin.',
  'error.remote.signalRateLimited':
    'Çok fazla bağlanma denemesi yapıldı. Sıradaki deneme {seconds} saniye sonra başlayacak.',
  'error.remote.signalRefused': 'Bağlantı hizmeti bağlantıyı reddetti. Daha sonra tekrar deneyin.',
  'error.remote.taskHistoryRefreshFailed':
    'Görev değiştirildi ama mesajları yüklenemedi. Görmek için kanalı yeniden açın.',
  'error.remote.ticketInvalid': 'Bu bağlantı için verilen izin geçerli değil. Yeniden bağlanın.',
  'error.remote.ticketInvalidOrExpired':
    'Bu bağlantı için verilen izin artık geçerli değil. Yeniden bağlanın.',
  'error.remote.tooManyConnections':
    'Bu sunucuyu aynı anda çok fazla cihaz kullanıyor. Birinin bağlantısını kesip tekrar deneyin.',
  'error.remote.tooManyDownloads': 'Çok fazla indirme sürüyor. Biri bitince tekrar deneyin.',
  'error.remote.uploadCancelled':
    'Yüklemeyi durdurdunuz. Hazır olduğunuzda dosyayı yeniden gönderin.',
  'error.remote.uploadTimeout':
    'Dosyanın gönderilmesi çok uzun sürdü. Daha hızlı bir ağda tekrar deneyin.',
  'error.remote.webRtcConnectionFailed': 'Sunucuya bağlanılamadı. Tekrar deneyin.',
};
