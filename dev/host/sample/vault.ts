/*
 * Sample entries for the vault of the studio host: two logins, a contact, a card and an API key.
 * They have the form of the input that saves an entry, with the id already chosen. The card refers
 * to its billing contact by that id, so `contact-studio` must stay the same in both places.
 */
import type { VaultSaveInput } from '#/contracts/hosts/host-vault';
import type { HostName } from './host-content';

/**
 * The id is fixed here so that entries can refer to each other. `addedBy` is optional: the contact
 * and the card go without it.
 */
type VaultSample = VaultSaveInput & { id: string; addedBy?: string };

/** Made-up secrets, each in the form of a real one. */
export const VAULT: Partial<Record<HostName, VaultSample[]>> = {
  studio: [
    {
      id: 'login-trains',
      kind: 'login',
      website: 'https://trains.example',
      username: 'studio@example.com',
      notes: 'Finn books with it. Window seats, please.',
      password: 'three-gulls-on-a-mast',
      addedBy: 'Ada Lovelace',
    },
    {
      id: 'login-druckerei',
      kind: 'login',
      website: 'https://druckerei.example',
      username: 'hafen',
      notes: 'Kundennummer 40 118',
      password: 'Möwe-62-Elbe',
      addedBy: 'Ben Okri',
    },
    {
      id: 'contact-studio',
      kind: 'contact',
      label: 'Studio',
      fullName: 'Ada Lovelace',
      address: 'Große Elbstraße 145',
      address2: 'Hinterhaus, 2. Stock',
      city: 'Hamburg',
      region: '',
      postalCode: '22767',
      country: 'DE',
      phone: '+49 40 555 0162',
      email: 'studio@example.com',
    },
    {
      id: 'card-travel',
      kind: 'card',
      label: 'Travel',
      nameOnCard: 'ADA LOVELACE',
      expMonth: 9,
      expYear: 2029,
      billingContactId: 'contact-studio',
      number: '4111111111111111',
      securityCode: '737',
      fillSites: ['trains.example', 'venues.example'],
    },
    {
      id: 'key-weather',
      kind: 'apiKey',
      name: 'WEATHER_API_KEY',
      notes: '天気予報。一日に千回まで。',
      key: 'wx_example_62',
      addedBy: '千代田 ちよ',
    },
  ],
};
