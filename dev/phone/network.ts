import { LINKED_PICTURE, readSample } from '../sample/shares';

/** The phone's way to the net, which can be cut. */
export class Network {
  type: 'wifi' | 'cellular' | 'none' = 'wifi';
  readonly #listeners = new Set<() => void>();

  get isConnected(): boolean {
    return this.type !== 'none';
  }

  change(type: Network['type']): void {
    this.type = type;
    for (const listener of [...this.#listeners]) listener();
  }

  /** Flows never leave this machine: of the world, the phone knows a page that tells whether it is there, and a picture. */
  async fetch(address: string, init: RequestInit): Promise<Response> {
    const { hostname } = new URL(address);
    if (hostname === 'www.apple.com') return new Response('Success');
    if (address === LINKED_PICTURE.address) {
      const headers = { 'content-type': 'image/png' };
      return new Response(new Uint8Array(readSample(LINKED_PICTURE.name)), { headers });
    }
    if (!/^(127\.0\.0\.1|localhost)$/.test(hostname)) throw new Error(`${hostname} is unknown`);
    return fetch(address, init);
  }

  onChange(listener: () => void): () => void {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  }
}
