/*
 * Lists the sites that a sample host has published, in each state a phone may have to show. A
 * small builder derives the id and the addresses from one label and fills in the rest, and each
 * entry names only what differs. Dates count back from today, so a negative number of days lies
 * ahead: Hafenfest expires in 30 days.
 */
import {
  HOSTED_SITE_DOMAIN,
  HOSTED_SITE_LEGACY_DOMAIN,
  type HostedSiteSummary,
} from '#/contracts/hosts/hosted-sites';
import type { HostName } from './host-content';
import { day, timeText } from './script';

/**
 * The members come last and so win over the defaults. The url is built from the label, not from a
 * given hostname; whoever replaces one has to replace both, as Pier 3 does.
 */
const site = (
  label: string,
  members: Pick<HostedSiteSummary, 'title' | 'description' | 'fileCount' | 'size'> &
    Partial<HostedSiteSummary>,
): HostedSiteSummary => ({
  id: `site-${label}`,
  hostname: `${label}.${HOSTED_SITE_DOMAIN}`,
  url: `https://${label}.${HOSTED_SITE_DOMAIN}`,
  framework: 'astro',
  status: 'active',
  expiresAt: null,
  updatedAt: timeText(day(2, '16:40')),
  serverId: null,
  ...members,
});

const LEGACY = `pier-3.${HOSTED_SITE_LEGACY_DOMAIN}`;

/** How many sites each host may have. */
export const SITE_LIMIT = 5;

/**
 * A host without an entry is undefined here, not an empty list.
 */
export const HOSTED_SITES: Partial<Record<HostName, HostedSiteSummary[]>> = {
  studio: [
    site('ahoy-tickets', {
      title: 'Ahoy, Tickets!',
      description: 'The app, in one page and one seagull.',
      fileCount: 48,
      size: 2_310_400,
    }),
    site('hafenfest', {
      title: 'Hafenfest 2027',
      description: 'Programm, Fähren und wo es Fischbrötchen gibt.',
      framework: 'vanilla',
      fileCount: 9,
      size: 640_120,
      expiresAt: timeText(day(-30, '23:59')),
    }),
    site('summer-party', {
      title: 'Summer party 2026',
      description: '',
      status: 'expired',
      fileCount: 31,
      size: 9_120_000,
      expiresAt: timeText(day(90, '23:59')),
      updatedAt: timeText(day(200, '11:00')),
    }),
    site('free-tickets', {
      title: 'Free tickets!!!',
      description: 'Somebody reported it.',
      status: 'blocked',
      fileCount: 2,
      size: 12_300,
    }),
    site('test', { title: '', description: '', status: 'deleted', fileCount: 0, size: 0 }),
    // From before sites belonged to a server, and had a certificate.
    site('pier-3', {
      title: 'Pier 3',
      description: 'Opening times, and a map.',
      hostname: LEGACY,
      url: `http://${LEGACY}`,
      fileCount: 4,
      size: 88_000,
    }),
  ],
};
