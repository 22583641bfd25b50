import { AdultOption } from '#/api/graphql/enums';

/** What the list can be narrowed down to, by the texts that readers and events see. */
export const FilterOption = {
  onlyRentAvailable: '대여',
  seriesCompleted: '완결',
  adultOnly: '성인',
  adultExclude: '성인제외',
} as const;
export type FilterOption = (typeof FilterOption)[keyof typeof FilterOption];

const { adultExclude, adultOnly, onlyRentAvailable, seriesCompleted } = FilterOption;

const OPPOSITES: { readonly [option in FilterOption]?: FilterOption } = { [adultExclude]: adultOnly, [adultOnly]: adultExclude };

/** Outside the full edition nothing for adults is listed at all. */
export const getOfferedFilters = (isZelkan: boolean): readonly FilterOption[] =>
  isZelkan ? [adultOnly, adultExclude, onlyRentAvailable, seriesCompleted] : [onlyRentAvailable, seriesCompleted];

/** The options that are on stand in the order in which they were turned on. */
export function changeFilterOptions(selected: readonly FilterOption[], option: FilterOption, include: boolean): readonly FilterOption[] {
  const others = selected.filter(other => other !== option && !(include && other === OPPOSITES[option]));
  return include ? [...others, option] : others;
}

function getAdultOption(selected: readonly FilterOption[], isZelkan: boolean): AdultOption {
  if (!isZelkan || selected.includes(adultExclude)) return AdultOption.ExcludeAdult;
  return selected.includes(adultOnly) ? AdultOption.OnlyAdult : AdultOption.None;
}

/** What the server is asked for. */
export const toFilterVariables = (selected: readonly FilterOption[], isZelkan: boolean) => ({
  adultOption: getAdultOption(selected, isZelkan),
  onlyRentAvailable: selected.includes(onlyRentAvailable),
  seriesCompleted: selected.includes(seriesCompleted),
});
