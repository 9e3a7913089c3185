import { afterAll, expect, test, vi } from 'vitest';
import { URL as PhoneURL } from 'whatwg-url-minimum';

const BrowserURL = globalThis.URL;
vi.stubGlobal('URL', PhoneURL);
await import('./standard-url.ts');
const AppURL = globalThis.URL;
afterAll(() => vi.unstubAllGlobals());

function parsed(Parser: typeof URL, address: string) {
  if (!Parser.canParse(address)) return null;
  const { href, protocol, host, port, pathname, search, hash, searchParams } = new Parser(address);
  return { href, protocol, host, port, pathname, search, hash, query: [...searchParams] };
}

test.each([
  'vosel-bot://join?code=a%20b&host=x#y',
  'vosel-bot://join/',
  'vosel-bot:join?code=1',
  'VOSEL-BOT://Join?Code=1',
  'https://User:pa%20ss@Example.com:443/a/../b?q=ä#h',
  'http://0x7f.1/',
  'http://[::1]:80/x',
  'https:\\\\a.example\\b',
  'https://a b/',
  '//example.com',
  'https://münchen.de/',
  'https://ＧＯ.example',
  'http://127.0.0.１/',
  'https://faß.de',
  'https://ΣΊΣΥΦΟΣ.gr',
  'https://日本語。ＪＰ/',
  'https://пример.испытание',
  'https://مثال.إختبار',
  'https://उदाहरण.परीक्षा',
  'https://xn--mnchen-3ya.de/',
  'https://☃.net/',
  'https://👩‍💻.example/',
  'https://a\u00ad.example',
  'https://\u200b.example/x',
  'https://evil.example℀.example/',
  'https://a\u2028b.example',
])('the phone reads %s as a browser does', (address) => {
  expect(parsed(AppURL, address)).toEqual(parsed(BrowserURL, address));
});

test('a host name that no computer can have costs no time', () => {
  const name = Array.from({ length: 20_000 }, (_, place) => String.fromCodePoint(0x4e00 + place));
  expect(AppURL.canParse(`https://${name.join('')}/`)).toBe(false);
});
