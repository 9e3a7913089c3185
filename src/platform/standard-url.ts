import { domainToAscii } from './domain-to-ascii';

/**
 * The phone's URL follows the standard in all but one thing: it leaves a host name as it was written.
 * "https://ｅxample.com" would then pass for another host than the one that the phone connects to.
 * The app's root imports this before anything else.
 */
const PhoneURL = globalThis.URL;

class StandardURL extends PhoneURL {
  constructor(address: string | URL, base?: string | URL) {
    super(address, base);
    if (isAscii(this.hostname)) return;
    const host = domainToAscii(this.hostname);
    if (host) this.hostname = host;
    if (!isAscii(this.hostname)) throw new TypeError('Invalid URL');
  }

  static override parse(address: string | URL, base?: string | URL): URL | null {
    try {
      return new StandardURL(address, base);
    } catch {
      return null;
    }
  }

  static override canParse(address: string | URL, base?: string | URL): boolean {
    return StandardURL.parse(address, base) !== null;
  }
}

function isAscii(text: string): boolean {
  return /^[\0-\x7f]*$/.test(text);
}

globalThis.URL = StandardURL;
