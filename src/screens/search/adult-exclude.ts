import { AdultOption } from '#/api/graphql/enums';
import { isOneStore } from '#/bridges/platform';

/** Whether searches leave out what is for adults. Unset, the store decides by the account. */
export type AdultExclude = boolean | undefined;

/** One store's builds know no unset choice: the full-edition mode decides until the switch is pressed. */
export const getInitialAdultExclude = (isZelkan: boolean): AdultExclude => (isOneStore() ? !isZelkan : undefined);

export function toggleAdultExclude(current: AdultExclude): AdultExclude {
  if (isOneStore()) return !current;
  return current ? undefined : true;
}

/** The choice as a page of results tells it. */
export function readAdultExclude(value: unknown): AdultExclude {
  if (value === undefined) return undefined;
  return value === 'y' || value === AdultOption.ExcludeAdult;
}

/** The choice as addresses and requests carry it; unset is left out. */
export const writeAdultExclude = (choice: AdultExclude) => (choice === undefined ? undefined : choice ? 'y' : 'n');
