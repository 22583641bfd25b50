import { buildSettings } from '#/base/settings';
import { QUVO_DOMAIN } from './build-environment';

/** The store server: versioned REST paths and GraphQL. */
export const VADOZIZEZ_SERVER_API_URL = `https://api.${QUVO_DOMAIN}`;
export const QUVO_GRAPHQL_SERVER_API_URL = `${VADOZIZEZ_SERVER_API_URL}/graphql`;
/** The API of the store's web site. */
export const VADOZIZEZ_API_URL = `https://${QUVO_DOMAIN}/api`;
export const SEARCH_API_URL = `https://search.${QUVO_DOMAIN}`;
export const ACCOUNT_API_URL = `https://account.${QUVO_DOMAIN}`;
export const READING_DATA_API_URL = `https://reading.${QUVO_DOMAIN}`;
export const BOOK_API_URL = `https://book.${QUVO_DOMAIN}`;
/** The debug relay is the same in every build. */
export const DEBUG_VIEW_API_URL = `https://${buildSettings.debugViewHost}`;
