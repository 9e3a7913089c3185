/*
 * Supplies the Turkish wording for signing in on the phone, by emailed code or by scanning a QR
 * code shown on a computer, along with the camera permission, profile and session messages around
 * it. Each key maps to one plain string, and the object does no formatting itself: {time}, {email}
 * and {code} stay as literal text until a value is put in their place. Progress is told through
 * sets of keys for one action, such as send, sending and codeSent, or resend, resendIn and
 * resending, so texts in a set should keep the same vocabulary.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Two kinds of code share the word “kod”, so similar keys are not interchangeable:
 * email.error.codeExpired tells the user to request another code, while error.codeExpired sends
 * them to the computer to create one. deliveryUnconfirmed quotes the button text of checkDelivery,
 * “Yeniden kontrol et”, and both must change together or the instruction names a button that isn't
 * there. Placeholder names must survive translation exactly; with time set to 0:30, resendIn reads
 * “Yeni kod gönder (0:30)”. The limit of 80 characters and the JPEG, PNG and WebP list are fixed
 * in the text, so they do not follow a change to the actual checks.
 */
export const messages: Catalog = {
  'mobile.auth.email.title': 'E-postayla oturum açın',
  'mobile.auth.email.description':
    'Size bir kod göndeririz, parolaya gerek kalmaz. Hesabınız yoksa yeni bir hesap da açılır.',
  'mobile.auth.email.label': 'E-posta adresiniz',
  'mobile.auth.email.placeholder': 'ad@example.com',
  'mobile.auth.email.send': 'Kod gönder',
  'mobile.auth.email.sending': 'Kod gönderiliyor…',
  'mobile.auth.email.checkDelivery': 'Yeniden kontrol et',
  'mobile.auth.email.checkAgainIn': 'Yeniden kontrol et ({time})',
  'mobile.auth.email.tryAgainIn': 'Tekrar dene ({time})',
  'mobile.auth.email.useQrCode': 'Bunun yerine kod tara',
  'mobile.auth.email.codeTitle': 'Gelen kutunuza bakın',
  'mobile.auth.email.codeSent': '{email} adresine bir kod gönderdik. Gelmesi bir dakika sürebilir.',
  'mobile.auth.email.codeLabel': 'E-postadaki kod',
  'mobile.auth.email.codeResent': 'Yeni kod yolda.',
  'mobile.auth.email.developmentCode': 'Geliştirme kodu: {code}',
  'mobile.auth.email.verifying': 'Oturumunuz açılıyor…',
  'mobile.auth.email.verified': 'Oturumunuz açıldı',
  'mobile.auth.email.resend': 'Yeni kod gönder',
  'mobile.auth.email.resendIn': 'Yeni kod gönder ({time})',
  'mobile.auth.email.resending': 'Yeni kod gönderiliyor…',
  'mobile.auth.email.sendNewCode': 'Yeni kod gönder',
  'mobile.auth.email.changeEmail': 'Başka bir adres kullan',
  'mobile.auth.email.error.codeExpired': 'Bu kodun süresi doldu. Yeni bir kod isteyin.',
  'mobile.auth.email.error.codeIncorrect': 'Bu kod doğru değil. E-postanıza bakıp tekrar deneyin.',
  'mobile.auth.email.error.deliveryUnconfirmed':
    'Kodun gönderildiğinden emin değiliz. Devam etmek için “Yeniden kontrol et” seçeneğine dokunun.',
  'mobile.auth.email.error.invalidEmail': 'Geçerli bir e-posta adresi girin.',
  'mobile.auth.email.error.sendFailed': 'Kod gönderilemedi. Tekrar deneyin.',
  'mobile.auth.email.error.tooManyAttempts': 'Çok fazla yanlış kod girildi. Yeni bir kod isteyin.',
  'mobile.auth.email.error.verifyFailed': 'Kod kontrol edilemedi. Tekrar deneyin.',
  'mobile.auth.email.error.wait': 'Az önce bir kod istediniz. Biraz bekleyip tekrar deneyin.',
  'mobile.auth.error.accountServiceUnreachable':
    'Dovik’e ulaşılamadı. İnternet bağlantınızı kontrol edip tekrar deneyin.',
  'mobile.auth.error.alreadySignedIn':
    'Bu telefonda zaten oturum açık. Devam etmek için uygulamayı kapatıp yeniden açın.',
  'mobile.auth.error.codeExpired':
    'Bu kodun süresi dolmuş veya daha önce kullanılmış. Bilgisayarınızda yeni bir kod oluşturun.',
  'mobile.auth.error.codeOutdated':
    'Bu kod, Dovik’in eski bir sürümünden geliyor. Bilgisayarınızdaki Dovik’i güncelleyip yeni bir kod oluşturun.',
  'mobile.auth.error.connectionInProgress':
    'Oturumunuz zaten açılıyor. Bitmesi için biraz bekleyin.',
  'mobile.auth.error.desktopSession':
    'Bu bilgisayarın oturumunu, o bilgisayardaki Dovik’ten kapatın.',
  'mobile.auth.error.desktopUnreachable':
    'Bilgisayarınıza ulaşılamadı. Bu telefonu aynı ağa bağlayıp tekrar deneyin.',
  'mobile.auth.error.disconnectFailed': 'Bu cihazın oturumu kapatılamadı. Tekrar deneyin.',
  'mobile.auth.error.invalidCode':
    'Bununla telefon bağlanamaz. Dovik’in bilgisayarınızda gösterdiği kodu veya bağlantıyı kullanın.',
  'mobile.auth.error.nameLength': 'En fazla 80 görünür karakterden oluşan bir ad girin.',
  'mobile.auth.error.photoConflict':
    'Profiliniz aynı anda başka bir yerde değiştirildi. Tekrar deneyin.',
  'mobile.auth.error.photoInvalid':
    'Bu fotoğraf kullanılamıyor. Bir JPEG, PNG veya WebP resmi seçin.',
  'mobile.auth.error.photoTooLarge': 'Bu fotoğraf çok büyük. Daha küçük bir fotoğraf seçin.',
  'mobile.auth.error.profileSaveFailed': 'Profiliniz kaydedilemedi. Tekrar deneyin.',
  'mobile.auth.error.revokePreviousFailed':
    'Burada daha önce kullanılan hesabın oturumu kapatılamadı. İnternet bağlantınızı kontrol edip tekrar deneyin.',
  'mobile.auth.error.sessionEnded': 'Oturumunuz kapatıldı. Devam etmek için yeniden oturum açın.',
  'mobile.auth.error.sessionsLoadFailed': 'Cihazlarınız yüklenemedi. Tekrar deneyin.',
  'mobile.auth.error.signOutUnconfirmed': 'Oturumunuzun kapatıldığı doğrulanamadı. Tekrar deneyin.',
  'mobile.auth.error.tooManyChanges':
    'Profilinizi art arda birçok kez değiştirdiniz. Biraz bekleyip tekrar deneyin.',
  'mobile.auth.error.useSignOut':
    'Bu, elinizdeki telefon. Çıkmak için “Oturumu kapat” seçeneğini kullanın.',
  'mobile.auth.error.verifyFailed': 'Hesabınız kontrol edilemedi. Tekrar deneyin.',
  'mobile.auth.scanQrCode': 'QR kodu tara',
  'mobile.auth.signIn.subtitle': 'Nasıl oturum açmak istediğinizi seçin.',
  'mobile.auth.signIn.emailButton': 'E-postayla kod al',
  'mobile.auth.signIn.helpTitle': 'QR kodu nerede?',
  'mobile.auth.signIn.helpStep1': '1. Bilgisayarınızda Dovik’i açın.',
  'mobile.auth.signIn.helpStep2': '2. Telefon bağlama seçeneğini seçin.',
  'mobile.auth.signIn.helpStep3': '3. Görünen kodu tarayın.',
  'mobile.auth.camera.title': 'Dovik’in kamerayı kullanmasına izin verin',
  'mobile.auth.camera.pairingReason':
    'Kamera, bilgisayarınızdaki QR kodunu okur. Hiçbir şey kaydedilmez.',
  'mobile.auth.camera.invitationReason':
    'Kamera, davetinizin QR kodunu okur. Hiçbir şey kaydedilmez.',
  'mobile.auth.camera.blocked': 'Kamera Dovik için kapalı. Ayarlardan izin verip geri dönün.',
  'mobile.auth.camera.allow': 'Kameraya izin ver',
  'mobile.auth.camera.openSettings': 'Ayarları aç',
  'mobile.auth.scanner.scanAgain': 'Yeniden tara',
  'mobile.auth.scanner.connecting': 'Kod bulundu. Oturumunuz açılıyor…',
  'mobile.auth.scanner.connectFailed': 'Bağlanılamadı',
  'mobile.auth.scanner.connectFallback': 'Bilgisayarınızda yeni bir kod oluşturup yeniden tarayın.',
  'mobile.auth.scanner.cameraFailed':
    'Kamera açılamadı. Kamerayı kullanan diğer uygulamaları kapatıp yeniden tarayın.',
  'mobile.auth.scanner.scanInvitation': 'Kamerayı davetinizin QR koduna tutun.',
  'mobile.auth.scanner.keepCentered': 'Kodu çerçevenin içinde tutun',
  'mobile.auth.scanner.readingInvitation': 'Davet okunuyor…',
};
