import { readFileSync } from 'node:fs';
import path from 'node:path';
import type { Service } from './control.ts';

interface Settings {
  domain: { production: string; development: string };
  debugViewHost: string;
}

const file = path.resolve(import.meta.dirname, '..', process.env.APP_SETTINGS ?? 'settings.json');
const settings: Settings = JSON.parse(readFileSync(file, 'utf8'));

/** Sub-domains of the store, by service. The domain itself is the store's web site. */
const SUBDOMAINS = {
  api: 'api',
  search: 'search',
  account: 'account',
  reading: 'reading',
  book: 'book',
  image: 'img',
  subscription: 'select',
  policy: 'policy',
  help: 'help',
  link: 'link',
} as const;

export type Site = keyof typeof SUBDOMAINS | 'web' | 'debug-view' | 'foreign';

/** A host outside the store, whose page tries to misuse the app's messages. */
export const FOREIGN_HOST = 'evil.example';

const domains = [settings.domain.production, settings.domain.development];

export interface Place {
  site: Site;
  /** The store's web domain that the host belongs to: development builds use another one. */
  domain: string;
}

const places = new Map<string, Place>([[settings.debugViewHost, { site: 'debug-view', domain: domains[0]! }]]);
for (const domain of domains) {
  places.set(domain, { site: 'web', domain });
  for (const [site, name] of Object.entries(SUBDOMAINS)) places.set(`${name}.${domain}`, { site: site as Site, domain });
}

export const placeOf = (host: string): Place => places.get(host) ?? { site: 'foreign', domain: domains[0]! };

export const hostOf = (site: keyof typeof SUBDOMAINS, domain: string) => `${SUBDOMAINS[site]}.${domain}`;

const SERVICES: Partial<Record<Site, Service>> = {
  api: 'api',
  web: 'web',
  search: 'search',
  account: 'account',
  reading: 'reading',
  book: 'book',
  image: 'image',
  'debug-view': 'debug-view',
};

export const serviceOf = ({ site }: Place, path: string): Service =>
  site === 'api' && path === '/graphql' ? 'graphql' : (SERVICES[site] ?? 'other');
