import settings from 'app-settings';

/**
 * What differs between builds: domains, and vendors' keys and tokens. The bundlers resolve "app-settings" to
 * the file that the environment's APP_SETTINGS names, else to settings.json, which holds no secret.
 */
export interface BuildSettings {
  domain: { production: string; development: string };
  debugViewHost: string;
  /** A vendor without its key stays off. */
  keys: Partial<Record<string, string>>;
}

export const buildSettings: BuildSettings = settings;
