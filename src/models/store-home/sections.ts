import type { SectionGroup, ViewResource } from '#/api/store-home-views';
import { needsBump } from './navigation-record';
import { buildSectionItems, type SectionItems } from './section-items';
import {
  DummySectionIds,
  isGroupSection,
  isVerticalScrollWithOptionedTabSection,
  LAZY_MOUNT_SECTIONS,
  SectionLayout,
} from './section-layouts';

export const GroupSectionType = { DailyWebtoon: 'DailyWebtoon', Keyword: 'Keyword' } as const;
export type GroupSectionType = keyof typeof GroupSectionType;

interface CommonSection {
  id: number;
  title: string;
  /** Whether the items are picked for the user and load late. Until then the section's height is a guess. */
  isLazyMountRequired: boolean;
}

type PlainLayout = Exclude<SectionLayout, 'Group' | 'VerticalScrollWithOptionedTab'>;

interface SectionOf<Layout extends PlainLayout> extends CommonSection {
  layout: Layout;
  contents: ViewResource['contents'];
  items: SectionItems<Layout>;
  /** Address from which a section without items loads them. Empty if it has none. */
  itemsAsyncResourceUrl: string;
  needLoginForItemsAsync: boolean;
  itemsFilter: ViewResource['itemsFilter'];
  /** Page and list that a press on the section's header opens. */
  moreDetailsPath?: string;
  moreDetailsResourceUrl?: string;
}

/** Any section but `GroupSection` and `OptionedTabSection`, including the app's spacers, whose ids are negative. */
export type PlainSection<Layout extends PlainLayout = PlainLayout> = Layout extends PlainLayout ? SectionOf<Layout> : never;

/** A section with tabs for weekdays or keywords, each with a row of cards. */
export interface GroupSection extends CommonSection {
  layout: typeof SectionLayout.Group;
  type: GroupSectionType;
  contentsTitle?: string;
  /** `undefined` only if there are no groups. */
  currentActiveGroup?: SectionGroup;
  groups: SectionGroup[];
  moreDetailsResourceUrl?: string;
}

/** A choice that requests contain as a parameter with a value. */
export interface TabOption {
  displayName: string;
  param: string;
  value: string;
}

export type DefaultableTabOption = TabOption & { isDefaultValue: boolean };

/** A list with its own scrolling, below tabs, sort orders and filters. */
export interface OptionedTabSection extends CommonSection {
  layout: typeof SectionLayout.VerticalScrollWithOptionedTab;
  itemsAsync: ViewResource['itemsAsync'];
  items: [];
  detailTabList: DefaultableTabOption[];
  /** Filters and sort orders, by the value of their tab. */
  filterListMap: Record<string, TabOption[]>;
  orderListMap: Record<string, DefaultableTabOption[]>;
  shouldShowNumericOrder: boolean;
  shouldPersistUserOptions: boolean;
}

export type GenreHomeSection = PlainSection | GroupSection | OptionedTabSection;

const isForUserByAi = ({ itemsAsync }: Pick<ViewResource, 'itemsAsync'>) => itemsAsync?.resourceUrl?.includes('ai-recommendation') ?? false;

const isLazyMountRequired = (resource: Pick<ViewResource, 'itemsAsync' | 'layout'>): boolean =>
  LAZY_MOUNT_SECTIONS.some(layout => layout === resource.layout) || (!isGroupSection(resource) && isForUserByAi(resource));

const getIsAddDummySectionCondition = (index: number, layout: string, nextLayout?: string): boolean =>
  index === 0 && needsBump(layout, nextLayout);

const getDummySectionId = (layout: string): number => DummySectionIds[layout as SectionLayout] ?? 0;

function buildGroupSection(resource: ViewResource): GroupSection {
  const { contents, currentActiveGroupUnit, id, moreDetails, title, type } = resource;
  const groups = resource.groups ?? [];
  return {
    contentsTitle: contents?.title,
    currentActiveGroup: groups.find(({ groupUnit }) => groupUnit.id === currentActiveGroupUnit?.id) ?? groups[0],
    groups,
    id,
    isLazyMountRequired: isLazyMountRequired(resource),
    layout: SectionLayout.Group,
    moreDetailsResourceUrl: moreDetails?.resourceUrl,
    title,
    type: type as GroupSectionType,
  };
}

function buildOptionedTabSection(resource: ViewResource): OptionedTabSection[] {
  const { contents, id, itemsAsync, title } = resource;
  // Without choices, or an address for the chosen list, the section can't show anything.
  if (!contents?.verticalScrollWithOptionedTab || !itemsAsync?.resourceUrl) return [];
  const { config, options } = contents.verticalScrollWithOptionedTab;
  const byTab = <List>(read: (tab: (typeof options.tabs)[number]) => List) =>
    // If two tabs have the same value, the first one counts.
    Object.fromEntries(options.tabs.toReversed().map(tab => [tab.value, read(tab)])) as Record<string, List>;
  const section: OptionedTabSection = {
    detailTabList: options.tabs.map(({ displayName, value }) => ({
      displayName,
      isDefaultValue: value === options.defaultValue,
      param: options.param,
      value,
    })),
    filterListMap: byTab(({ filters }) =>
      (filters ?? []).flatMap(({ options: choices, param }) => choices.map(({ displayName, value }) => ({ displayName, param, value }))),
    ),
    id,
    isLazyMountRequired: isLazyMountRequired(resource),
    items: [],
    itemsAsync,
    layout: SectionLayout.VerticalScrollWithOptionedTab,
    orderListMap: byTab(({ order }) =>
      order.options.map(({ displayName, value }) => ({
        displayName,
        isDefaultValue: value === order.defaultValue,
        param: order.param,
        value,
      })),
    ),
    shouldPersistUserOptions: config.shouldPersistUserOptions,
    shouldShowNumericOrder: config.shouldShowNumericOrder,
    title,
  };
  return [section];
}

function buildPlainSection(resource: ViewResource): PlainSection {
  const { contents, id, items, itemsAsync, itemsFilter, moreDetails, title } = resource;
  const layout = resource.layout as PlainLayout;
  return {
    contents,
    id,
    isLazyMountRequired: isLazyMountRequired(resource),
    items: buildSectionItems(layout, items ?? []),
    itemsAsyncResourceUrl: itemsAsync?.resourceUrl || '',
    itemsFilter,
    layout,
    moreDetailsPath: moreDetails?.path,
    moreDetailsResourceUrl: moreDetails?.resourceUrl,
    needLoginForItemsAsync: itemsAsync?.needLogin === true,
    title: (title ?? '').replaceAll('\n', ''),
  } as PlainSection;
}

function buildBumpSection({ contents, isLazyMountRequired: isLazy, itemsFilter, layout: above }: PlainSection): PlainSection {
  const layout = `${above}Bump` as PlainLayout;
  return {
    contents,
    id: getDummySectionId(layout),
    isLazyMountRequired: isLazy,
    items: [],
    itemsAsyncResourceUrl: '',
    itemsFilter,
    layout,
    needLoginForItemsAsync: false,
    title: layout,
  } as PlainSection;
}

/** Builds a page's sections, with a spacer below a carousel at the top. */
export const buildSections = (resources: readonly ViewResource[]): GenreHomeSection[] =>
  resources.flatMap((resource, index): GenreHomeSection[] => {
    if (isGroupSection(resource)) return [buildGroupSection(resource)];
    if (isVerticalScrollWithOptionedTabSection(resource)) return buildOptionedTabSection(resource);
    const section = buildPlainSection(resource);
    const hasBump = getIsAddDummySectionCondition(index, section.layout, resources[index + 1]?.layout);
    return hasBump ? [section, buildBumpSection(section)] : [section];
  });
