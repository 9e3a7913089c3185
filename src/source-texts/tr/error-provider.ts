/*
 * Holds the Turkish wording for errors about AI providers, from setup to a failed answer. The
 * texts cover custom providers and the model lists of their servers, downloads and their checks,
 * limits on what may be entered in the settings, command line tools that are missing, outdated or
 * busy, and signing in. Many carry values such as a provider, a host or an HTTP status, which are
 * taken out of the English message and filled in here by name. Some end with a further message
 * that is translated on its own first.
 */
import type { Catalog } from '../catalog';

/**
 * Placeholder names must be those of the English text, but their order is free: English texts
 * alone are matched against, these are only filled in. No placeholder carries a Turkish ending,
 * because endings follow the vowels of the word before them; a noun takes it instead, as in
 * "{host} adresindeki". {reason} and {detail} are looked up as messages and may span lines; other
 * values, such as {provider}, are inserted as they stand. Commands in backticks are typed by the
 * user and stay untranslated. Minimum versions are part of the text, while {version} is the one
 * found.
 */
export const messages: Catalog = {
  'error.provider.mcpConfig':
    'Dovik, araçlarını Codex’e ekleyemedi. Codex’in config.toml dosyasının geçerli ve değiştirilebilir olduğunu kontrol edip Dovik’i yeniden başlatın.',
  'error.provider.computerUseConfig':
    'Dovik, bilgisayar kullanımını Codex’e ekleyemedi. Codex’in config.toml dosyasının geçerli ve değiştirilebilir olduğunu kontrol edip Dovik’i yeniden başlatın. Onsuz devam etmek için ajanın ayarlarından bilgisayar kullanımını kapatın.',
  'error.provider.codexUnresponsive':
    'Codex yanıt vermeyi kesti, Dovik de onu kapattı. Tekrar deneyin.',
  'error.provider.acpUnresponsive':
    'Zamanında yanıt vermediği için {provider} kapatıldı. Tekrar deneyin.',
  'error.provider.acpMcpNotLoaded':
    'Dovik araçları {provider} içinde yüklenmedi; bu yüzden bu ajan onları kullanamıyor ve ekip arkadaşlarına ulaşamıyor. Oradaki ekibiniz yerel MCP sunucularını engelliyor olabilir. Ekibin bir yöneticisinden bunlara izin vermesini isteyip tekrar deneyin.',
  'error.provider.endpointsReadOnly':
    'Kayıtlı özel sağlayıcılar okunamıyor veya Dovik’in daha yeni bir sürümüyle kaydedilmiş. Değiştirmek için Dovik’i güncelleyin.',
  'error.provider.endpointNoSecureStorage':
    'Bu bilgisayarda API anahtarını veya üstbilgileri güvenle saklayacak bir yer yok. Onları kaldırın ya da bunlara ihtiyaç duymayan bir özel sağlayıcı kullanın.',
  'error.provider.endpointDuplicate':
    'Bu sağlayıcı kimliğiyle kayıtlı bir özel sağlayıcı zaten var. Önce onu kaldırın veya başka bir kimlik kullanın.',
  'error.provider.endpointNotSaved':
    'Bu özel sağlayıcı artık kayıtlı değil. Listeyi yenileyip tekrar deneyin.',
  'error.provider.endpointKeyForNewAddress':
    'Adresin ana makinesi veya bağlantı noktası değişti. Kayıtlı bilgilerin yeni adrese gitmemesi için API anahtarını ve üstbilgileri yeniden girin.',
  'error.provider.endpointSecretUnreadable':
    'Bu bilgisayar, kayıtlı API anahtarını ve üstbilgileri okuyamıyor. Yeniden girin.',
  'error.provider.discoveryTimeout':
    'Zamanında yanıt vermeyen adres: {host}. Sunucunun çalıştığını kontrol edip tekrar deneyin.',
  'error.provider.discoveryUnreachable':
    'Dovik şu adrese bağlanamadı: {host}. Adresi ve sunucunun çalıştığını kontrol edin.',
  'error.provider.discoveryRedirect':
    '{host} adresindeki sunucu başka bir adrese yönlendiriyor. Son adresi girin.',
  'error.provider.discoveryRefused':
    '{host} adresindeki sunucu isteği reddetti. API anahtarını ve üstbilgileri kontrol edin.',
  'error.provider.discoveryHttp':
    '{host} adresindeki sunucu HTTP {status} yanıtını verdi. Adresi kontrol edip tekrar deneyin.',
  'error.provider.discoveryTooLarge':
    '{host} adresinden gelen model listesi çok büyük. Modelleri kendiniz girin.',
  'error.provider.discoveryInvalid':
    '{host} adresindeki sunucu, OpenAI ile uyumlu bir model listesi göndermedi. Adresi kontrol edin.',
  'error.provider.detectionSettingsReadOnly':
    'Algılama ayarları okunamıyor veya Dovik’in daha yeni bir sürümüyle kaydedilmiş. Değiştirmek için Dovik’i güncelleyin.',
  'error.provider.detectionEntryInvalid':
    'İçinde parola olmayan bir http:// veya https:// adresi ya da bir klasörün tam yolunu girin.',
  'error.provider.detectionEntriesTooMany':
    'Çok fazla adres ve klasör var. Bazılarını kaldırıp yeniden kaydedin.',
  'error.provider.credentialFileUnreadable':
    'Bu sağlayıcının oturum dosyası okunamıyor. Sağlayıcıda yeniden oturum açın.',
  'error.provider.credentialFileTooLarge':
    'Bu sağlayıcının oturum dosyası çok büyük. Sağlayıcıda yeniden oturum açın.',
  'error.provider.archiveSpecialFile':
    'İndirilen dosyada bir bağlantı veya özel dosya olduğu için Dovik onu kurmadı. Yeniden indirin.',
  'error.provider.archiveUnsafePath':
    'İndirilen pakette yolu güvenli olmayan bir dosya var, bu yüzden Dovik onu kurmadı. Yeniden indirin.',
  'error.provider.runtimeSpecialFile':
    'Kurulu çalışma ortamında bir bağlantı veya özel dosya var. Kaldırıp yeniden indirin.',
  'error.provider.codexArchivePath':
    'İndirilen Codex paketinde beklenmeyen bir dosya var. Yeniden indirin.',
  'error.provider.codexVersionUnexpected':
    'İndirilen Codex paketinin sürümü beklenen sürüm değil. Yeniden indirin.',
  'error.provider.claudeArchivePath':
    'İndirilen Claude paketinde beklenmeyen bir dosya var. Yeniden indirin.',
  'error.provider.claudePackageMismatch':
    'İndirilen Claude paketi beklenen paket değil. Yeniden indirin.',
  'error.provider.claudeChecksum': 'İndirilen Claude paketi bozuk. Yeniden indirin.',
  'error.provider.claudeLicenseChecksum':
    'İndirilen Claude paketinin lisans dosyası bozuk. Yeniden indirin.',
  'error.provider.opencodeArchivePath':
    'İndirilen OpenCode paketinde beklenmeyen bir dosya var. Yeniden indirin.',
  'error.provider.opencodePackageMismatch':
    'İndirilen OpenCode paketi beklenen paket değil. Yeniden indirin.',
  'error.provider.opencodeChecksum': 'İndirilen OpenCode paketi bozuk. Yeniden indirin.',
  'error.provider.opencodeLicenseChecksum':
    'İndirilen OpenCode paketinin lisans dosyası bozuk. Yeniden indirin.',
  'error.provider.grokChecksum': 'İndirilen Grok paketi bozuk. Yeniden indirin.',
  'error.provider.grokLicenseChecksum':
    'İndirilen Grok paketinin lisans dosyası bozuk. Yeniden indirin.',
  'error.provider.grokNoticesChecksum':
    'İndirilen Grok paketinin bildirimler dosyası bozuk. Yeniden indirin.',
  'error.provider.bunArchivePath':
    'İndirilen Bun paketinde beklenmeyen bir dosya var. Yeniden indirin.',
  'error.provider.bunPackageMismatch':
    'İndirilen Bun paketi beklenen paket değil. Yeniden indirin.',
  'error.provider.bunChecksum': 'İndirilen Bun paketi bozuk. Yeniden indirin.',
  'error.provider.bunLicenseChecksum':
    'İndirilen Bun paketinin lisans dosyası bozuk. Yeniden indirin.',
  'error.provider.bunxDamaged': 'Bun’ın paket başlatıcısı eksik veya bozuk. Bun’ı yeniden indirin.',
  'error.provider.releaseSourcesUnreachable':
    'Dovik yeni sağlayıcı sürümlerini arayamadı. İnternet bağlantısını kontrol edip tekrar deneyin.',
  'error.provider.runtimesUnsupported':
    'Dovik bu sistemde sağlayıcı çalışma ortamlarını indiremiyor.',
  'error.provider.closing': 'Dovik kapanıyor. Devam etmek için yeniden açın.',
  'error.provider.removeWhileOn':
    'Önce bu sağlayıcıyı kapatın, sonra indirilen dosyalarını kaldırın.',
  'error.provider.removeWhileDownloading': 'İndirme bitene kadar bekleyin, sonra kaldırın.',
  'error.provider.removeIncomplete':
    'Başka bir program bu CLI’ın dosyalarını kullanıyor. O programı kapatıp tekrar deneyin.',
  'error.provider.removeDownloadsFailed':
    'İndirilen şu CLI’lar kaldırılamadı: {providers}. Bunları kullanan programları kapatıp tekrar deneyin.',
  'error.provider.cliOverride':
    'Bu CLI’ın yolu elle ayarlanmış. O yolu kaldırıp Dovik’te güncelleyin.',
  'error.provider.runtimeUpdateIncomplete':
    'Çalışma ortamının güncellemesi tamamlanmadı. Tekrar deneyin.',
  'error.provider.downloadHttp':
    'Çalışma ortamı indirilemedi (HTTP {status}). Daha sonra tekrar deneyin.',
  'error.provider.downloadNoData': 'İndirilen çalışma ortamı boş çıktı. Tekrar deneyin.',
  'error.provider.downloadSize':
    'İndirilen çalışma ortamının boyutu beklendiği gibi değil. Yeniden indirin.',
  'error.provider.downloadIntegrity':
    'İndirilen çalışma ortamı güvenlik denetiminden geçemedi. Yeniden indirin.',
  'error.provider.runtimeReplacing':
    'Dovik’in başka bir kopyası bu çalışma ortamını kuruyor. Bitmesini bekleyip tekrar deneyin.',
  'error.provider.runtimeFilesInUse':
    'Başka bir program bu çalışma ortamının dosyalarını kullanıyor. O programı kapatıp yeniden kurun.',
  'error.provider.metadataHttp':
    'Çalışma ortamının ayrıntıları yüklenemedi (HTTP {status}). Daha sonra tekrar deneyin.',
  'error.provider.metadataIntegrity':
    'Çalışma ortamının ayrıntıları güvenlik denetiminden geçemedi. Tekrar deneyin.',
  'error.provider.diskSpace':
    'Bu sağlayıcı için yeterli boş disk alanı yok. Yer açıp tekrar deneyin.',
  'error.provider.unexpectedVersion':
    'Çalışma ortamı beklenmeyen bir sürüm bildiriyor. Yeniden indirin.',
  'error.provider.metadataNoData': 'Çalışma ortamının ayrıntıları boş geldi. Tekrar deneyin.',
  'error.provider.metadataTooLarge':
    'Çalışma ortamının ayrıntıları çok büyük. Daha sonra tekrar deneyin.',
  'error.provider.requestFailed': 'Dovik şu adresi yükleyemedi: {url}. {reason}',
  'error.provider.installRecordMismatch':
    'Çalışma ortamı, kurulum kaydıyla uyuşmuyor. Yeniden indirin.',
  'error.provider.runtimeChecksum':
    'Bu sağlayıcının çalışma ortamı dosyaları bozuk. Yeniden indirin.',
  'error.provider.codexReleaseShape':
    'Dovik, Codex sürümlerinin listesini okuyamıyor. Dovik’i güncelleyip tekrar deneyin.',
  'error.provider.codexReleaseNoDownload':
    'Codex sürümünde, Dovik’in bu bilgisayar için denetleyebileceği bir indirme yok.',
  'error.provider.claudeReleaseShape':
    'Dovik, Claude sürümlerinin listesini okuyamıyor. Dovik’i güncelleyip tekrar deneyin.',
  'error.provider.grokReleaseVersion':
    'Dovik, Grok’un sürüm numarasını okuyamıyor. Dovik’i güncelleyip tekrar deneyin.',
  'error.provider.blockedListShape':
    'Dovik, engellenen sürümlerin listesini okuyamıyor. Dovik’i güncelleyip tekrar deneyin.',
  'error.provider.releaseNoDownload':
    '{name} sürümünde Dovik’in denetleyebileceği bir indirme yok.',
  'error.provider.releaseSizeUnknown':
    'Sürümün indirme boyutu belirtilmemiş. Daha sonra tekrar deneyin.',
  'error.provider.releaseMetadataNotObject':
    'Sürümün ayrıntıları okunamıyor. Daha sonra tekrar deneyin.',
  'error.provider.releaseCheckHttp':
    'Dovik yeni sürüm olup olmadığına bakamadı (HTTP {status}). Daha sonra tekrar deneyin.',
  'error.provider.releaseMetadataTooLarge':
    'Sürümün ayrıntıları çok büyük. Daha sonra tekrar deneyin.',
  'error.provider.idInvalid':
    'Sağlayıcı kimliğinde yalnızca küçük harf, rakam, `-` ve `_` bulunabilir.',
  'error.provider.baseUrlInvalid': 'Temel URL bir web adresi değil. Kontrol edip yeniden kaydedin.',
  'error.provider.baseUrlProtocol': 'Temel URL http:// veya https:// ile başlamalı.',
  'error.provider.baseUrlCredentials':
    'Temel URL’de kullanıcı adı veya parola bulunamaz. Bunları bir üstbilgiye yazın.',
  'error.provider.modelsRequired': 'En az bir model ekleyin.',
  'error.provider.modelsTooMany': 'Çok fazla model var. Bazılarını kaldırıp yeniden kaydedin.',
  'error.provider.modelIdCharacter':
    'Bir model kimliğinde izin verilmeyen bir karakter var. Kimlikleri kontrol edip yeniden kaydedin.',
  'error.provider.modelIdDuplicate': 'İki modelin kimliği aynı. Birini değiştirin.',
  'error.provider.contextWindowInvalid':
    'Bir modelin bağlam penceresi tam sayı olmalı: en az {min}, en fazla {max} token.',
  'error.provider.headersTooMany': 'Çok fazla üstbilgi var. Bazılarını kaldırıp yeniden kaydedin.',
  'error.provider.headerNameCharacter':
    'Bir üstbilgi adında HTTP’nin izin vermediği bir karakter var. Adları kontrol edip yeniden kaydedin.',
  'error.provider.headerNameTooLong': 'Bir üstbilgi adı çok uzun. Kısaltıp yeniden kaydedin.',
  'error.provider.headerNameDuplicate': 'İki üstbilginin adı aynı. Birini değiştirin.',
  'error.provider.headerValueInvalid':
    'Bir üstbilgi değeri eksik veya çok uzun. Değerleri kontrol edip yeniden kaydedin.',
  'error.provider.headerValueMissing': '{name} üstbilgisinin değerini girin.',
  'error.provider.apiKeyTooLong':
    'API anahtarı çok uzun. Yalnızca anahtarı kopyaladığınızdan emin olun.',
  'error.provider.localOnly':
    'Sağlayıcılar yalnızca ajanların çalıştığı bilgisayarda değiştirilebilir.',
  'error.provider.keyRequired': 'Bu sağlayıcının anahtarını girin.',
  'error.provider.keyTooLong':
    'Bu sağlayıcı anahtarı çok uzun. Yalnızca anahtarı kopyaladığınızdan emin olun.',
  'error.provider.keyInvalidCharacters':
    'Bu sağlayıcı anahtarında boşluk veya anahtarlarda bulunmayan başka bir karakter var. Yeniden kopyalayın.',
  'error.provider.noModel':
    'Seçilen sağlayıcının şu anda kullanabileceğiniz bir modeli yok. Başka bir sağlayıcı seçin.',
  'error.provider.noModelNamed':
    '{provider} için şu anda kullanabileceğiniz bir model yok. Başka bir sağlayıcı seçin.',
  'error.provider.acpNoModels':
    'Bu CLI hiç model listelemedi, bu yüzden Dovik’te seçilecek model yok. CLI’ı kontrol edip sağlayıcıları yenileyin.',
  'error.provider.endpointRemoveBusy':
    'Bu özel sağlayıcı kullanılıyor. Geçerli yanıt ve sıradaki mesajlar bitince kaldırın.',
  'error.provider.codexOutdated':
    'Codex CLI {version} çok eski. 0.156.0 veya daha yeni bir sürüme güncelleyin.',
  'error.provider.codexNotStarted': 'Codex CLI kurulu ama başlamıyor.',
  'error.provider.codexNotStartedHint':
    'Codex CLI kurulu ama başlamıyor. Nedenini görmek için yeni bir terminalde `codex --version` komutunu çalıştırın.',
  'error.provider.codexManagedNotStarted':
    'ChatGPT indirilmiş ama başlamıyor. Dovik’te yeniden indirin.',
  'error.provider.codexMissing': 'ChatGPT henüz indirilmemiş. Devam etmek için Dovik’te indirin.',
  'error.provider.claudeOutdated':
    'Claude Code {version} çok eski. 2.1.232 veya daha yeni bir sürüme güncelleyin.',
  'error.provider.claudeNotStarted': 'Claude CLI kurulu ama başlamıyor.',
  'error.provider.claudeNotStartedHint':
    'Claude CLI kurulu ama başlamıyor. Nedenini görmek için yeni bir terminalde `claude --version` komutunu çalıştırın.',
  'error.provider.claudeManagedNotStarted':
    'Claude indirilmiş ama başlamıyor. Dovik’te yeniden indirin.',
  'error.provider.claudeMissing': 'Claude henüz indirilmemiş. Devam etmek için Dovik’te indirin.',
  'error.provider.grokOutdated':
    'Grok CLI {version} çok eski. 1.0.5 veya daha yeni bir sürüme güncelleyin.',
  'error.provider.grokNotStarted': 'Grok CLI kurulu ama başlamıyor.',
  'error.provider.grokNotStartedHint':
    'Grok CLI kurulu ama başlamıyor. Nedenini görmek için yeni bir terminalde `grok --version` komutunu çalıştırın.',
  'error.provider.grokMissing': 'Grok henüz indirilmemiş. Devam etmek için Dovik’te indirin.',
  'error.provider.opencodeNotStarted':
    'OpenCode başlamıyor. Nedenini görmek için bir terminalde `opencode --version` komutunu çalıştırın.',
  'error.provider.opencodeMissing':
    'OpenCode henüz indirilmemiş. Devam etmek için Dovik’te indirin.',
  'error.provider.codexVersionUnreadable':
    'Codex CLI sürümü okunamadı. Codex CLI’ı güncelleyip tekrar deneyin.',
  'error.provider.claudeVersionUnreadable':
    'Claude CLI sürümü okunamadı. Claude CLI’ı güncelleyip tekrar deneyin.',
  'error.provider.grokVersionUnreadable':
    'Grok CLI sürümü okunamadı. Grok CLI’ı güncelleyip tekrar deneyin.',
  'error.provider.opencodeVersionUnreadable':
    'OpenCode sürümü okunamadı. OpenCode’u güncelleyip tekrar deneyin.',
  'error.provider.bunVersionUnreadable': 'Bun sürümü okunamadı. Bun’ı yeniden indirin.',
  'error.provider.connectBeforeProfile':
    'Önce seçilen sağlayıcıyı bağlayın, sonra profili oluşturun.',
  'error.provider.cliNotReady':
    '{provider} CLI hazır değil veya orada kimse oturum açmamış. Sağlayıcı ayarlarından bağlayın.',
  'error.provider.cliTimedOut':
    '{provider} zamanında yanıt vermedi. Bilgisayar meşgul olabilir. Dovik kendiliğinden yeniden dener.',
  'error.provider.cliTimedOutRefresh':
    '{provider} zamanında yanıt vermedi. Bilgisayar meşgul olabilir. Tekrar denemek için sağlayıcıları yenileyin.',
  'error.provider.acpStartTimedOut':
    '{provider} {seconds} saniye içinde başlamadı. Bilgisayar meşgul olabilir. Daha sonra tekrar deneyin.',
  'error.provider.acpModelsTimedOut':
    '{provider} modelleri {seconds} saniye içinde gelmedi. Bilgisayar meşgul olabilir. Daha sonra tekrar deneyin.',
  'error.provider.startStopped':
    '{provider} art arda birkaç kez başlayamadığı için Dovik denemeyi bıraktı. Tekrar denemek için sağlayıcıları yenileyin.',
  'error.provider.tempDiskSpace':
    '{provider} yalnızca bilgisayarda en az 1 GB boş disk alanı varsa başlar. Yer açıp sağlayıcıları yenileyin.',
  'error.provider.noCodeSignIn':
    '{provider} kodla oturum açmayı desteklemiyor. Başka bir yol seçin.',
  'error.provider.codeLoginNoLink': 'Sağlayıcı, oturum açma bağlantısı vermedi. Tekrar deneyin.',
  'error.provider.hostSignInEnded': '{provider} için oturum açma tamamlanmadı. Tekrar deneyin.',
  'error.provider.codeLoginNotWaiting':
    'Bu kodu bekleyen bir oturum açma işlemi yok. Oturum açmayı yeniden başlatın.',
  'error.provider.codeLoginBadCode': 'Oturum açma sayfasında gösterilen kodu yapıştırın.',
  'error.provider.codeLoginRefused': 'Sağlayıcı kodu kabul etmedi. Oturum açmayı yeniden başlatın.',
  'error.provider.codeLoginUnsupported':
    'Bu sunucuya kod yapıştırılamıyor. Sunucunun kendi bilgisayarında, tarayıcıdan oturum açın.',
  'error.provider.cliBusyRetry':
    '{provider} CLI şu anda çalışıyor. Bitmesini bekleyip tekrar deneyin.',
  'error.provider.cliSigningIn':
    '{provider} CLI oturum açıyor. Oturum açmayı tamamlayın veya iptal edin, sonra yenileyin.',
  'error.provider.cliBusyUpdate':
    '{provider} CLI şu anda çalışıyor. Bitmesini bekleyip güncelleyin.',
  'error.provider.cliSelectFailed': 'Dovik, kurduğu CLI’a geçemedi. Yeniden indirin.',
  'error.provider.noAuthenticatedAccount':
    '{provider} için oturum açıldı ama hesap bilgisi gelmedi. Yeniden oturum açın.',
  'error.provider.signInExpired':
    '{provider} oturumunun süresi doldu. Devam etmek için yeniden oturum açın.',
  'error.provider.cliActivateFailed': 'Dovik, kurduğu CLI’ı etkinleştiremedi. Yeniden indirin.',
  'error.provider.cliBusyReconnect':
    '{provider} CLI şu anda çalışıyor. Bitmesini bekleyip yeniden bağlayın.',
  'error.provider.cliBusySignOut':
    '{provider} CLI şu anda çalışıyor. Bitmesini bekleyip bağlantıyı kesin.',
  'error.provider.opencodeCredentialsRejected':
    'Model sağlayıcısı API anahtarını kabul etmedi. Ayarlardaki OpenCode anahtarını düzeltin veya sağlayıcının anahtarını ayarlamak için `opencode auth login` komutunu çalıştırın. Sonra tekrar deneyin ya da başka bir model seçin.\n{detail}',
  'error.provider.opencodeAuthRequired':
    'OpenCode’da şu sağlayıcı için oturum açılmamış: {provider}. “Free” olarak işaretli bir model seçin, OpenCode ayarlarına bir OpenCode Go anahtarı yapıştırın veya bir terminalde `opencode auth login` komutunu çalıştırın. Sonra tekrar deneyin.',
  'error.provider.opencodeAuthRequiredUnknown':
    'OpenCode’da bu modelin sağlayıcısı için oturum açılmamış. “Free” olarak işaretli bir model seçin, OpenCode ayarlarına bir OpenCode Go anahtarı yapıştırın veya bir terminalde `opencode auth login` komutunu çalıştırın. Sonra tekrar deneyin.',
  'error.provider.customEndpointKeyRefused':
    '{provider} adlı özel sağlayıcı, API anahtarını veya üstbilgileri kabul etmedi. Sunucu ayarları → Yapay zekâ sağlayıcıları bölümünde bunları yeniden girip tekrar deneyin.',
  'error.provider.customEndpointKeyMissing':
    '{provider} adlı özel sağlayıcı için API anahtarı gerekiyor. Sunucu ayarları → Yapay zekâ sağlayıcıları bölümünde ekleyip tekrar deneyin.',
  'error.provider.opencodeKeyExpired':
    'OpenCode API anahtarının süresi doldu. OpenCode Console’da yeni bir anahtar oluşturun, OpenCode ayarlarına yapıştırın ve tekrar deneyin.',
  'error.provider.opencodeServiceFailure':
    'OpenCode bu yanıtı bitiremedi, çünkü çalıştığı bilgisayardaki bir hizmet hata verdi. Tekrar deneyin. Yine olursa OpenCode’u ayarlardan yeniden bağlayın.',
  'error.provider.opencodeRateLimited':
    'Model sağlayıcısına çok fazla istek geliyor. Birkaç dakika bekleyin veya başka bir model seçip tekrar deneyin.\n{detail}',
  'error.provider.opencodeBilling':
    'Model sağlayıcısı, hesabın ödemesiyle ilgili bir sorun yüzünden isteği reddetti. Beklemek işe yaramaz: orada bir ödeme yöntemi veya kredi ekleyin ya da başka bir model seçin.\n{detail}',
  'error.provider.opencodeInvalidUpload':
    'OpenCode’un model sağlayıcısı, yüklenen bir dosyayı alamadı. Devam etmek için başka bir model seçin. Rutinleri yeniden oluşturmadan önce kayıtlı olanlara bakın.\n{detail}',
  'error.provider.opencodeUnreadableContent':
    'Bu model, sohbetteki bir dosyayı veya resmi okuyamıyor. Dosya okuyabilen bir model seçip mesajı yeniden gönderin.',
};
