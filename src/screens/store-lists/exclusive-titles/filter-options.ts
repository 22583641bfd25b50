import { AdultOption } from '#/api/graphql/enums';

/** Filters of the list, as the texts that are shown to the user and sent in events. */
export const FilterOption = {
  onlyRentAvailable: '대여',
  seriesCompleted: '완결',
  adultOnly: '성인',
  adultExclude: '성인제외',
} as const;
export type FilterOption = (typeof FilterOption)[keyof typeof FilterOption];

const { adultExclude, adultOnly, onlyRentAvailable, seriesCompleted } = FilterOption;

const OPPOSITES: { readonly [option in FilterOption]?: FilterOption } = { [adultExclude]: adultOnly, [adultOnly]: adultExclude };

/** Outside the full edition there are no adult titles to filter. */
export const getOfferedFilters = (isZelkan: boolean): readonly FilterOption[] =>
  isZelkan ? [adultOnly, adultExclude, onlyRentAvailable, seriesCompleted] : [onlyRentAvailable, seriesCompleted];

/** Keeps the filters in the order in which the user chose them. */
export function changeFilterOptions(selected: readonly FilterOption[], option: FilterOption, include: boolean): readonly FilterOption[] {
  const others = selected.filter(other => other !== option && !(include && other === OPPOSITES[option]));
  return include ? [...others, option] : others;
}

function getAdultOption(selected: readonly FilterOption[], isZelkan: boolean): AdultOption {
  if (!isZelkan || selected.includes(adultExclude)) return AdultOption.ExcludeAdult;
  return selected.includes(adultOnly) ? AdultOption.OnlyAdult : AdultOption.None;
}

export const toFilterVariables = (selected: readonly FilterOption[], isZelkan: boolean) => ({
  adultOption: getAdultOption(selected, isZelkan),
  onlyRentAvailable: selected.includes(onlyRentAvailable),
  seriesCompleted: selected.includes(seriesCompleted),
});
