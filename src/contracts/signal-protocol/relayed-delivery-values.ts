// The signal server relays deliveries of other services to hosts. A phone passes them over, but one
// that it refused would cost it the connection: any filled text will do.
const FILLED = /./s;

export const WEBHOOK_ROUTE_ID_PATTERN = FILLED;
export const WEBHOOK_TIMESTAMP_PATTERN = FILLED;
export const WEBHOOK_DELIVERY_ID_PATTERN = FILLED;
export const WEBHOOK_SIGNATURE_PATTERN = FILLED;

export const GITHUB_EVENT_PATTERN = FILLED;
export const GITHUB_DELIVERY_ID_PATTERN = FILLED;
/** The largest that GitHub sends. */
export const GITHUB_DELIVERY_BODY_BYTES_LIMIT = 25 * 1024 * 1024;

export const TELEGRAM_BOT_ID_PATTERN = FILLED;
export const TELEGRAM_CHAT_ID_PATTERN = FILLED;
export const TELEGRAM_UPDATE_BYTES_LIMIT = 1024 * 1024;
