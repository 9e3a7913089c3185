/*
 * Supplies the Turkish wording for linking a server to Bitwarden, Discord, GitHub, 1Password,
 * Slack and Telegram, and for the vault of logins, cards, contacts and API keys its agents can
 * use. A value is either a plain string or an object with one and other forms chosen by count.
 * Service-specific keys sit beside shared ones such as statusConnected and reconnect, so a shared
 * text must read correctly for different services. Braced names such as {host}, {workspace} and
 * {count} are literal here and need a value before display.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Both plural forms are identical because a Turkish noun stays singular after a number: a count of
 * 1 or 3 gives “1 sohbet” or “3 sohbet”. Case endings go on a following word, as in “{host}
 * üzerindeki”, since a suffix attached to a placeholder would have to change with the name's last
 * sounds. Same-named keys can differ in shape: connected is a string with {workspace} for Discord
 * and Slack, but a plural object with {count} for Telegram. Telegram also speaks of one agent for
 * all chats, whereas Discord and Slack have one per workspace, so their texts cannot be copied
 * across.
 */
export const messages: Catalog = {
  'mobile.server.connectors.bitwarden.title': 'Bitwarden',
  'mobile.server.connectors.bitwarden.summary': 'Sunucunun bilgisayarındaki Dovik’te bağlayın',
  'mobile.server.connectors.bitwarden.hostSummary':
    'Ajanlar Bitwarden’daki giriş bilgilerini kullansın',
  'mobile.server.connectors.bitwarden.description':
    '{host} üzerindeki ajanlar, Bitwarden’daki giriş bilgileriyle sitelerde oturum açabilir.',
  'mobile.server.connectors.bitwarden.howItWorks':
    'Bitwarden hesabınızın API anahtarını ve ana parolasını girin. Sonra {host}, ajanları için oturum açar.',
  'mobile.server.connectors.bitwarden.serverUrl': 'Sunucu adresi',
  'mobile.server.connectors.bitwarden.serverUrlHint':
    'Bunu yalnızca Bitwarden’da başka bir adresten oturum açıyorsanız değiştirin. {host} bu adrese ulaşabilmelidir.',
  'mobile.server.connectors.bitwarden.clientId': 'İstemci kimliği',
  'mobile.server.connectors.bitwarden.clientSecret': 'İstemci gizli anahtarı',
  'mobile.server.connectors.bitwarden.masterPassword': 'Ana parola',
  'mobile.server.connectors.bitwarden.keptHint':
    'Bu parolayı {host} saklar. Telefonunuza kaydedilmez.',
  'mobile.server.connectors.bitwarden.connect': 'Bağla',
  'mobile.server.connectors.bitwarden.connecting': 'Bağlanıyor…',
  'mobile.server.connectors.bitwarden.connectingBody': '{host} Bitwarden’a bağlanıyor.',
  'mobile.server.connectors.bitwarden.folderTitle': 'Klasör',
  'mobile.server.connectors.bitwarden.folderName': 'Dovik',
  'mobile.server.connectors.bitwarden.folderKind': 'Bitwarden kasanızdaki klasör',
  'mobile.server.connectors.bitwarden.folderFooter':
    'Ajanlar yalnızca bu klasördeki giriş bilgilerini kullanabilir.',
  'mobile.server.connectors.bitwarden.disconnect': 'Bitwarden bağlantısını kes',
  'mobile.server.connectors.bitwarden.disconnectTitle': 'Bitwarden bağlantısı kesilsin mi?',
  'mobile.server.connectors.bitwarden.disconnectBody':
    '{host} üzerindeki ajanlar artık Bitwarden’daki giriş bilgilerini kullanamayacak.',
  'mobile.server.connectors.discord.title': 'Discord',
  'mobile.server.connectors.discord.summary': 'Ajanlar Discord’da yanıt versin',
  'mobile.server.connectors.discord.description':
    'Ajanlar, Discord sunucularınızdaki mesajları yanıtlar.',
  'mobile.server.connectors.discord.connected': 'Bağlı: {workspace}',
  'mobile.server.connectors.discord.many': '{count} Discord sunucusu',
  'mobile.server.connectors.discord.attention': {
    one: '{count} Discord sunucusunda sorun var',
    other: '{count} Discord sunucusunda sorun var',
  },
  'mobile.server.connectors.discord.connect': 'Discord’u bağla',
  'mobile.server.connectors.discord.connectFooter':
    'Discord tarayıcınızda açılır. Orada bir Discord sunucusu seçince Dovik’e dönersiniz.',
  'mobile.server.connectors.discord.add': 'Başka bir Discord sunucusu bağla',
  'mobile.server.connectors.discord.limit':
    'En fazla {count} Discord sunucusu bağlayabilirsiniz. Yenisini eklemek için birinin bağlantısını kesin.',
  'mobile.server.connectors.discord.note':
    'Her Discord sunucusunda yanıt veren ayrı bir ajan vardır.',
  'mobile.server.connectors.discord.workspaceTitle': 'Discord sunucusu',
  'mobile.server.connectors.discord.workspaceDescription':
    'Ajanlar bu Discord sunucusundaki mesajları yanıtlar.',
  'mobile.server.connectors.discord.missingScopes':
    'Discord, Dovik’e gereken her şeye izin vermiyor: {scopes}. Bu Discord sunucusunu yeniden bağlayın.',
  'mobile.server.connectors.discord.retryAt':
    'Discord, Dovik’ten beklemesini istedi. Devam edeceği saat: {time}.',
  'mobile.server.connectors.discord.helpInvalidToken':
    'Discord artık bu bağlantıyı kabul etmiyor. Yeniden bağlayın.',
  'mobile.server.connectors.discord.helpSecretStorage':
    '{host} parolalarını sakladığı yeri açamıyor. Oradaki Dovik’i yeniden başlatın, sonra yeniden bağlayın.',
  'mobile.server.connectors.discord.helpRelay':
    '{host} şu anda Discord’dan mesaj almıyor. Yeniden bağlayın veya daha sonra tekrar deneyin.',
  'mobile.server.connectors.discord.orchestratorTitle': 'Yanıt veren ajanlar',
  'mobile.server.connectors.discord.orchestratorDescription':
    'Bu ajanlar Discord’dan gelen mesajları okur ve yanıtlar.',
  'mobile.server.connectors.discord.orchestratorNone':
    'Siz bir ajan ekleyene kadar Discord’dan gelen mesajları kimse yanıtlamaz.',
  'mobile.server.connectors.discord.addAgent': 'Yanıt verecek ajan ekle',
  'mobile.server.connectors.discord.agentPromptTitle': 'Yanıt verecek bir ajan eklensin mi?',
  'mobile.server.connectors.discord.agentPromptBody':
    '{workspace} bağlı ama orada henüz hiçbir ajan yanıt vermiyor.',
  'mobile.server.connectors.discord.disconnectTitle': '{workspace} bağlantısı kesilsin mi?',
  'mobile.server.connectors.discord.disconnectBody':
    '{host} üzerindeki ajanlar artık {workspace} mesajlarını yanıtlamayacak.',
  'mobile.server.connectors.discord.disconnectKept': 'Ajanlarınız sunucuda kalacak.',
  'mobile.server.connectors.discord.disconnectDeleted': 'Orada yanıt veren ajan da silinecek.',
  'mobile.server.connectors.discord.installFailed': 'Discord bağlanamadı. Tekrar deneyin.',
  'mobile.server.connectors.github.title': 'GitHub',
  'mobile.server.connectors.github.summary': 'Ajanlar depolarınızla çalışsın',
  'mobile.server.connectors.github.description':
    '{host} üzerindeki ajanlar GitHub depolarınızla çalışabilir.',
  'mobile.server.connectors.github.unavailable':
    'Bu sunucu GitHub’da oturum açamıyor. Oradaki Dovik’i güncelleyip tekrar deneyin.',
  'mobile.server.connectors.github.connect': 'GitHub’ı bağla',
  'mobile.server.connectors.github.codeTitle': 'Oturum açma kodu',
  'mobile.server.connectors.github.codeFooter': 'Bu kodu GitHub’da girin.',
  'mobile.server.connectors.github.copyAndOpen': 'Kodu kopyala ve GitHub’ı aç',
  'mobile.server.connectors.github.accountTitle': 'Hesap',
  'mobile.server.connectors.github.connectedAs': 'Bağlı hesap: {login}',
  'mobile.server.connectors.github.repositoriesTitle': 'Depolar',
  'mobile.server.connectors.github.repositoriesFooter':
    'Ajanlar yalnızca GitHub’da seçtiğiniz depoları kullanabilir.',
  'mobile.server.connectors.github.repositoriesLoading': 'Yükleniyor…',
  'mobile.server.connectors.github.repositoriesFailed': 'Depolar yüklenemedi',
  'mobile.server.connectors.github.chooseRepositories': 'GitHub’da depo seç',
  'mobile.server.connectors.github.filterLabel': 'Depo ara',
  'mobile.server.connectors.github.moreRepositories': {
    one: '{count} depo daha var, burada listelenmiyor.',
    other: '{count} depo daha var, burada listelenmiyor.',
  },
  'mobile.server.connectors.github.noRepositories': 'Henüz depo yok',
  'mobile.server.connectors.github.noMatch': '“{query}” ile eşleşen depo yok',
  'mobile.server.connectors.github.notConnected': 'Depoları görmek için GitHub’ı bağlayın.',
  'mobile.server.connectors.github.private': 'Özel',
  'mobile.server.connectors.github.expired': 'Oturumun süresi doldu',
  'mobile.server.connectors.github.expiredBody':
    'GitHub artık {login} hesabının oturumunu kabul etmiyor. Devam etmek için yeniden bağlayın.',
  'mobile.server.connectors.github.disconnect': 'GitHub bağlantısını kes',
  'mobile.server.connectors.github.disconnectTitle': 'GitHub bağlantısı kesilsin mi?',
  'mobile.server.connectors.github.disconnectBody':
    '{host} üzerindeki ajanlar artık {login} hesabının depolarını kullanamayacak.',
  'mobile.server.connectors.onePassword.title': '1Password',
  'mobile.server.connectors.onePassword.summary':
    'Ajanlar 1Password’deki giriş bilgilerini kullansın',
  'mobile.server.connectors.onePassword.description':
    '{host} üzerindeki ajanlar, 1Password’deki giriş bilgileriyle sitelerde oturum açabilir.',
  'mobile.server.connectors.onePassword.token': 'Token',
  'mobile.server.connectors.onePassword.tokenPlaceholder': 'Token’ı yapıştırın',
  'mobile.server.connectors.onePassword.howItWorks':
    '1Password’de, ajanların kullanabileceği kasalar için bir hizmet hesabı oluşturun ve token’ını buraya yapıştırın. Onu {host} saklar.',
  'mobile.server.connectors.onePassword.connect': 'Bağla',
  'mobile.server.connectors.onePassword.connecting': 'Bağlanıyor…',
  'mobile.server.connectors.onePassword.connectingBody': '{host} 1Password’e bağlanıyor.',
  'mobile.server.connectors.onePassword.vaultTitle': 'Kasalar',
  'mobile.server.connectors.onePassword.vaultFooter':
    'Ajanlar yalnızca bu kasalardaki giriş bilgilerini kullanabilir.',
  'mobile.server.connectors.onePassword.loginCount': {
    one: '{count} giriş bilgisi',
    other: '{count} giriş bilgisi',
  },
  'mobile.server.connectors.onePassword.disconnect': '1Password bağlantısını kes',
  'mobile.server.connectors.onePassword.disconnectTitle': '1Password bağlantısı kesilsin mi?',
  'mobile.server.connectors.onePassword.disconnectBody':
    '{host} üzerindeki ajanlar artık 1Password’deki giriş bilgilerini kullanamayacak.',
  'mobile.server.connectors.slack.title': 'Slack',
  'mobile.server.connectors.slack.summary': 'Ajanlar Slack’te yanıt versin',
  'mobile.server.connectors.slack.description':
    'Ajanlar, Slack çalışma alanlarınızdaki mesajları yanıtlar.',
  'mobile.server.connectors.slack.connected': 'Bağlı: {workspace}',
  'mobile.server.connectors.slack.many': '{count} çalışma alanı',
  'mobile.server.connectors.slack.attention': {
    one: '{count} çalışma alanında sorun var',
    other: '{count} çalışma alanında sorun var',
  },
  'mobile.server.connectors.slack.connect': 'Slack’i bağla',
  'mobile.server.connectors.slack.connectFooter':
    'Slack tarayıcınızda açılır. Orada bir çalışma alanı seçince Dovik’e dönersiniz.',
  'mobile.server.connectors.slack.add': 'Başka bir çalışma alanı bağla',
  'mobile.server.connectors.slack.limit':
    'Bir sunucuda en fazla {count} çalışma alanı olabilir. Yenisini eklemek için birinin bağlantısını kesin.',
  'mobile.server.connectors.slack.note': 'Her çalışma alanında yanıt veren ayrı bir ajan vardır.',
  'mobile.server.connectors.slack.workspaceTitle': 'Slack çalışma alanı',
  'mobile.server.connectors.slack.workspaceDescription':
    'Ajanlar bu çalışma alanındaki mesajları yanıtlar.',
  'mobile.server.connectors.slack.missingScopes':
    'Slack, Dovik’e gereken her şeye izin vermiyor: {scopes}. Bu çalışma alanını yeniden bağlayın.',
  'mobile.server.connectors.slack.retryAt':
    'Slack, Dovik’ten beklemesini istedi. Devam edeceği saat: {time}.',
  'mobile.server.connectors.slack.helpInvalidToken':
    'Slack artık bu bağlantıyı kabul etmiyor. Yeniden bağlayın.',
  'mobile.server.connectors.slack.helpSecretStorage':
    '{host} parolalarını sakladığı yeri açamıyor. Oradaki Dovik’i yeniden başlatın, sonra yeniden bağlayın.',
  'mobile.server.connectors.slack.helpRelay':
    '{host} şu anda Slack’ten mesaj almıyor. Yeniden bağlayın veya daha sonra tekrar deneyin.',
  'mobile.server.connectors.slack.orchestratorTitle': 'Yanıt veren ajanlar',
  'mobile.server.connectors.slack.orchestratorDescription':
    'Bu ajanlar Slack’ten gelen mesajları okur ve yanıtlar.',
  'mobile.server.connectors.slack.orchestratorNone':
    'Siz bir ajan ekleyene kadar Slack’ten gelen mesajları kimse yanıtlamaz.',
  'mobile.server.connectors.slack.addAgent': 'Yanıt verecek ajan ekle',
  'mobile.server.connectors.slack.agentPromptTitle': 'Yanıt verecek bir ajan eklensin mi?',
  'mobile.server.connectors.slack.agentPromptBody':
    '{workspace} bağlı ama orada henüz hiçbir ajan yanıt vermiyor.',
  'mobile.server.connectors.slack.disconnectTitle': '{workspace} bağlantısı kesilsin mi?',
  'mobile.server.connectors.slack.disconnectBody':
    '{host} üzerindeki ajanlar artık {workspace} mesajlarını yanıtlamayacak.',
  'mobile.server.connectors.slack.disconnectKept': 'Ajanlarınız sunucuda kalacak.',
  'mobile.server.connectors.slack.disconnectDeleted': 'Orada yanıt veren ajan da silinecek.',
  'mobile.server.connectors.slack.installFailed': 'Slack bağlanamadı. Tekrar deneyin.',
  'mobile.server.connectors.telegram.title': 'Telegram',
  'mobile.server.connectors.telegram.summary': 'Ajanlar Telegram’da yanıt versin',
  'mobile.server.connectors.telegram.description':
    'Bir ajan, Telegram sohbetlerinizdeki mesajları yanıtlar.',
  'mobile.server.connectors.telegram.connected': { one: '{count} sohbet', other: '{count} sohbet' },
  'mobile.server.connectors.telegram.attention': {
    one: '{count} sohbette sorun var',
    other: '{count} sohbette sorun var',
  },
  'mobile.server.connectors.telegram.linkTitle': 'Sohbet bağla',
  'mobile.server.connectors.telegram.linkAnother': 'Başka bir sohbet bağla',
  'mobile.server.connectors.telegram.linkFooter':
    'Telegram açılır. Orada tamamlayınca sohbet burada görünür.',
  'mobile.server.connectors.telegram.limit':
    'En fazla {count} sohbet bağlayabilirsiniz. Yenisini eklemek için birinin bağlantısını kesin.',
  'mobile.server.connectors.telegram.addToGroup': 'Bir gruba ekle',
  'mobile.server.connectors.telegram.openDirectChat': 'Doğrudan sohbet aç',
  'mobile.server.connectors.telegram.groupTitle': 'Telegram grubu',
  'mobile.server.connectors.telegram.groupDescription': 'Ajan bu gruptaki mesajları yanıtlar.',
  'mobile.server.connectors.telegram.directTitle': 'Doğrudan sohbet',
  'mobile.server.connectors.telegram.directDescription': 'Ajan bu sohbetteki mesajları yanıtlar.',
  'mobile.server.connectors.telegram.retryAt':
    'Telegram, Dovik’ten beklemesini istedi. Devam edeceği saat: {time}.',
  'mobile.server.connectors.telegram.helpRelay':
    '{host} şu anda Telegram’dan mesaj almıyor. Yeniden bağlayın veya daha sonra tekrar deneyin.',
  'mobile.server.connectors.telegram.helpRemoved':
    'Dovik bu sohbetten çıkarıldı. Bağlantısını buradan kesin veya yeniden bağlayın.',
  'mobile.server.connectors.telegram.helpError': 'Bu sohbet şu anda çalışmıyor. Yeniden bağlayın.',
  'mobile.server.connectors.telegram.orchestratorTitle': 'Yanıt veren ajan',
  'mobile.server.connectors.telegram.orchestratorDescription':
    'Tüm Telegram sohbetlerinde tek bir ajan yanıt verir.',
  'mobile.server.connectors.telegram.orchestratorNone':
    'Siz bir ajan ekleyene kadar Telegram’dan gelen mesajları kimse yanıtlamaz.',
  'mobile.server.connectors.telegram.addAgent': 'Yanıt verecek ajan ekle',
  'mobile.server.connectors.telegram.disconnectTitle': '{chat} bağlantısı kesilsin mi?',
  'mobile.server.connectors.telegram.disconnectBody':
    'Ajan artık {chat} mesajlarını yanıtlamayacak.',
  'mobile.server.connectors.telegram.disconnectKept': 'Ajanlarınız sunucuda kalacak.',
  'mobile.server.connectors.telegram.disconnectDeleted': 'Ajan da silinecek.',
  'mobile.server.connectors.onServer': '{name} sunucusunda',
  'mobile.server.connectors.notSetUp': 'Ayarlanmadı',
  'mobile.server.connectors.available': 'Kullanılabilir bağlayıcılar',
  'mobile.server.connectors.statusConnected': 'Bağlı',
  'mobile.server.connectors.statusAttention': 'Sizi bekliyor',
  'mobile.server.connectors.statusConnecting': 'Bağlanıyor',
  'mobile.server.connectors.statusPaused': 'Duraklatıldı',
  'mobile.server.connectors.statusExpired': 'Oturumun süresi doldu',
  'mobile.server.connectors.statusNotSetUp': 'Ayarlanmadı',
  'mobile.server.connectors.statusUnknown': 'Durum bilinmiyor',
  'mobile.server.connectors.localOnly': 'Yalnızca bilgisayarda',
  'mobile.server.connectors.readFailed': 'Bu bağlayıcı yüklenemedi',
  'mobile.server.connectors.unavailable':
    'Bağlayıcıları yalnızca bu sunucunun sahipleri ve yöneticileri yönetebilir.',
  'mobile.server.connectors.unsupported':
    'Bu bağlayıcıyı kullanmak için bu sunucudaki Dovik’i güncelleyin.',
  'mobile.server.connectors.actionFailed': '{name} bunu yapamadı. Tekrar deneyin.',
  'mobile.server.connectors.openFailed': 'Bu sayfa açılamadı. Tekrar deneyin.',
  'mobile.server.connectors.notInBrowser':
    '{name} bağlantısı için telefonunuzdaki Dovik uygulamasını kullanın. Tarayıcıda çalışmayabilir.',
  'mobile.server.connectors.rowAction': '{action}: {name}',
  'mobile.server.connectors.answerMessages': 'Mesajları yanıtla',
  'mobile.server.connectors.reconnect': 'Yeniden bağla',
  'mobile.server.connectors.disconnect': 'Bağlantıyı kes',
  'mobile.server.connectors.noAgent': 'Ajan yok',
  'mobile.server.connectors.broken': 'Ajanlar şu anda burada yanıt veremiyor.',
  'mobile.server.connectors.unanswered': 'Burada henüz hiçbir ajan yanıt vermiyor.',
  'mobile.server.connectors.addAgent': 'Ajan ekle',
  'mobile.server.connectors.later': 'Daha sonra',
  'mobile.server.vault.description':
    '{host} üzerindeki ajanlar burada sakladıklarınızı kullanabilir, örneğin oturum açmak veya ödeme yapmak için.',
  'mobile.server.vault.loadFailed': 'Kasa yüklenemedi',
  'mobile.server.vault.statusUnavailable':
    '{host} kasası kullanılamıyor. Oradaki Dovik’i yeniden başlatıp tekrar deneyin.',
  'mobile.server.vault.statusUnreadable':
    '{host} kasasını okuyamıyor. Kasayı sunucunun bilgisayarındaki Dovik’te açın.',
  'mobile.server.vault.unavailable':
    'Kasayı yalnızca bu sunucunun sahipleri ve yöneticileri yönetebilir.',
  'mobile.server.vault.unsupported': 'Kasasını kullanmak için bu sunucudaki Dovik’i güncelleyin.',
  'mobile.server.vault.empty': 'Burada henüz bir şey yok',
  'mobile.server.vault.gone': 'Bu artık kasada yok.',
  'mobile.server.vault.addedBy': 'Ekleyen: {name}',
  'mobile.server.vault.logins': 'Giriş bilgileri',
  'mobile.server.vault.addLogin': 'Giriş bilgisi ekle',
  'mobile.server.vault.newLogin': 'Yeni giriş bilgisi',
  'mobile.server.vault.cards': 'Kartlar',
  'mobile.server.vault.addCard': 'Kart ekle',
  'mobile.server.vault.newCard': 'Yeni kart',
  'mobile.server.vault.cardEnding': 'Sonu {last4} olan kart',
  'mobile.server.vault.cardSummary': 'Sonu {last4} · Son kullanma: {date}',
  'mobile.server.vault.contacts': 'Kişiler',
  'mobile.server.vault.addContact': 'Kişi ekle',
  'mobile.server.vault.newContact': 'Yeni kişi',
  'mobile.server.vault.contactUntitled': 'Adsız kişi',
  'mobile.server.vault.apiKeys': 'API anahtarları',
  'mobile.server.vault.addApiKey': 'API anahtarı ekle',
  'mobile.server.vault.newApiKey': 'Yeni API anahtarı',
  'mobile.server.vault.apiKeysFooter':
    '{host} üzerindeki ajanlar bu anahtarları komutlarında kullanabilir.',
  'mobile.server.vault.import': 'CSV dosyasından içe aktar',
  'mobile.server.vault.importing': 'İçe aktarılıyor…',
  'mobile.server.vault.importFooter':
    'Giriş bilgilerinizi içeren bir CSV dosyası seçin. {host} dosyayı okur ve ekleyebildiklerini ekler.',
  'mobile.server.vault.importResult': 'İçe aktarılan: {imported}. Atlanan: {skipped}.',
  'mobile.server.vault.importReadFailed': 'Bu dosya okunamadı. Başka bir dosya seçin.',
  'mobile.server.vault.importNotUtf8':
    'Bu dosyadaki bazı harfler okunamıyor. “CSV UTF-8” olarak kaydedip yeniden seçin.',
  'mobile.server.vault.importTooLarge':
    'Bu dosya {host} için çok büyük. Daha küçük dosyalara bölün.',
  'mobile.server.vault.importFailed': 'Dosya içe aktarılamadı. Tekrar deneyin.',
  'mobile.server.vault.importCut':
    'İçe aktarma sırasında bağlantı koptu. Tekrar denemeden önce hangi giriş bilgilerinin eklendiğini kontrol edin.',
  'mobile.server.vault.website': 'Web sitesi',
  'mobile.server.vault.websiteHint': 'Ajanlar bu giriş bilgisini yalnızca bu sitede kullanır.',
  'mobile.server.vault.username': 'Kullanıcı adı',
  'mobile.server.vault.password': 'Parola',
  'mobile.server.vault.notes': 'Notlar',
  'mobile.server.vault.label': 'Etiket',
  'mobile.server.vault.nameOnCard': 'Kart üzerindeki ad',
  'mobile.server.vault.cardNumber': 'Kart numarası',
  'mobile.server.vault.expMonth': 'Ay',
  'mobile.server.vault.expMonthPlaceholder': 'AA',
  'mobile.server.vault.expYear': 'Yıl',
  'mobile.server.vault.expYearPlaceholder': 'YYYY',
  'mobile.server.vault.securityCode': 'Güvenlik kodu',
  'mobile.server.vault.secretSaved': 'Kayıtlı. Değiştirmek için yenisini girin.',
  'mobile.server.vault.secretSavedShort': 'Kayıtlı',
  'mobile.server.vault.secretHint':
    'Bu gizli bilgiyi {host} saklar. Değiştirebilirsiniz ama yeniden göremezsiniz.',
  'mobile.server.vault.billingContact': 'Fatura adresi',
  'mobile.server.vault.billingNone': 'Yok',
  'mobile.server.vault.fillSites': 'Bu kartın kullanılacağı siteler',
  'mobile.server.vault.fillSitesFooter':
    'Ajanlar kartı bu sitelerde girebilir. Kaldırmak için bir siteye dokunun.',
  'mobile.server.vault.removeSite': 'Kaldır: {site}',
  'mobile.server.vault.fullName': 'Ad soyad',
  'mobile.server.vault.address': 'Adres',
  'mobile.server.vault.address2': 'Adres, 2. satır',
  'mobile.server.vault.postalCode': 'Posta kodu',
  'mobile.server.vault.city': 'Şehir',
  'mobile.server.vault.region': 'Eyalet veya bölge',
  'mobile.server.vault.country': 'Ülke',
  'mobile.server.vault.countryNone': 'Ülke yok',
  'mobile.server.vault.countryName.AT': 'Avusturya',
  'mobile.server.vault.countryName.AU': 'Avustralya',
  'mobile.server.vault.countryName.BE': 'Belçika',
  'mobile.server.vault.countryName.CA': 'Kanada',
  'mobile.server.vault.countryName.CH': 'İsviçre',
  'mobile.server.vault.countryName.DE': 'Almanya',
  'mobile.server.vault.countryName.DK': 'Danimarka',
  'mobile.server.vault.countryName.ES': 'İspanya',
  'mobile.server.vault.countryName.FR': 'Fransa',
  'mobile.server.vault.countryName.GB': 'Birleşik Krallık',
  'mobile.server.vault.countryName.IE': 'İrlanda',
  'mobile.server.vault.countryName.IT': 'İtalya',
  'mobile.server.vault.countryName.JP': 'Japonya',
  'mobile.server.vault.countryName.NL': 'Hollanda',
  'mobile.server.vault.countryName.PL': 'Polonya',
  'mobile.server.vault.countryName.SE': 'İsveç',
  'mobile.server.vault.countryName.US': 'Amerika Birleşik Devletleri',
  'mobile.server.vault.phone': 'Telefon',
  'mobile.server.vault.email': 'E-posta',
  'mobile.server.vault.variableName': 'Ad',
  'mobile.server.vault.variableNamePlaceholder': 'MY_API_KEY',
  'mobile.server.vault.variableNameHint': 'Büyük harf, rakam ve “_” kullanın. Bir harfle başlayın.',
  'mobile.server.vault.apiKey': 'Anahtar',
  'mobile.server.vault.addConfirm': 'Ekle',
  'mobile.server.vault.addFailed': 'Kasaya eklenemedi. Tekrar deneyin.',
  'mobile.server.vault.saveFailed': 'Değişiklikleriniz kaydedilemedi. Tekrar deneyin.',
  'mobile.server.vault.delete': 'Sil',
  'mobile.server.vault.deleteTitle': 'Kasadan silinsin mi?',
  'mobile.server.vault.deleteBody':
    '{host} üzerindeki ajanlar artık kullanamayacak. Bu işlem geri alınamaz.',
  'mobile.server.vault.deleteConfirm': 'Sil',
};
