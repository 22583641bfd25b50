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
  /** Items that the server picks for the user come late: until then the height is a guess. */
  isLazyMountRequired: boolean;
}

type PlainLayout = Exclude<SectionLayout, 'Group' | 'VerticalScrollWithOptionedTab'>;

interface SectionOf<Layout extends PlainLayout> extends CommonSection {
  layout: Layout;
  contents: ViewResource['contents'];
  items: SectionItems<Layout>;
  /** Where a section without items finds them; empty when nowhere. */
  itemsAsyncResourceUrl: string;
  needLoginForItemsAsync: boolean;
  itemsFilter: ViewResource['itemsFilter'];
  /** The list behind the section's header, and its page. */
  moreDetailsPath?: string;
  moreDetailsResourceUrl?: string;
}

/** Any section but the next two; the app's own spacers too, whose ids are negative. Its layout tells what its items are. */
export type PlainSection<Layout extends PlainLayout = PlainLayout> = Layout extends PlainLayout ? SectionOf<Layout> : never;

/** Tabs of slot cards, by the day of the week or by keyword. */
export interface GroupSection extends CommonSection {
  layout: typeof SectionLayout.Group;
  type: GroupSectionType;
  contentsTitle?: string;
  /** Absent only when there is no group at all. */
  currentActiveGroup?: SectionGroup;
  groups: SectionGroup[];
  moreDetailsResourceUrl?: string;
}

/** A choice that the server knows by a parameter and its value. */
export interface TabOption {
  displayName: string;
  param: string;
  value: string;
}

export type DefaultableTabOption = TabOption & { isDefaultValue: boolean };

/** A list that scrolls by itself under tabs, orders and filters. */
export interface OptionedTabSection extends CommonSection {
  layout: typeof SectionLayout.VerticalScrollWithOptionedTab;
  itemsAsync: ViewResource['itemsAsync'];
  items: [];
  detailTabList: DefaultableTabOption[];
  /** Filters and orders by the value of their tab. */
  filterListMap: Record<string, TabOption[]>;
  orderListMap: Record<string, DefaultableTabOption[]>;
  shouldShowNumericOrder: boolean;
  shouldPersistUserOptions: boolean;
}

export type GenreHomeSection = PlainSection | GroupSection | OptionedTabSection;

const isForUserByAi = ({ itemsAsync }: Pick<ViewResource, 'itemsAsync'>) => itemsAsync?.resourceUrl?.includes('ai-recommendation') ?? false;

const isLazyMountRequired = (resource: Pick<ViewResource, 'itemsAsync' | 'layout'>): boolean =>
  LAZY_MOUNT_SECTIONS.some(layout => layout === resource.layout) || (!isGroupSection(resource) && isForUserByAi(resource));

/** Whether the app puts a spacer behind the section. */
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
  // Nothing to choose from, or nowhere to ask for what is chosen.
  if (!contents?.verticalScrollWithOptionedTab || !itemsAsync?.resourceUrl) return [];
  const { config, options } = contents.verticalScrollWithOptionedTab;
  const byTab = <List>(read: (tab: (typeof options.tabs)[number]) => List) =>
    // Of two tabs with one value the first counts.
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

/** The sections of a page, with a spacer behind a leading carousel. */
export const buildSections = (resources: readonly ViewResource[]): GenreHomeSection[] =>
  resources.flatMap((resource, index): GenreHomeSection[] => {
    if (isGroupSection(resource)) return [buildGroupSection(resource)];
    if (isVerticalScrollWithOptionedTabSection(resource)) return buildOptionedTabSection(resource);
    const section = buildPlainSection(resource);
    const hasBump = getIsAddDummySectionCondition(index, section.layout, resources[index + 1]?.layout);
    return hasBump ? [section, buildBumpSection(section)] : [section];
  });
