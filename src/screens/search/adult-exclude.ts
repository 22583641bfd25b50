import { AdultOption } from '#/api/graphql/enums';
import { isOneStore } from '#/bridges/platform';

/** Whether searches exclude adult works. If `undefined`, the store decides by the account. */
export type AdultExclude = boolean | undefined;

/** Builds with `isOneStore` have no `undefined` choice: the full-edition mode decides until the switch is pressed. */
export const getInitialAdultExclude = (isZelkan: boolean): AdultExclude => (isOneStore() ? !isZelkan : undefined);

export function toggleAdultExclude(current: AdultExclude): AdultExclude {
  if (isOneStore()) return !current;
  return current ? undefined : true;
}

/** Reads the choice from a results page's message. */
export function readAdultExclude(value: unknown): AdultExclude {
  if (value === undefined) return undefined;
  return value === 'y' || value === AdultOption.ExcludeAdult;
}

/** Returns the choice as a URL or request parameter. */
export const writeAdultExclude = (choice: AdultExclude) => (choice === undefined ? undefined : choice ? 'y' : 'n');
