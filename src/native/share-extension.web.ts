/*
 * Keeps in a browser what a phone would hand to its share extension. The session goes to the
 * secure store, while donated conversations stay in memory and are shown whole again after each
 * change.
 */
import { showOutside } from '#/platform/browser-surroundings.web';
import { secureStore } from '#/platform/secure-store';
import { SHARE_EXTENSION_KEYCHAIN_SERVICE } from '#/platform/storage-keys';
import type * as phone from './share-extension';

const KEYCHAIN = { service: SHARE_EXTENSION_KEYCHAIN_SERVICE };

/**
 * By conversation: a second donation for one replaces the first and keeps its place in the order.
 */
const donations = new Map<string, phone.ShareDonation>();

const showDonations = () =>
  showOutside('share-donations', donations.size > 0 ? [...donations.values()] : null);

export const shareExtension: typeof phone.shareExtension = {
  async setSession(session) {
    if (session === null) secureStore.deleteItem('session', KEYCHAIN);
    else secureStore.setItem('session', session, KEYCHAIN);
  },
  async donate(donation) {
    donations.set(donation.conversationId, donation);
    showDonations();
  },
  async forget(conversationIds) {
    // Without ids, all donations go, and showing the empty map then takes the entry away.
    for (const id of conversationIds ?? [...donations.keys()]) donations.delete(id);
    showDonations();
  },
};
