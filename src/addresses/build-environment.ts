import { buildSettings } from '#/base/settings';
import { ConstantsBridge } from '#/bridges/ConstantsBridge';

export const isDevBuild = (): boolean => ConstantsBridge.getAppId().endsWith('dev');
export const isStagingBuild = (): boolean => ConstantsBridge.getAppId().endsWith('staging');

/** The store's web domain. Staging builds use the production servers. */
export const QUVO_DOMAIN = isDevBuild() ? buildSettings.domain.development : buildSettings.domain.production;
